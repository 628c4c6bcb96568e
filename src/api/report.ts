import type { FileRecord } from './files'
import { endpoint, pageEndpoint } from './endpoint'
import type { OrderKey } from './order'
import type { PageRequest } from './paging'

/** A report on a car that the user brings along. */
export interface CarReport extends OrderKey {
  /** "03" maintenance, "04" insurance claims, "OFFL" inspection on paper */
  cnlTyp: string
  /** pictures, a PDF file or a link */
  repoertLogType: 'FILE' | 'PDF' | 'URL'
  reportUrl: string
  kvrsFileDtoList: FileRecord[]
  /** the report that this one replaces */
  reportLogNo?: string
}

export const saveManceLink = endpoint<CarReport>('POST /kvrs/mercApp/mntInsUrl/add')
export const queryManceLink = endpoint<object>('POST /kvrs/mercApp/mntInsUrl/query')
export const queryMancePic = endpoint<object>('POST /kvrs/mercApp/ordFile/query')
export const saveMancePic = endpoint<object>('POST /kvrs/mercApp/ordFile/upload')

export interface ReportKey {
  reportLogNo: string
}

/** A report that is kept with a car. */
export interface CarReportLog extends ReportKey {
  reportType: 'MNT' | 'INS' | 'OFF_DETECT'
  /** "CHNL" a paid query, "FILE" pictures or a PDF, "URL" a link, "ZIJIAN" the dealer's own inspection */
  logType: string
  /** product and number of the paid query */
  qryTyp?: string
  carQryOrdNo?: string
  vinNo: string
  createTime: string
  reportSuccTime?: string
  /** the report as a PDF, once there is one */
  reportFileUrl?: string
  reportUrl?: string
  kvrsFileDtoList?: FileRecord[]
  /** the dealer's own inspection, as JSON */
  detectReportContent?: string
}

/** One part or test with what the inspector found. */
export interface SelfInspectionItem {
  id: string
  name: string
  /** what it was judged as; empty until then */
  status: string
  /** whether the car stands or moves for it */
  subCheckType?: '静态' | '行驶'
  remark?: string
  /** its photos, as they are sent and as they are shown */
  images?: FileRecord[]
  imagesPreview?: FileRecord[]
}

export interface SelfInspectionCategory {
  id: string
  title: string
  subtitle?: string
  detectType: string
  checkType?: string
  /** its results count; without this it begins anew */
  checked: boolean
  /** what it says of the car as a whole */
  overallJudgment?: string
  items: SelfInspectionItem[]
}

/** As it is stored with the report, in JSON. */
export interface SelfInspectionContent {
  reportLogNo: string
  checkItems: SelfInspectionCategory[]
}

export const reportQueryList = pageEndpoint<PageRequest & { vinNo: string; reportType: string }, CarReportLog>(
  'POST /kvrs/chnlReportLog/report/queryList',
)
export const reportDetailQuery = endpoint<ReportKey, CarReportLog>('POST /kvrs/chnlReportLog/report/detailQuery')
export const removeReport = endpoint<ReportKey>('POST /kvrs/chnlReportLog/report/remove')
/** Has a car inspected. */
export const offlineDetection = endpoint<OrderKey>('POST /mercApp/lass/offlineDetection/launch')
export const createSelfDetectReport = endpoint<OrderKey, ReportKey>(
  'POST /mercApp/lass/offlineDetection/createSelfDetectReport',
)
export const updateSelfDetectReport = endpoint<ReportKey & { detectReportContent: string }>(
  'POST /mercApp/lass/offlineDetection/updateSelfDetectReport',
)
/** Starts making the PDF, whose address appears in the record later. */
export const generateSelfDetectReportPdf = endpoint<ReportKey>(
  'POST /mercApp/lass/offlineDetection/generateSelfDetectReportPdf',
)
