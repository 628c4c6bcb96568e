import type { FileRecord } from './files'
import { endpoint, pageEndpoint } from './endpoint'
import type { PageRequest } from './paging'
import type { CarPayee, Payee } from './payee'
import { type OfCar, ofCar } from './payeeNames'
import type { SigningBuyer, SigningSeller } from './signingParty'

/** Somebody with whom the company often signs. */
export interface FrequentCustomer extends OfCar<Required<Pick<Payee, 'branch' | 'branchNo'>>> {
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
interface CustomerInRole extends OfCar<Pick<Payee, 'province' | 'city'>> {
  signSaleRspVo?: WithFiles<SigningSeller>
  signBuyRspVo?: WithFiles<SigningBuyer>
  /** his account type is "P" or "C", and his photos are of types "idCardPos" and "idCardOpp" */
  ordRecipientInfoRspVo?: OfCar<CarPayee>
  pubFrqtCustRspVo?: WithFiles<FrequentCustomer>
}

/** He is saved from a signing as its seller or buyer, as somebody who is paid, or as himself. */
type SavedCustomer<AsPayee> = (
  | { perTyp: '01'; signSaleDto: SigningSeller }
  | { perTyp: '02'; kvrsCarSellReqDto: SigningBuyer }
  | ({ perTyp: '03' } & AsPayee)
  | { perTyp: '04'; frqtCustSaveReqVo: FrequentCustomer }
) & { kvrsFileDtoList: FileRecord[] }
export type SentCustomer = SavedCustomer<{ recipientInsertReqVo: OfCar<CarPayee> }>

const sentCustomer = (customer: SavedCustomer<{ payee: CarPayee }>): SentCustomer => {
  if (customer.perTyp !== '03') return customer
  const { payee, ...more } = customer
  return { ...more, recipientInsertReqVo: ofCar.sent(payee) }
}

export const frqtCustList = pageEndpoint<PageRequest, FrequentCustomerRow>('POST /standard/StandardOrder/frqtCustList')
/** `perTyp`: "01" seller, "02" buyer, "03" payee, "04" the customer himself */
export const qryFrqtCust = endpoint<{ id: string; perTyp: SentCustomer['perTyp'] }, CustomerInRole>(
  'POST /standard/StandardOrder/qryFrqtCust',
).reads(({ ordRecipientInfoRspVo: payee, ...customer }) => ({
  ...customer,
  payee: payee && (ofCar.read(payee) as CarPayee),
}))
export const saveTraPubFrqtCust = endpoint<SentCustomer, { msg?: string }>(
  'POST /standard/StandardOrder/saveTraPubFrqtCust',
).sends(sentCustomer)
export const deleteFrqtCust = endpoint<{ id: string }>('POST /standard/StandardOrder/deleteFrqtCust')
