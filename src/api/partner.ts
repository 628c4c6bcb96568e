import { endpoint, listEndpoint, pageEndpoint } from './endpoint'
import { type FeePayee, type FeePayeeRecord, readFeePayee } from './feePayee'
import type { CarPartner } from './orderPartner'
import { type PageRequest, pageWith } from './paging'
import type { Stored } from './payee'
import { type OfFees, ofFees } from './payeeNames'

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
const readCopies = ({ recInfoRspVoList }: Copies) => recInfoRspVoList.map(readFeePayee)

export const list = pageEndpoint<PageRequest & { searchValue?: string }, FrequentPartner>(
  'GET /merc/copartnerInfo/list',
)
export const add = endpoint<CarPartner>('POST /merc/copartnerInfo/add')
export const edit = endpoint<FrequentPartner>('POST /merc/copartnerInfo/edit')
export const deletePartner = endpoint<Key>('POST /merc/copartnerInfo/delete')

/** Copies the payees of a frequent partner for a car. */
export const transCopOftenToOrdRecInfo = endpoint<{ recIds: string[] }, Copies>(
  'POST /app/copartner/copartnerRecInfo/transCopOftenToOrdRecInfo',
).reads(readCopies)
/** Copies a frequent payee for a partner. */
export const transFeeToCopRecInfo = endpoint<{ recIds: string[] }, Copies>(
  'POST /app/copartner/copartnerRecInfo/transFeeToCopRecInfo',
).reads(readCopies)
export const qryListByRecIds = pageEndpoint<{ pageNum: '1'; pageSize: '100'; recIds: string[] }, PartnerPayeeRecord>(
  'POST /app/copartner/copartnerRecInfo/qryListByRecIds',
).reads((page) => pageWith(page, readFeePayee))
export const copartnerRecInfoAdd = endpoint<OfFees<FeePayee>, PartnerPayeeRecord>(
  'POST /app/copartner/copartnerRecInfo/add',
)
  .sends(ofFees.sent<FeePayee>)
  .reads(readFeePayee)
export const copartnerRecInfoModify = endpoint<PartnerPayeeRecord>('POST /app/copartner/copartnerRecInfo/modify').sends(
  ofFees.sent<Stored<FeePayee>>,
)
export const copartnerRecInfoRemove = endpoint<Key>('POST /app/copartner/copartnerRecInfo/remove')
export const copartnerRecInfoDetailQuery = endpoint<Key, PartnerPayeeRecord>(
  'POST /app/copartner/copartnerRecInfo/detailQuery',
).reads(readFeePayee)
/** The frequent payees that are offered to partners. */
export const recList = pageEndpoint<PageRequest & OfFees<{ name?: string }>, FeePayeeRecord>(
  'GET /order/FeeRecInfo/partner/recList',
)
  .sends(ofFees.sent<PageRequest & { name?: string }>)
  .reads((page) => pageWith(page, readFeePayee))
/** The payees of one partner of a car. */
export const qryCopartRecList = listEndpoint<{ ordCopartnerNo: string }, PartnerPayeeRecord>(
  'POST /ord/copartner/qryCopartRecList',
).reads((payees) => payees.map(readFeePayee))
