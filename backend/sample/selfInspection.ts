/**
 * Builds the content of sample inspection reports from one table of categories. A category keeps
 * its item names in a single string and has at most one finding. contentUpTo takes the number of
 * categories already done and returns a function that needs only the report's number. That
 * function splits the names, derives ids from positions and fills in results for the categories
 * done, so reordering the table changes both the ids and what a half-done report covers.
 */
type Found = [name: string, status: string, remark: string]

interface Category {
  title: string
  subtitle?: string
  detectType: string
  checkType: 'severity' | 'binary'
  overallJudgment?: string
  /**
   * Item names parted by single spaces; a name with a space in it would become two items.
   */
  names: string
  found?: Found
}

const categories: Category[] = [
  {
    title: '外观覆盖件',
    detectType: 'exteriorPanels',
    checkType: 'severity',
    names: '车顶 前机盖 前保险杠 后保险杠 右前翼子板 左前翼子板 右前门 右后门 左前门 左后门 后备箱盖 前挡风玻璃',
    found: ['右前翼子板', 'minor', '喷漆修复，漆面平整'],
  },
  {
    title: '事故检测',
    subtitle: '(基础检测)',
    detectType: 'accidentInspection',
    checkType: 'severity',
    overallJudgment: 'nonAccident',
    names: '前防撞梁 水箱框架 左前纵梁 右前纵梁 左A柱 右A柱 左B柱 右B柱 左C柱 右C柱 后围板 后防撞梁',
  },
  {
    title: '泡水检测',
    subtitle: '(基础检测)',
    detectType: 'waterDamageCheck',
    checkType: 'binary',
    overallJudgment: 'nonWater',
    names: '机舱内保险盒内 车内霉味/霉斑 点烟器/底座 安全带 车内地毯 座椅滑轨 备胎槽/行李箱底板',
  },
  {
    title: '火烧检测',
    subtitle: '(基础检测)',
    detectType: 'fireDamageCheck',
    checkType: 'binary',
    overallJudgment: 'nonFire',
    names: '机舱内线束 机舱内塑料件 保险丝盒 油管沿线 防火墙隔音棉/隔热棉 车内线束',
  },
  {
    title: '重要部位',
    detectType: 'keyComponents',
    checkType: 'binary',
    names: '发动机缸体 发动机油底壳 水箱 水泵 变速箱有无渗漏 仪表盘故障灯 全车安全气囊 转向机',
    found: ['发动机油底壳', 'abnormal', '接合处轻微渗油，建议更换垫片'],
  },
  {
    title: '内饰检测',
    detectType: 'interiorInspection',
    checkType: 'severity',
    names: '主驾驶座椅 副驾驶座椅 后排座椅 方向盘 仪表台 中控台 顶棚 地毯',
    found: ['主驾驶座椅', 'minor', '侧翼轻微磨损'],
  },
  {
    title: '电气设备',
    detectType: 'electricalSystems',
    checkType: 'binary',
    names: '左前远/近光灯 右前远/近光灯 倒车灯 各门窗玻璃升降 空调制冷/制热 前后雨刮器及喷水 至少2把随车钥匙',
  },
  {
    title: '启动路试',
    detectType: 'roadTest',
    checkType: 'binary',
    names: '怠速运转时发动机有无异响 车辆排气有无异常 行驶中有无跑偏 行驶中转向是否正常/无异响',
  },
]

/** What an inspector has written down of a car, as far as he has come. */
const contentUpTo = (count: number) => (reportLogNo: string) => ({
  reportLogNo,
  checkItems: categories.map(({ names, found, overallJudgment, subtitle = '', ...category }, index) => {
    // With a count of 3, indexes 0 to 2 are done. The finding at index 4 then stays out: its item
    // has an empty status and no remark.
    const checked = index < count
    return {
      ...category,
      id: String(index + 1),
      subtitle,
      checked,
      overallJudgment: checked ? overallJudgment : undefined,
      items: names.split(' ').map((name, place) => {
        // The finding must repeat the item's name exactly, or it is dropped without an error and
        // the item counts as normal.
        const [, status, remark] = found?.[0] === name ? found : [name, 'normal', '']
        const item = { id: `${index + 1}-${place + 1}`, name }
        // Used for the road test alone, where the first two items become 静态 and the last two 行驶.
        const subCheckType = name.startsWith('行驶中') ? '行驶' : '静态'
        return {
          ...item,
          ...(category.detectType === 'roadTest' && { subCheckType }),
          ...(checked ? { status, remark } : { status: '' }),
        }
      }),
    }
  }),
})

export const inspected = contentUpTo(categories.length)
export const halfInspected = contentUpTo(3)
