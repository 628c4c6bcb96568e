import type { FileRecord } from './files'
import { endpoint, pageEndpoint } from './endpoint'
import { type PageRequest, pageWith } from './paging'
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

/** The same as the back end has him, which answers files under another name than it takes them. */
export interface FeePayeeRecord extends OfFees<Stored<FeePayee>> {
  kvrsFileRespVos?: FileRecord[]
  /** his branch, as some records call it */
  receBankBranchNm?: string
  receBankBranchCode?: string
}

const sent = ofFees.sent<FeePayee>

export function readFeePayee(record: FeePayeeRecord): Stored<FeePayee> {
  const { kvrsFileRespVos, receBankBranchNm, receBankBranchCode, ...payee } = ofFees.read(record)
  return {
    ...payee,
    ...(receBankBranchNm && { branch: receBankBranchNm }),
    ...(receBankBranchCode && { branchNo: receBankBranchCode }),
    ...(kvrsFileRespVos && { kvrsFileDtoList: kvrsFileRespVos }),
  }
}

/** A payee as other records carry him along; whoever shows him reads him first. */
export type RecordedPayee = Partial<FeePayeeRecord>
export const recordedPayee = (record: RecordedPayee): Partial<FeePayee> => readFeePayee(record as FeePayeeRecord)

interface PayeeKey {
  id: string
}

export const recListQuery = pageEndpoint<PageRequest & OfFees<{ name?: string }>, FeePayeeRecord>(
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
  readFeePayee,
)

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
