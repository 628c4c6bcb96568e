import type { Amount } from '@/utils/format'
import { endpoint } from './endpoint'
import type { OrderKey } from './order'
import type { ContractPreview } from './orderForm'
import type { SaleApplication } from './sale'

export { sellerInfo as sellApplyDetail } from './sale'

/** Money that a buyer pays on a car before its sale. */
export interface PreSaleCollection {
  ordNo: string
  recTyp: 'INTENSION_MONEY' | 'DEPOSIT' | 'BALANCE' | 'SERVICE'
  recAmount: Amount
  /** what has come in of it */
  netRecAmount: Amount
  /** "REC_DONE" received, "PART_REC_SUCC" partly received, and others */
  status: string
  /** "Y": may be deducted from the price at the sale */
  isDeduct: 'Y' | 'N'
}

/** The sale of a car that isn't in stock yet. */
export interface PreSaleOrder {
  carBookOrdNo: string
  /** or its last six characters */
  vinNo: string
  carOrderNo?: string
  depositAmt: Amount
  name: string
  phone: string
  idCardNo?: string
  sellCustomerSourceId?: string
  cusSource?: string
  recInfoRspVoList?: PreSaleCollection[]
}

export const preSellDetail = endpoint<{ carBookOrdNo: string }, PreSaleOrder>('POST /mercApp/carBook/detailQry')
/** Puts another car, or other data of the buyer, into a pre-sale. */
export const preSellUpdate =
  endpoint<Pick<PreSaleOrder, 'carBookOrdNo' | 'phone' | 'vinNo'>>('POST /mercApp/carBook/update')

/** Who has sold a car in advance. */
export interface PreSaleSeller {
  bookSellerNm?: string
  bookSellerUserId?: string
  preSellCreateBySelf?: boolean
}

export const qryCarBookSeller = endpoint<Pick<PreSaleOrder, 'carBookOrdNo'>, PreSaleSeller | null>(
  'POST /mercApp/carBook/qryCarBookSeller',
)

/** Sells a consigned car, which may still have to be bought. */
export const preSellApply = endpoint<SaleApplication, OrderKey>('POST /kvrs/car/withCarInfo/sellApply')
export const sellContAdvPreview = endpoint<SaleApplication, ContractPreview>(
  'POST /kvrs/car/withCar/sellContAdvPreview',
)
