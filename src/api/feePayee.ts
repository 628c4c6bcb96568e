import type { FileRecord } from './files'
import { endpoint } from './endpoint'
import { type PageOf, type PageRequest, pageWith } from './paging'
import type { Payee, Stored } from './payee'
import { type OfCar, ofCar, type OfFees, ofFees } from './payeeNames'

/** Who is paid fees and partner shares. */
export interface FeePayee extends Payee {
  defaultFlg?: 'Y' | 'N'
  /** how he is expected to be paid; "COMPLETE" asks for all data */
  expectedPayMode?: string
  /** "PARTNER" of a partner share, "CTRL_PURC" of the group purchase `bizNo`, else a frequent payee */
  type?: string
  bizNo?: string
}

/** The same as the back end has him, who answers his files apart from those that it takes. */
export interface FeePayeeRecord extends OfFees<Stored<FeePayee>> {
  kvrsFileRespVos?: FileRecord[]
}

const sent = ofFees.sent<FeePayee>
export const readFeePayee = ({ kvrsFileRespVos, ...record }: FeePayeeRecord): Stored<FeePayee> => ({
  ...ofFees.read(record),
  kvrsFileDtoList: kvrsFileRespVos ?? record.kvrsFileDtoList,
})

interface PayeeKey {
  id: string
}

export const recListQuery = endpoint<PageRequest & OfFees<{ name?: string }>, PageOf<FeePayeeRecord>>(
  'GET /order/FeeRecInfo/recList/query',
)
  .sends(ofFees.sent<PageRequest & { name?: string }>)
  .reads((page) => pageWith(page, readFeePayee))
export const feeRecDetailQuery = endpoint<PayeeKey, FeePayeeRecord>('POST /order/FeeRecInfo/feeRec/detailQuery').reads(
  readFeePayee,
)
export const addRecInfo = endpoint<OfFees<FeePayee>>('POST /order/FeeRecInfo/recInfo/add').sends(sent)
export const modifyRecInfo = endpoint<FeePayeeRecord>('POST /order/FeeRecInfo/recInfo/modify').sends(
  ofFees.sent<Stored<FeePayee>>,
)
export const deleteRecInfo = endpoint<PayeeKey>('POST /order/FeeRecInfo/recInfo/delete')
export const modifyDefaultFlg = endpoint<PayeeKey & { defaultFlg: 'Y' }>('POST /order/FeeRecInfo/defaultFlg/modify')
/** Reads the default payee, if there is one. */
export const queryDefaultRec = endpoint<void, FeePayeeRecord | null>('POST /order/FeeRecInfo/defaultRec/query').reads(
  (payee) => payee && readFeePayee(payee),
)

/** A payee among the records of others, which may call his branch otherwise. */
export interface RecordedPayee extends Partial<FeePayeeRecord> {
  receBankBranchNm?: string
  receBankBranchCode?: string
}

export function recordedPayee({ receBankBranchNm, receBankBranchCode, ...record }: RecordedPayee): Partial<FeePayee> {
  const { branch, branchNo, ...payee } = readFeePayee(record as FeePayeeRecord)
  return { ...payee, branch: receBankBranchNm || branch, branchNo: receBankBranchCode || branchNo }
}

/** Who gets a refund, as its form sends him on: under the names of both. */
export interface RefundPayee extends OfFees<FeePayee>, OfCar<FeePayee & { kind?: string }> {
  /** "0" entered for this refund, "1" a frequent payee */
  types: '0' | '1'
}

export const refundPayee = (payee: FeePayee, types: RefundPayee['types']): RefundPayee => ({
  ...ofCar.sent({ ...payee, kind: payee.level }),
  ...sent(payee),
  types,
})

export function refundedPayee(refunded: RefundPayee): FeePayee {
  const { kind: _, types: _types, ...payee } = ofCar.read(ofFees.read(refunded))
  return payee
}
