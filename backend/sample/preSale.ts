/*
 * Builds the sample pre-sales from short tuples. Each sample gets its number from its place in the
 * list, and that number finds the order that names the same pre-sale, from which car, VIN, price
 * and seller are taken. What a sample states itself is spread last and wins over these. The orders
 * must therefore be filled before samplePreSales is called, and a sample put in the middle would
 * shift the numbers of those after it, including YS1011 and YS1012, which refer to each other.
 */
import type { PreSaleCollection } from '@/api/preSale'
import { orders } from '../cars/store'
import { inDays } from '../core/time'
import type { Collection, PreSale } from '../preSales/store'
import { fullEdition, standardEdition } from './dealers'
import { paper } from './photos'

/**
 * The amount is what is due, and received is what has come in of it. The last entry overrides
 * fields of the finished collection, as byHand does to clear cnlOrdNo.
 */
type Money = [type: PreSaleCollection['recTyp'], amount: number, received: number, status: string, more?: object]

/** None of them has an order at the cashier. */
const byHand = { cnlOrdNo: undefined }

/**
 * Without money the pre-sale has an empty list of collections; more replaces any field that
 * samplePreSale would set.
 */
interface Sample {
  buyer: [name: string, phone: string, idCardNo?: string]
  money?: Money[]
  more?: Partial<PreSale>
}

/** By their numbers from YS1001 on. The cars that are kept for them name them. */
const samples: Sample[] = [
  {
    buyer: ['黄志强', '13917820034', '310110199005140023'],
    money: [
      ['INTENSION_MONEY', 2000, 2000, 'REC_DONE'],
      ['DEPOSIT', 20000, 20000, 'REC_DONE'],
      ['SERVICE', 800, 800, 'REC_DONE'],
    ],
    more: { kvrsFileRespVos: [paper('169'), paper('142')] },
  },
  {
    buyer: ['徐静', '13661540082', '310104199312090044'],
    money: [
      ['DEPOSIT', 10000, 10000, 'REC_DONE'],
      ['BALANCE', 50000, 32000.5, 'PART_REC_SUCC'],
    ],
    more: { sellerUserId: 'U16', sellerName: '赵天宇' },
  },
  { buyer: ['林婉清', '15021190067', '310115198807210061'], money: [['SERVICE', 800, 0, 'TO_REC']] },
  { buyer: ['郭子豪', '13816650093', '310107199504180017'], money: [['DEPOSIT', 10000, 10000, 'REC_DONE']] },
  {
    buyer: ['范文静', '13501866721'],
    money: [
      ['DEPOSIT', 5000, 5000, 'REC_DONE', byHand],
      ['INTENSION_MONEY', 1000, 1000, 'CANCEL', byHand],
      ['INTENSION_MONEY', 500, 0, 'REFUNDED', byHand],
    ],
  },
  {
    buyer: ['曹宇航', '13764420915', '310112199107080031'],
    money: [['DEPOSIT', 8000, 8000, 'REC_DONE']],
    more: {
      cancelReason: '客户贷款未获批，申请取消预售并退还定金',
      cancelFileRespVoList: [{ ...paper('1002'), fileType: '440' }],
    },
  },
  {
    buyer: ['何俊杰', '13917820034', '310110199005140023'],
    money: [
      ['DEPOSIT', 10000, 10000, 'REC_DONE'],
      ['SERVICE', 800, 800, 'REC_DONE'],
    ],
    more: { sellerUserId: 'U1', sellerName: '陈立' },
  },
  { buyer: ['黄志强', '13917820034', '310110199005140023'], money: [['DEPOSIT', 20000, 20000, 'REC_DONE']] },
  { buyer: ['董思远', '13585520176'], more: { status: 'COMPLETED', carBrandModel: '丰田 凯美瑞' } },
  {
    buyer: ['彭佳慧', '18916307745'],
    money: [
      ['DEPOSIT', 6000, 6000, 'REFUNDING'],
      ['SERVICE', 1000, 400, 'PART_FUND_SUCC'],
    ],
    more: { status: 'CANCELED', carBrandModel: '比亚迪 汉', cancelReason: '客户已在别处购车' },
  },
  {
    buyer: ['田雨桐', '13301629908'],
    more: { status: 'REPLACED', carBrandModel: '别克 GL8', newCarBookOrdNo: 'YS1012' },
  },
  {
    buyer: ['田雨桐', '13301629908'],
    money: [['DEPOSIT', 15000, 15000, 'REC_DONE']],
    more: { carBrandModel: '本田 雅阁', originCarBookOrdNo: 'YS1011' },
  },
  {
    buyer: ['姜浩然', '17721056632'],
    money: [['INTENSION_MONEY', 2000, 0, 'REFUNDED', byHand]],
    more: { status: 'REFUNDED', carBrandModel: '特斯拉 Model 3', cancelReason: '客户改为明年购车' },
  },
  { buyer: ['', '15800731146'] },
]

