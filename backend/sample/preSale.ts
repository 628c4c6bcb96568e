import type { PreSaleCollection, PreSaleOrder } from '@/api/preSale'
import { orders } from '../cars/store'
import { refuse } from '../core/answer'
import { findOwn, Records } from '../core/records'
import type { Caller } from '../core/sessions'

const buyers = [
  ['黄志强', '13917820034', '310110199005140023'],
  ['徐静', '13661540082', '310104199312090044'],
  ['林婉清', '15021190067', '310115198807210061'],
  ['郭子豪', '13816650093', '310107199504180017'],
] as const

type Money = [type: PreSaleCollection['recTyp'], amount: number, received: number, status: string, isDeduct: 'Y' | 'N']

/** What the buyers have paid: all of it, a part, and nothing that may be deducted. */
const collections: Money[][] = [
  [
    ['INTENSION_MONEY', 2000, 2000, 'REC_DONE', 'Y'],
    ['DEPOSIT', 20000, 20000, 'REC_DONE', 'Y'],
    ['SERVICE', 800, 800, 'REC_DONE', 'N'],
  ],
  [
    ['DEPOSIT', 10000, 10000, 'REC_DONE', 'Y'],
    ['BALANCE', 50000, 32000.5, 'PART_REC_SUCC', 'N'],
  ],
  [['SERVICE', 800, 0, 'TO_REC', 'N']],
  [['DEPOSIT', 10000, 10000, 'REC_DONE', 'Y']],
]

/** The last one has only named the end of the VIN of a car that was entered. */
const endOfVin = () => orders.find(({ ordSts, compId }) => ordSts === '00' && compId === 'C1001')!.vinNo.slice(-6)

function samplePreSales() {
  return buyers.map(([name, phone, idCardNo], index): PreSaleOrder & { compId: string } => {
    const carBookOrdNo = `YS${1001 + index}`
    const car = orders.find((order) => order.carBookOrdNo === carBookOrdNo)
    return {
      compId: 'C1001',
      carBookOrdNo,
      status: 'BOOKED',
      crtType: 'NEW_CRT',
      createTime: '2026-12-10 14:08:20',
      vinNo: car?.vinNo ?? (index === 3 ? endOfVin() : ''),
      carOrderNo: car?.carOrderNo,
      depositAmt: collections[index]!.find(([recTyp]) => recTyp === 'DEPOSIT')?.[1] ?? 0,
      name,
      phone,
      idCardNo,
      sellCustomerSourceId: '111',
      cusSource: '老客户介绍',
      recInfoRspVoList: collections[index]!.map(([recTyp, recAmount, netRecAmount, status, isDeduct], position) => ({
        ordNo: `YSK${1001 + index}${position + 1}`,
        recTyp,
        recAmount,
        netRecAmount,
        status,
        isDeduct,
      })),
    }
  })
}

export const preSales = new Records('carBookOrdNo', samplePreSales)

export const preSaleOf = (carBookOrdNo: string, caller: Caller) =>
  findOwn(preSales, carBookOrdNo, caller) ?? refuse('预售单不存在')
