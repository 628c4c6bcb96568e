import type { Amount } from './amount'
import { endpoint, listEndpoint, optionalEndpoint, pageEndpoint } from './endpoint'
import type { OrderKey } from './order'
import type { PageRequest } from './paging'

export type FeeDirection = 'PAY' | 'INCOME'

export interface FeeGroup {
  id: string
  groupName: string
  /** kind of group, for example "CAR_MAINTENCE" reconditioning */
  expenseGroup: string
}

export interface FeeItem {
  id: string
  feeNm: string
  feeCode: string
  feeTyp: FeeDirection
  expenseGroupId?: string
  expenseGroup?: string
  expenseGroupName?: string
}

export interface FeeItemQuery {
  feeTyp: FeeDirection
  /** "CAR_FEE" fees of cars, "DAILY_FEE" of the company's day */
  catalogTyp: string
  expenseGroup?: string
  expenseGroupId?: string
  groupSubType?: string
  feeCode?: string
  /** only items that the company has configured */
  isCompFeeConfig?: 'Y'
  onlyQryFeeItemFlg?: 'Y'
}

/** What a sale brings beside the price. */
export interface SaleIncomeItem {
  /** the company's fee item, with its code and name */
  feeId: string
  feeCode: string
  feeNm: string
  feeAmt: Amount
}

/** A fee item that the company has made itself. */
export interface CompanyFeeItem {
  id: string
  feeNm: string
  feeTyp: FeeDirection
  /** the catalogue that it stands in, for example "CAR_FEE" */
  catalogTyp?: string
}

export const feeList = listEndpoint<FeeItemQuery, FeeItem>('GET /merc/customer/query/feeList')
export const qryCompFeeGroupList = optionalEndpoint<{ catalogTyp: string }, { feeGroupRspVoList: FeeGroup[] }>(
  'POST /merc/feeGroup/qryCompFeeGroupList',
)

export const compFeeList = pageEndpoint<PageRequest & { feeTyp: FeeDirection }, CompanyFeeItem>(
  'GET /merc/customer/compFee/list',
)
export const compFeeDetail = endpoint<string, CompanyFeeItem>('GET /merc/customer/compFee/')
export const compFeeAdd = endpoint<Omit<CompanyFeeItem, 'id'>>('POST /merc/customer/compFee/add')
export const compFeeUpdate = endpoint<CompanyFeeItem>('POST /merc/customer/compFee/update')
export const compFeeDel = endpoint<string>('DELETE /merc/customer/compFee/')

/** Lists the companies that recondition cars. */
export const getMaintainCompList = listEndpoint<Partial<PageRequest>, { id: string; text: string }>(
  'GET /merc/maintainComp/getMaintainComp/list',
)

/** Lists what else was earned with the sale of an order's car. */
export const selectSellOtherFeeList = listEndpoint<OrderKey, SaleIncomeItem>('GET /app/ordFee/selectSellOtherFeeList')
export const ordFeeDetail = endpoint<string>('GET /app/ordFee/')
export const ordFeeAdd = endpoint<object>('POST /app/ordFee/add')
export const ordFeeUpdate = endpoint<object>('POST /app/ordFee/update')
export const ordFeeDel = endpoint<string>('DELETE /app/ordFee/')