/** The fourth one has only named the end of its car's VIN. */
const vinOf = (vinNo = '', index: number) => (index === 3 ? vinNo.slice(-6) : vinNo)

/**
 * Index 0 becomes YS1001, with collections YSK10011, YSK10012 and so on by place. A pre-sale that
 * no order names is still valid: it counts as NEW_CRT, its VIN is empty and it has no car number.
 */
function samplePreSale({ buyer, money = [], more }: Sample, index: number): PreSale {
  const [name, phone, idCardNo] = buyer
  const carBookOrdNo = `YS${1001 + index}`
  const car = orders.find((order) => order.carBookOrdNo === carBookOrdNo)
  // Sellers alternate between the first two of the staff, but a seller named on the car's order
  // goes first.
  const seller = fullEdition.staff[index % 2]!
  // Each sample is two days older than the one before, so the list runs from newest to oldest.
  const createTime = inDays(-2 * (index + 1))
  const toCollection = ([recTyp, recAmount, netRecAmount, status, others]: Money, place: number): Collection => ({
    ordNo: `YSK${1001 + index}${place + 1}`,
    cnlOrdNo: `SKY${1001 + index}${place + 1}`,
    recTyp,
    recAmount,
    netRecAmount,
    recTime: createTime,
    status,
    payeeId: 'T101',
    ...others,
  })
  // The car's networkPrice is in units of ten thousand: 12.5 becomes 125000, rounded to a whole
  // amount. Without a price the estimate stays empty.
  return {
    compId: 'C1001',
    carBookOrdNo,
    status: 'BOOKED',
    crtType: car ? 'TO_SELL_ORD_CRT' : 'NEW_CRT',
    createTime,
    vinNo: vinOf(car?.vinNo, index),
    carOrderNo: car?.carOrderNo,
    carBrandModel: car?.carBrand,
    carEstSellAmt: car?.networkPrice && Math.round(Number(car.networkPrice) * 10_000),
    name,
    phone,
    perCerType: 'IDCARD',
    idCardNo,
    sellCustomerSourceId: '111',
    cusSource: '老客户介绍',
    bookSellerUserId: car?.bookSellerUserId ?? seller.id,
    bookSellerNm: car?.bookSellerNm ?? seller.name,
    recInfoRspVoList: money.map(toCollection),
    ...more,
  }
}

/** One of another company, which nobody else may see. */
function foreign(): PreSale {
  const { compId, staff } = standardEdition
  const [seller] = staff
  const buyer: Sample['buyer'] = ['俞海燕', '13915501822']
  // The index 1000 gives the number YS2001, far from those of the list, and the fields of the
  // first company are replaced afterwards.
  const preSale = samplePreSale({ buyer, money: [['DEPOSIT', 3000, 3000, 'REC_DONE']] }, 1000)
  return { ...preSale, compId, bookSellerUserId: seller!.id, bookSellerNm: seller!.name }
}

/**
 * Looks the orders up afresh and returns new records on each call.
 */
export const samplePreSales = () => [...samples.map(samplePreSale), foreign()]
