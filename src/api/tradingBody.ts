import type { FileRecord } from './files'
import { endpoint } from './endpoint'

type YesNo = 'Y' | 'N'

/** How far the electronic account of a holder has come; the labels are in `dict/accountHolder`. */
export type AccountState = '01' | '02' | '03' | '04' | '-1'

/** What companies and persons have in common through whom the money of a dealer flows. */
export interface AccountHolder {
  /** "Y" is to hold an electronic account */
  isOpenElec: YesNo
  /** by which the wallet is opened */
  elecCustId?: string
  accountProvince?: string
  accountCity?: string
  /** province and city of the branch as one text */
  selectBankProCity?: string
  /** "1" enabled */
  status?: '0' | '1'
  /** of the letter with which the holder authorises the platform: "P" being signed, "S" signed */
  contractSignStatus?: 'P' | 'S' | ''
  contractSignUrl?: string
  authContractPath?: string
  /** agreement by which the holder's seal is put under contracts */
  autoSealContractPath?: string
  kvrsFileDtoList?: FileRecord[]
}

export interface TradingBody extends AccountHolder {
  tradeBodyId: string
  compName: string
  shortName?: string
  socialCreditCode?: string
  /** dates travel as YYYYMMDD; "长期" has no end */
  businessTermSt?: string
  businessTermEd?: string
  compProvince?: string
  compCity?: string
  compDistrict?: string
  /** the region as one text */
  proCity?: string
  detailAddress?: string
  compPhone?: string
  emailAddress?: string
  compFax?: string
  postcode?: string
  /** "C" a company, "I" a sole trader */
  compFirmTyp?: 'C' | 'I'
  /** the legal person */
  legalBehalf?: string
  behalfPhone?: string
  behalfCardType?: string
  behalfCardNo?: string
  /** "N" somebody else than the legal person acts for the body */
  authLegalFlg?: YesNo | ''
  authName?: string
  authCardNo?: string
  contactName?: string
  contactCardType?: string
  contactCardId?: string
  contactPhone?: string
  contactEmail?: string
  bankName?: string
  openAccBank?: string
  openBankCode?: string
  accountNo?: string
  /** "00" of the company, "10" of its legal person */
  accountType?: string
  incomeSts?: AccountState
  /** "N" lets its signed letters be read */
  isCompFlg?: YesNo
}

export interface TradePerson extends AccountHolder {
  id: string
  name: string
  idCard?: string
  accountPhone?: string
  accountBnkNm?: string
  accountSubLbnkNm?: string
  accountSubLbnkNo?: string
  bankCardNo?: string
  elecSts?: AccountState
}

/** `isSignFLg`: "Y" when the change needs a new letter, which is signed at `contractSignUrl` */
export type HolderChange = { isSignFLg?: YesNo; contractSignUrl?: string } | null

export const addCompTradingBody = endpoint<TradingBody, { contractSignUrl: string }>(
  'POST /customer/compTradingBody/mercApp/add',
)
export const updateCompTradingBody = endpoint<TradingBody, HolderChange>(
  'POST /customer/compTradingBody/mercApp/update',
)
/** Changes where the money of an open account goes. */
export const updateOpenAcct = endpoint<TradingBody, HolderChange>(
  'POST /customer/compTradingBody/mercApp/updateOpenAcct',
)
export const qryBodyDetail = endpoint<string, TradingBody>('GET /customer/compTradingBody/detail/')
export const tradeBodyStatusUpt = endpoint<{ tradeBodyId: string; status: string }>(
  'POST /customer/compTradingBody/statusUpt',
)
export const accountPlat = endpoint<{ tradeBodyId: string }>('POST /customer/compTradingBody/accountPlat')

export const tradePersonAdd = endpoint<TradePerson, { contractSignUrl: string }>('POST /mercApp/tradePerson/add')
export const tradePersonUpdate = endpoint<TradePerson>('PUT /mercApp/tradePerson/update')
export const editOpenAcct = endpoint<TradePerson, HolderChange>('POST /mercApp/tradePerson/editOpenAcct')
export const qryTradePersonDetail = endpoint<string, TradePerson>('GET /mercApp/tradePerson/')
export const tradePersonStatusUpt = endpoint<{ id: string; status: string }>('POST /mercApp/tradePerson/statusUpt')
export const accountPrivate = endpoint<{ id: string }>('POST /mercApp/tradePerson/accountPrivate')
