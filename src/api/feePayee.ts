import type { FileRecord } from './files'
import { endpoint } from './endpoint'
import type { PageOf, PageRequest } from './paging'
import type { CompanyPapers, PayeeRecord } from './payee'

type YesNo = 'Y' | 'N'

/** Who is paid fees and partner shares. */
export interface FeePayeeRecord extends CompanyPapers {
  id: string
  /** "COMPLETE" a person with all data, "SIMPLE" with few, "COMP" a company */
  recAcctInfoType: 'COMPLETE' | 'SIMPLE' | 'COMP'
  recName: string
  recIdCardNo?: string
  recIdCardStDate?: string
  /** "长期" has no end */
  recIdCardEdDate?: string
  /** number of the bank card or account */
  recCardNo: string
  recBnkNm: string
  /** phone bound to the bank card */
  recPhone?: string
  /** branch of the bank */
  acctBrBnk?: string
  acctBrBnkNo?: string
  accountProvince?: string
  accountCity?: string
  /** paid through an electronic account */
  isOpenElecAccount?: YesNo
  defaultFlg?: YesNo
  /** how he is expected to be paid; "COMPLETE" asks for all data */
  expectedPayMode?: string
  /** "PARTNER" of a partner share, "CTRL_PURC" of the group purchase `bizNo`, else a frequent payee */
  type?: string
  bizNo?: string
  /** pictures of file types "pos", "opp", "businessLic", "legalPos" and "legalOpp" */
  kvrsFileDtoList?: FileRecord[]
  /** the same pictures, viewable */
  kvrsFileRespVos?: FileRecord[]
}

/** A payee as other records name him, which may call his branch otherwise. */
export interface ShownPayee extends Partial<Omit<FeePayeeRecord, 'kvrsFileDtoList'>> {
  kvrsFileDtoList?: FileRecord[]
  receBankBranchNm?: string
  receBankBranchCode?: string
  /** province and city, joined by "--" */
  selectBankProCity?: string
}

/** Who gets a refund. What refunds are sent by is there too. */
export interface RefundPayee
  extends
    Omit<FeePayeeRecord, 'id' | 'kvrsFileRespVos'>,
    Pick<
      PayeeRecord,
      | 'sellerRecAcctType'
      | 'sellerRecName'
      | 'sellerRecIdCardNo'
      | 'sellerRecIdCardStDate'
      | 'sellerRecIdCardEdDate'
      | 'sellerRecAcct'
      | 'sellerRecBank'
      | 'sellerRecPhone'
    > {
  /** "0" entered for this refund, "1" a frequent payee */
  types: '0' | '1'
}

interface PayeeKey {
  id: string
}

export const recListQuery = endpoint<PageRequest & { recName?: string }, PageOf<FeePayeeRecord>>(
  'GET /order/FeeRecInfo/recList/query',
)
export const feeRecDetailQuery = endpoint<PayeeKey, FeePayeeRecord>('POST /order/FeeRecInfo/feeRec/detailQuery')
export const addRecInfo = endpoint<Omit<FeePayeeRecord, 'id'>>('POST /order/FeeRecInfo/recInfo/add')
export const modifyRecInfo = endpoint<FeePayeeRecord>('POST /order/FeeRecInfo/recInfo/modify')
export const deleteRecInfo = endpoint<PayeeKey>('POST /order/FeeRecInfo/recInfo/delete')
export const modifyDefaultFlg = endpoint<PayeeKey & { defaultFlg: 'Y' }>('POST /order/FeeRecInfo/defaultFlg/modify')
/** Reads the default payee, if there is one. */
export const queryDefaultRec = endpoint<void, FeePayeeRecord | null>('POST /order/FeeRecInfo/defaultRec/query')
