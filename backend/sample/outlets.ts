/*
 * Lists the inspection outlets and the provinces and cities in which they lie. The two tables are
 * joined by the city code alone: 320500, for instance, leads from 苏州市 to its two outlets. A new
 * city needs an entry in both, as a code without outlets would yield undefined and not an empty
 * list.
 */
import type { DetectionCity, Outlet } from '@/api/detection'

/** Where cars are inspected. */
export const detectionProvinces: (DetectionCity & { cities: DetectionCity[] })[] = [
  { code: '310000', name: '上海市', cities: [{ code: '310100', name: '上海市' }] },
  {
    code: '320000',
    name: '江苏省',
    cities: [
      { code: '320100', name: '南京市' },
      { code: '320500', name: '苏州市' },
    ],
  },
  { code: '330000', name: '浙江省', cities: [{ code: '330100', name: '杭州市' }] },
]

/**
 * Puts the short name into the full one, so callers pass just the branch.
 */
const outlet = (shopCode: string, name: string, address: string, businessHours = '09:00-18:00'): Outlet => ({
  shopCode,
  name: `诚检汽车检测（${name}）`,
  address,
  businessHours,
})

/** The outlets by city. */
export const outlets: Record<string, Outlet[]> = {
  310100: [
    outlet('JC3101', '宝山店', '上海市宝山区沪太路5018弄12号'),
    outlet('JC3102', '闵行店', '上海市闵行区沪闵路3288号二手车市场B座1层', '08:30-17:30'),
    outlet('JC3103', '浦东店', '上海市浦东新区沪南路2218号'),
  ],
  320100: [outlet('JC3201', '江宁店', '南京市江宁区秣周东路9号')],
  320500: [
    outlet('JC3251', '吴中店', '苏州市吴中区东吴南路88号二手车交易中心3号楼'),
    outlet('JC3252', '昆山店', '昆山市前进东路1160号', '08:30-17:30'),
  ],
  330100: [outlet('JC3301', '拱墅店', '杭州市拱墅区石祥路589号')],
}
