/*
 * Turns a compact table of provinces, cities and districts into the nested list that the region
 * API declares. The conversion runs once, when the module loads, and keeps the order in which the
 * table is written.
 */
import type { Province } from '@/api/region'

/** Districts by city and province: the part of the country in which the sample companies trade. */
const tree: Record<string, Record<string, string>> = {
  北京市: { 北京市: '东城区 西城区 朝阳区 丰台区 海淀区 通州区 大兴区' },
  天津市: { 天津市: '和平区 河西区 南开区 滨海新区' },
  上海市: { 上海市: '黄浦区 徐汇区 长宁区 静安区 普陀区 闵行区 宝山区 嘉定区 浦东新区 松江区 青浦区' },
  重庆市: { 重庆市: '渝中区 江北区 沙坪坝区 九龙坡区 渝北区' },
  江苏省: {
    南京市: '玄武区 秦淮区 建邺区 鼓楼区 江宁区',
    无锡市: '锡山区 惠山区 滨湖区 梁溪区 新吴区',
    常州市: '天宁区 钟楼区 新北区 武进区',
    苏州市: '虎丘区 吴中区 相城区 姑苏区 吴江区 昆山市 太仓市',
    南通市: '崇川区 海门区 通州区',
  },
  浙江省: {
    杭州市: '上城区 拱墅区 西湖区 滨江区 萧山区 余杭区',
    宁波市: '海曙区 江北区 鄞州区 慈溪市',
    嘉兴市: '南湖区 秀洲区 嘉善县',
    温州市: '鹿城区 龙湾区 瓯海区',
  },
  安徽省: { 合肥市: '瑶海区 庐阳区 蜀山区 包河区', 芜湖市: '镜湖区 弋江区 鸠江区' },
  福建省: { 福州市: '鼓楼区 台江区 仓山区', 厦门市: '思明区 湖里区 集美区' },
  山东省: { 济南市: '历下区 市中区 槐荫区', 青岛市: '市南区 市北区 崂山区 黄岛区' },
  河南省: { 郑州市: '中原区 二七区 金水区 管城回族区' },
  湖北省: { 武汉市: '江岸区 江汉区 武昌区 洪山区' },
  湖南省: { 长沙市: '芙蓉区 天心区 岳麓区 雨花区' },
  广东省: {
    广州市: '越秀区 海珠区 天河区 白云区 番禺区',
    深圳市: '罗湖区 福田区 南山区 宝安区 龙岗区',
    佛山市: '禅城区 南海区 顺德区',
    东莞市: '',
  },
  四川省: { 成都市: '锦江区 青羊区 金牛区 武侯区 成华区' },
  陕西省: { 西安市: '新城区 碑林区 雁塔区 未央区' },
}

/**
 * Districts are separated by single spaces. A city with an empty text gets no zoneName at all,
 * since splitting an empty string would yield one district without a name.
 */
export const regions: Province[] = Object.entries(tree).map(([provinceName, cities]) => ({
  provinceName,
  cityRespVos: Object.entries(cities).map(([cityName, districts]) =>
    districts ? { cityName, zoneName: districts.split(' ') } : { cityName },
  ),
}))
