/*
 * Holds one complete condition report as constant data: the car, its workshop visits and its
 * collisions. Two small builders turn positional arguments into the records of the report. They
 * run when the module loads, and importers share the one object, so a change made to it would show
 * wherever it is used.
 */
import type { ConditionReport, ValuationCollision, ValuationVisit } from '@/api/valuation'

/**
 * Six strings in a row: the compiler can't notice two that are swapped, so callers must keep their
 * order.
 */
const visit = (
  mntDate: string,
  mntKilometers: string,
  mntType: string,
  mntProject: string,
  mntMat: string,
  mntNote: string,
): ValuationVisit => ({ mntDate, mntKilometers, mntType, mntProject, mntMat, mntNote })

/**
 * The parts are written once and give both the joined text and the list, which therefore agree. {
 * 左前门: '喷漆', 左后门: '钣金' } becomes '左前门喷漆，左后门钣金' and two entries in the same order. As keys of a
 * record, the names can't repeat within a collision.
 */
const collision = (
  insCrashDate: string,
  insRepFee: number,
  insCarshReason: string,
  insDescription: string,
  parts: Record<string, string>,
): ValuationCollision => ({
  insCrashDate,
  insRepFee,
  insCarshReason,
  insDescription,
  insCrashDetail: Object.entries(parts)
    .map(([name, type]) => `${name}${type}`)
    .join('，'),
  insDetailList: Object.entries(parts).map(([name, type]) => ({ name, type })),
})

/**
 * Both lists run from newest to oldest, and the mileage of the visits falls with them from 41260,
 * the same as cnlActualKm, to 10120.
 */
export const sample: ConditionReport = {
  estRspVo: {
    cnlCarType: '大众 帕萨特 2021款 330TSI 豪华版',
    vinNo: 'LSVCE6A40MN012345',
    createTime: '2024-06-03 10:42:15',
    cityNm: '上海-上海',
    cnlEngineNo: 'DKV216408',
    cnlActualKm: '41260',
    cnlCarColor: '1',
    cnlFactoryDate: '2021-04-06',
    firstLicDt: '2021-05-12',
    cnlCarUseType: '非营运',
    cnlBlowdown: '1984',
    cnlReferPrice: 228900,
    cnlPersonalPrice: 143600,
    cnlPurchasePrice: 136800,
    cnlRetailPrice: 151200,
    cnlCarCdtTyp: '2',
    cnlCarAppearance: '前保险杠、右前翼子板有喷漆修复，漆面平整；其余覆盖件原漆',
    cnlCarEngineNacelle: '机舱整洁，无渗油、渗水，线束与管路无拆装痕迹',
    cnlCarStructure: '前后纵梁、A/B/C柱未见变形与焊接，车身骨架完好',
    cnlCarInner: '内饰干净，主驾座椅侧翼轻微磨损，电器功能正常',
    cnlCarRemark: '建议交易前更换两条后轮胎',
  },
  mntRspVos: [
    visit(
      '2024-05-20',
      '41260',
      '保养',
      '更换机油;更换机油滤清器;制动系统检查',
      '全合成机油;机油滤清器',
      '前制动片剩余7毫米',
    ),
    visit('2023-11-11', '33580', '维修', '更换蓄电池;读取并清除故障码', '蓄电池', '启停功能恢复正常'),
    visit('2023-03-02', '23845', '维修', '前保险杠喷漆;右前翼子板钣金', '前保险杠卡扣', '保险理赔'),
    visit('2022-04-16', '10120', '保养', '更换机油;全车32项检查', '全合成机油;机油滤清器', '首次保养，免工时费'),
  ],
  insRspVos: [
    collision('2024-02-18 08:12:00', 1950, '追尾', '拥堵路段停车等待时被后车追尾', { 后保险杠皮: '更换' }),
    collision('2023-09-05 17:40:00', 3075.5, '碰撞', '变更车道时与左侧车辆剐蹭', { 左前门: '喷漆', 左后门: '钣金' }),
    collision('2023-02-27 19:05:00', 4860, '碰撞', '倒车入库时右前部与立柱剐蹭', {
      前保险杠皮: '更换',
      右前大灯总成: '更换',
      右前翼子板: '钣金',
    }),
    collision('2022-12-09 12:30:00', 620, '碰撞', '停放时右后视镜被电动车碰伤', { 右后视镜外壳: '更换' }),
    collision('2022-07-30 15:22:00', 1680, '玻璃单独破碎', '行驶中前挡风玻璃被石子击中', { 前挡风玻璃: '更换' }),
    collision('2021-10-03 09:50:00', 900, '碰撞', '掉头时左后轮与路沿剐蹭', { 左后轮毂: '修复' }),
  ],
}
