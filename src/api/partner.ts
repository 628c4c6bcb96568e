import { endpoint } from './endpoint'
import type { FeePayeeRecord } from './feePayee'
import type { CarPartner } from './orderPartner'
import type { PageOf, PageRequest } from './paging'

/** Who is paid for a partner. It belongs to him alone. */
export type PartnerPayeeRecord = FeePayeeRecord

/** A partner that the company keeps for its next cars. */
export interface FrequentPartner extends Pick<
  CarPartner,
  'copartnerTyp' | 'name' | 'phone' | 'copartnerTraderId' | 'copartnerTraderTyp'
> {
  id: string
  recInfoIdList: string[]
  recInfoList: PartnerPayeeRecord[]
}

interface Key {
  id: string
}

/** Payees that were made from others. */
interface Copies {
  recInfoRspVoList: PartnerPayeeRecord[]
}

export const list = endpoint<PageRequest & { searchValue?: string }, PageOf<FrequentPartner>>(
  'GET /merc/copartnerInfo/list',
)
export const add = endpoint<CarPartner>('POST /merc/copartnerInfo/add')
export const edit = endpoint<FrequentPartner>('POST /merc/copartnerInfo/edit')
export const deletePartner = endpoint<Key>('POST /merc/copartnerInfo/delete')

/** Copies the payees of a frequent partner for a car. */
export const transCopOftenToOrdRecInfo = endpoint<{ recIds: string[] }, Copies>(
  'POST /app/copartner/copartnerRecInfo/transCopOftenToOrdRecInfo',
)
/** Copies a frequent payee for a partner. */
export const transFeeToCopRecInfo = endpoint<{ recIds: string[] }, Copies>(
  'POST /app/copartner/copartnerRecInfo/transFeeToCopRecInfo',
)
export const qryListByRecIds = endpoint<
  { pageNum: '1'; pageSize: '100'; recIds: string[] },
  PageOf<PartnerPayeeRecord>
>('POST /app/copartner/copartnerRecInfo/qryListByRecIds')
export const copartnerRecInfoAdd = endpoint<Omit<PartnerPayeeRecord, 'id'>, PartnerPayeeRecord>(
  'POST /app/copartner/copartnerRecInfo/add',
)
export const copartnerRecInfoModify = endpoint<PartnerPayeeRecord>('POST /app/copartner/copartnerRecInfo/modify')
export const copartnerRecInfoRemove = endpoint<Key>('POST /app/copartner/copartnerRecInfo/remove')
export const copartnerRecInfoDetailQuery = endpoint<Key, PartnerPayeeRecord>(
  'POST /app/copartner/copartnerRecInfo/detailQuery',
)
/** The frequent payees that are offered to partners. */
export const recList = endpoint<PageRequest & { recName?: string }, PageOf<FeePayeeRecord>>(
  'GET /order/FeeRecInfo/partner/recList',
)
/** The payees of one partner of a car. */
export const qryCopartRecList = endpoint<{ ordCopartnerNo: string }, PartnerPayeeRecord[]>(
  'POST /ord/copartner/qryCopartRecList',
)
