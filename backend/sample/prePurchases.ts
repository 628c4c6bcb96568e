import type { PrePurchaseOrder } from '@/api/prePurchase'
import { at } from '@/dict/orderStatus'
import { orders } from '../cars/store'
import { type Owned, Records } from '../core/records'
import { stamp } from '../core/time'
import { paper } from './photos'

type Seller = Pick<PrePurchaseOrder, 'signSaleVo' | 'saleFileRespVoList'>

/** The company means to buy a car. How far that has come follows from the car's order. */
export interface PrePurchase extends Owned, Seller {
  prePurcNo: string
  carOrderNo: string
  prePurcTime: string
  prePurcUsrName: string
  isCancelled?: boolean
}

/** A deposit that is paid before the purchase, once its application has been approved. */
export interface Deposit {
  feeBatchNo: string
  carOrderNo: string
  feeNm: string
  payAmount: number
  payApplyRemarks: string
  /** what became of its approval, where that isn't known any more */
  feeStatus?: string
  procInsId?: string
}

/** Cars that are entered, one that is being bought, and one in stock. */
const boughtSoon = () => {
  const own = orders.filter(({ compId }) => compId === 'C1001')
  const at = (status: string) => own.filter(({ ordSts }) => ordSts === status)
  return [...at('00').slice(0, 4), at('041')[0]!, at('09')[0]!]
}

const numberOf = (index: number) => `YC${1001 + index}`

const sellers: Seller[] = [
  {
    signSaleVo: {
      sellerTyp: '01',
      sellerName: '李建国',
      sellerIdCrad: '310104198203160027',
      sellerTel: '13916620418',
    },
    saleFileRespVoList: [paper('143'), paper('144')],
  },
  {
    signSaleVo: {
      sellerTyp: '02',
      sellerName: '上海捷运汽车租赁有限公司',
      sellerCompCode: '91310115MA1K30017X',
      sellerTel: '02152347788',
    },
    saleFileRespVoList: [paper('152'), paper('222'), paper('223')],
  },
]

export const prePurchases = new Records<PrePurchase>('prePurcNo', () =>
  boughtSoon().map(({ carOrderNo, compId, purcerNickNm }, index) => ({
    prePurcNo: numberOf(index),
    compId,
    carOrderNo,
    prePurcTime: stamp(Date.now() - (index + 1) * 100_000_000),
    prePurcUsrName: purcerNickNm,
    isCancelled: index === 3,
    ...sellers[index],
  })),
)

const fees = [
  ['预采定金', 'PAY_SUCC'],
  ['追加定金', undefined],
  ['拖车定金', 'PAYING'],
  ['预采定金', 'AUDIOT_REFUSE'],
  ['检测定金', 'PAY_REFUSE'],
  ['寄售定金', 'PAY_SUCC'],
] as const

export const deposits = new Records<Deposit>('feeBatchNo', () => {
  const [first, second] = boughtSoon()
  /** a consigned car that has been sold, and is still to be bought */
  const consigned = orders.find(
    ({ ordSts, ordPurcInfoFlg }) => ordSts === at.consignmentSettling && ordPurcInfoFlg === false,
  )
  return fees.map(([feeNm, feeStatus], index) => ({
    feeBatchNo: `DJ${1001 + index}`,
    carOrderNo: [first, first, first, second, second, consigned][index]!.carOrderNo,
    feeNm,
    payAmount: 5000 + index * 1500.5,
    payApplyRemarks: '车主要求先付定金，签约后抵扣车款',
    feeStatus,
  }))
})

/** What a deposit is paid for. */
export const paymentBasis = () => [paper('1041')]
