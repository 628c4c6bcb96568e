/*
 * Parses a block of names and phones into customers of the full edition, and adds one customer of
 * the standard edition. The names are split once at load, while the times are worked out from the
 * clock at each call of sampleCustomerBook.
 */
import { stamp } from '../core/time'
import type { BookedCustomer } from '../intentions/customers'
import { fullEdition, standardEdition } from './dealers'

const hour = 3_600_000

/** Whom the companies know, the first six with all that can be told of a customer. */
const people = `
  林婉清 15021190067 | 徐静 13661540082 | 黄志强 13917820034 | 上海东岸文化传播有限公司 13524870011
  郭子豪 13816650093 | 范文静 13501866721 | 曹宇航 13764420915 | 何俊杰 13918802256 | 董思远 13585520176
  彭佳慧 18916307745 | 田雨桐 13301629908 | 姜浩然 17721056632 | 潘晓雪 15800731146 | 袁立新 13601772034
  于海洋 18017743390 | 苏州工业园区恒达商贸有限公司 13915501822 | 蔡明轩 13795210468 | 余诗涵 15900846213
  卢俊峰 13482097751 | 汪雅婷 18621330947 | 欧阳文轩 13061894420 | 熊子墨 13816025517 | 孟佳怡 15121083364
  秦朗 13774269105
`
  .trim()
  .split(/\s*\|\s*|\n\s*/)
  .map((person) => person.split(' ') as [string, string])

/**
 * Index 0 becomes KH1001, created 31 hours ago and updated 7 hours ago, so an update comes after
 * its creation.
 */
const customer = ([custNm, custPhone]: [string, string], index: number): BookedCustomer => ({
  compId: fullEdition.compId,
  custNo: `KH${1001 + index}`,
  custTyp: custNm.endsWith('公司') ? 'C' : 'P',
  custNm,
  custPhone,
  createByName: fullEdition.staff[index % 2]!.name,
  createTime: stamp(Date.now() - (index + 1) * 31 * hour),
  ...(index < 6 && {
    custLevel: 'SAB'[index % 3],
    custAddr: '上海市杨浦区控江路1688弄12号301室',
    custSource: fullEdition.customerSources[index % 4],
    custSourceRemark: '希望周末看车',
    updateTime: stamp(Date.now() - (index + 1) * 7 * hour),
  }),
})

/**
 * Index 1000 gives KH2001, clear of the first company's numbers, and leaves out the details kept
 * for indexes below 6.
 */
export const sampleCustomerBook = () => [
  ...people.map(customer),
  {
    ...customer(['俞海燕', '13915501822'], 1000),
    compId: standardEdition.compId,
    createByName: standardEdition.staff[0]!.name,
  },
]
