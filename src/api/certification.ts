import type { FileRecord } from './files'
import { endpoint } from './endpoint'

/** The dealer firm as the platform's operator knows it. */
export interface DealerCertification {
  /** "C" a company, "I" a sole trader */
  compFirmTyp?: string
  compName?: string
  socialCreditCode?: string
  /** the licence: dates come as YYYYMMDD and are sent as YYYY-MM-DD; "长期" has no end */
  businessTermSt?: string
  businessTermEd?: string
  compProvince?: string
  compCity?: string
  /** both as one text */
  proCity?: string
  legalBehalf?: string
  /** as it stands on the licence */
  address?: string
  /** "P" under review, "F" rejected */
  status?: string
  /** why it was rejected */
  auditRemark?: string
  kvrsFileDtoList?: FileRecord[]
}

/** The firm's record, if it has one. */
export const detailQuery = endpoint<void, DealerCertification | null>('POST /customer/appComp/registAuth/detailQuery')
export const registAuth = endpoint<DealerCertification>('POST /customer/appComp/registAuth/commit')
