import type { PreSaleCollection, PreSaleOrder } from '@/api/preSale'
import { refuse } from '../core/answer'
import { findOwn, newNumber, type Owned, Records } from '../core/records'
import type { Caller } from '../core/sessions'
import { now } from '../core/time'
import { samplePreSales } from '../sample/preSale'

/** Money that a buyer pays before the sale. Whether a sale deducts it is read off that sale. */
export interface Collection extends Omit<PreSaleCollection, 'carBookOrdNo' | 'isDeduct' | 'recvSuccAmt'> {
  recAmount: number
  netRecAmount: number
  recTime: string
  /** what went back to the buyer, and when */
  refundAmt?: number
  refundTime?: string
}

type Derived =
  | 'hasOrdFlag'
  | 'ownerAccProperty'
  | 'traderId'
  | 'traderName'
  | 'brokerId'
  | 'depositAmt'
  | 'procInsId'
  | 'ordTaskId'
  | 'status'
  | 'recInfoRspVoList'

/** A pre-sale as it is kept. What its car, its sale and its approval tell is read off them. */
export interface PreSale extends Owned, Omit<PreSaleOrder, Derived> {
  /** "BOOKED" as long as it runs, also while the car is being sold */
  status: 'BOOKED' | 'COMPLETED' | 'CANCELED' | 'REPLACED' | 'REFUNDED'
  bookSellerUserId: string
  bookSellerNm: string
  sellerUserId?: string
  recInfoRspVoList: Collection[]
}

/** What a form tells about the buyer and his wishes. */
export const buyerFields = [
  'name',
  'phone',
  'perCerType',
  'idCardNo',
  'sellCustomerSourceId',
  'cusSource',
  'remark',
] as const

export const preSales = new Records<PreSale>('carBookOrdNo', samplePreSales)

export const preSaleOf = (carBookOrdNo: string, caller: Caller) =>
  findOwn(preSales, carBookOrdNo, caller) ?? refuse('预售单不存在')

/** A pre-sale that the caller has just made. */
export const newPreSale = ({ user, company }: Caller) =>
  ({
    compId: company.id,
    carBookOrdNo: newNumber('YS'),
    status: 'BOOKED',
    createTime: now(),
    bookSellerUserId: user.id,
    bookSellerNm: user.name,
    recInfoRspVoList: [],
  }) satisfies Partial<PreSale>
