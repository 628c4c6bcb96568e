import type { FileRecord } from '@/utils/files/fileGroups'
import type { Amount } from '@/utils/format'
import { endpoint } from './endpoint'
import type { FeeDirection } from './fee'
import type { GrossProfit } from './inventory'
import type { IncomeAndExpense, OrderKey } from './order'
import type { PageRequest } from './paging'

type CarMoney = Pick<IncomeAndExpense, 'expendAmt' | 'payCarDetail' | 'incomeAmt' | 'incomeCarDetail'>

/** The money of a car: what it has cost and brought in so far, and what it should bring. */
export interface CarAccount extends CarMoney {
  carBrand: string
  vinNo: string
  /** ten thousand yuan */
  networkPrice?: Amount
  ownerAccProperty: string
  estGroProfitInfo?: GrossProfit
  balAmt: Amount
  /** photos and papers of the car */
  kvrsFileDtoList: FileRecord[]
}

export const carDetail = endpoint<OrderKey, CarAccount>('POST /kvrs/feeManage/carDetail')

/** What the company keeps its money by: "COLLECTION_FEE" ways to collect by hand, "PAY_FEE" ways to pay, and fees. */
export interface FeeItemQuery extends Partial<PageRequest> {
  catalogTyp: string
  feeTyp?: FeeDirection
  /** "Y": only items in use */
  qryFeeStsFlg?: 'Y'
}

export const feeDownList = endpoint<FeeItemQuery, { id: number | string; feeNm: string }[]>(
  'POST /kvrs/feeManage/feeDownList',
)

/** A fee item that the company keeps its books by. */
export interface BookkeepingFeeItem {
  id: string
  feeNm: string
  feeTyp: FeeDirection
  catalogTyp: string
}

export const accountSetInsert = endpoint<Omit<BookkeepingFeeItem, 'id'>>('POST /kvrs/feeManage/accountSetInsert')
export const accountSetUpdate = endpoint<BookkeepingFeeItem>('POST /kvrs/feeManage/accountSetUpdate')
