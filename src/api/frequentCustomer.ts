import type { FileRecord } from './files'
import { endpoint } from './endpoint'
import type { PageOf, PageRequest } from './paging'
import type { StandardPayee } from './standardPayee'
import type { SigningBuyer, SigningSeller } from './signingParty'

/** Somebody with whom the company often signs. */
export interface FrequentCustomer {
  id?: string
  /** "P" a person, "C" a company */
  compTyp: string
  name: string
  idCard: string
  phone: string
  /** validity of the identity card or of the licence; "长期" has no end */
  idCardStDate: string
  idCardEdDate: string
  /** account for payments to him */
  acctNo: string
  acctBnk: string
  acctBnkPhone?: string
  compCode: string
  legalNm: string
  legalIdCard: string
  legalPhone: string
  sellerRecBrBank: string
  sellerRecBrBankNo: string
}

/** `idCardPos`, `idCardOpp` and `businessLicense` are there when such a picture is stored. */
export interface FrequentCustomerRow extends Pick<FrequentCustomer, 'name'> {
  id: string
  phone?: string
  acctBnk?: string
  acctNo?: string
  compCode?: string
  idCardPos?: string
  idCardOpp?: string
  businessLicense?: string
}

/** Files are of types "idCardPos", "idCardOpp" and "businessLicense". */
type WithFiles<Record> = Record & { kvrsFileRespVos?: FileRecord[] }

/** The customer in the role in which he is read. */
interface CustomerInRole {
  signSaleRspVo?: WithFiles<SigningSeller>
  settleAccountProvince?: string
  settleAccountCity?: string
  signBuyRspVo?: WithFiles<SigningBuyer>
  /** his account type is "P" or "C", and his photos are of types "idCardPos" and "idCardOpp" */
  ordRecipientInfoRspVo?: Omit<StandardPayee, 'kvrsFileDtoList'> & { kvrsFileDtoList?: FileRecord[] }
  pubFrqtCustRspVo?: WithFiles<FrequentCustomer>
}

/** He is saved from a signing as its seller or buyer, as somebody who is paid, or as himself. */
type SavedCustomer = (
  | { perTyp: '01'; signSaleDto: SigningSeller }
  | { perTyp: '02'; kvrsCarSellReqDto: SigningBuyer }
  | { perTyp: '03'; recipientInsertReqVo: StandardPayee }
  | { perTyp: '04'; frqtCustSaveReqVo: FrequentCustomer }
) & { kvrsFileDtoList: FileRecord[] }

export const frqtCustList = endpoint<PageRequest, PageOf<FrequentCustomerRow>>(
  'POST /standard/StandardOrder/frqtCustList',
)
/** `perTyp`: "01" seller, "02" buyer, "03" payee, "04" the customer himself */
export const qryFrqtCust = endpoint<{ id: string; perTyp: SavedCustomer['perTyp'] }, CustomerInRole>(
  'POST /standard/StandardOrder/qryFrqtCust',
)
export const saveTraPubFrqtCust = endpoint<SavedCustomer, { msg?: string }>(
  'POST /standard/StandardOrder/saveTraPubFrqtCust',
)
export const deleteFrqtCust = endpoint<{ id: string }>('POST /standard/StandardOrder/deleteFrqtCust')
