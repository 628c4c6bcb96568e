import { withoutBlanks } from '@/utils/typedText'
import type { FileRecord } from './files'
import { endpoint } from './endpoint'

/** A picture is named by the stored path that its upload answered. */
interface Picture {
  filePath: string
}

/** Dates are read as YYYYMMDD. */
export interface IdentityCard {
  name: string
  idCardNo: string
  address: string
  issueDate: string
  /** "长期" or a date */
  expirationDate: string
}

export interface BusinessLicense {
  unitName: string
  socialCreditCode: string
  address: string
  /** the legal representative */
  legalNm: string
  validityStartDate: string
  /** "长期" or the last day */
  validity: string
}

export interface VehicleLicense {
  vinNo: string
  carNo: string
  carBrand: string
  vehicleType: string
  engineNo: string
  /** use of the car, for example "非营运" */
  carProp: string
  owner: string
  address: string
  registerDate: string
}

/** Certificate of conformity of a new car. */
export interface VehicleCertificate {
  vinNo: string
  engineNo: string
  cnlCarBrand: string
  cnlCarModel: string
}

/** What a company tells of itself for invoices. Nothing is known of a field until a line of the text sets it. */
export interface CompanyInfo {
  companyName: string | null
  /** tax number or unified social credit code */
  taxNumber: string | null
  address: string | null
  phone: string | null
  email: string | null
  website: string | null
  businessScope: string | null
  bankName: string | null
  /** of the bank's branch */
  bankNumber: string | null
  bankAccount: string | null
  /** bank and its number as they stood in one line */
  bankInfo: string | null
  /** the text itself */
  raw: string
  /** the company has a name */
  parsed: boolean
}

interface InvoiceLine {
  detailName: string
  /** specification and model */
  detailType: string
  detailCount: string
  detailAmount: string
  detailRate: string
  detailtax: string
}

/** What an invoice says; B marks the buyer, S the seller. */
export interface InvoiceContent {
  invoiceBcompany: string
  invoiceBcode: string
  invoiceBaddress: string
  invoiceBaccount: string
  invoiceScompany: string
  invoiceScode: string
  invoiceSaddress: string
  invoiceSaccount: string
  /** check code */
  invoiceVcode: string
  invoiceId: string
  invoiceNumber: string
  invoiceDate: string
  /** total with tax */
  invoiceTotalamountlower: string
  invoiceTotaltax: string
  invoiceDetailInfoRspVos: InvoiceLine[]
}

/** The invoice of a fee, kept on the back end from its recognition on. */
export interface FeeInvoice {
  applyNo: string
  uploadUserName: string
  uploadTime: string
  kvrsFileRespVos: FileRecord[]
  ocrInvoiceInfoRspVo: InvoiceContent
  invoiceStatus: 'INIT' | 'PROCESSING' | 'USED'
  invoiceCheckStatus: 'CHECK_SUCC' | 'CHECK_FAIL' | 'NO_SUPPORT'
}

/** `picType`: "01" the side with the portrait, "02" the other; `cerType` names a travel permit */
export const identityCard = endpoint<Picture & { picType: string; cerType?: string }, Partial<IdentityCard>>(
  'POST /kvrs/ocr/identityCard',
)
export const businessLicense = endpoint<Picture, BusinessLicense>('POST /kvrs/ocr/businessLicense')
/** Cards show their number in groups, and so may the answer. Where it comes as a figure, a long one has lost digits. */
export const bankCard = endpoint<Picture, { bankCardNumber: string }>('POST /kvrs/ocr/bankCard').reads(
  ({ bankCardNumber: read }) => ({
    bankCardNumber: typeof read === 'string' || Number.isSafeInteger(read) ? withoutBlanks(String(read)) : '',
  }),
)
/** Looks up the bank of a card number. Refuses with "CHNL10018" what is no card. */
export const cardBin = endpoint<{ bankNo: string }, { issuingBankNm: string; cardTyp?: string }>(
  'POST /kvrs/merc/cardBin',
)

/** A VIN plate tells the VIN alone. */
export type ReadLicence = Pick<VehicleLicense, 'vinNo'> & Partial<VehicleLicense>

/** `type`: "VEH" a driving licence, "VIN" a VIN plate; `image`: the picture in Base64 */
export const vehicleLicense = endpoint<(Picture | { image: string }) & { type: 'VEH' | 'VIN' }, ReadLicence>(
  'POST /kvrs/ocr/vehicleLicense',
)
export const vehicleRegistration = endpoint<Picture, { registrationNo: string }>('POST /kvrs/ocr/vehicleRegistration')
export const vehicleCertificate = endpoint<Picture, VehicleCertificate>('POST /kvrs/ocr/vehicleCertificate')

/** Refuses with "FEE_ERR_10001" or "FEE_ERR_10002" an invoice that can't be used. */
export const invoiceFeeOcr = endpoint<Picture, FeeInvoice>('POST /mercApp/feeOcr/invoice')
export const qryInvoiceDetail = endpoint<{ applyNo: string }, FeeInvoice>('POST /mercApp/ordFeeApply/qryInvoice/detail')
/** Checks the invoice with the tax records; its new state is read afterwards. */
export const invoiceCheck = endpoint<{ applyNo: string }>('POST /mercApp/ordFeeApply/invoice/check')
