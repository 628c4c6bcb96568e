import type { QueryStatus } from '@/dict/queryOrder'
import type { Amount } from './amount'
import type { FileRecord } from './files'
import type { PaymentOption } from './carPay'
import { endpoint, listEndpoint, optionalEndpoint, pageEndpoint } from './endpoint'
import type { PageRequest } from './paging'

export interface QueryOrderKey {
  carQryOrdNo: string
}

/** Something that the company pays to learn about a car: its history or what it is worth. */
export interface CarQueryOrder extends QueryOrderKey {
  /** product; its labels are in `dict/queryOrder` */
  qryTyp: string
  ordSts: QueryStatus
  vinNo: string
  modelNm?: string
  createTime: string
  actualPayAmt: Amount
  payType: PaymentOption
  /** by which it is paid */
  outTradeNo?: string
  /** the driving licence, of file type "142", or all photos of a manual valuation */
  kvrsFileRespVoList?: FileRecord[]
  /** the finished report, a PDF */
  reportOssUrl?: string
}

/** The answer to every application for a query. */
export interface PlacedQuery extends QueryOrderKey {
  /** there when WeChat has to pay */
  outTradeNo?: string
  /** it is to be paid at the cashier desk */
  payUrlFlag?: boolean
}

/** A source of reports, with its price for one. */
export interface QueryChannelPrice {
  cnlCode: string
  actualTotalFee: Amount
  /** names its package, together with `cnlCode` */
  productCode: string
  reportSampleOssUrl: string
  cnlLogoUrl: string
}

/** A query that was made for a VIN before. */
export interface LinkedQuery {
  /** its product */
  cnlTyp: string
  cnlOrdNo: string
  /** its report is no older than seven days */
  rptFlg: boolean
}

/** `qryTyp`: "03" maintenance, "04" claims, "08" the AI valuation with a range of prices */
export const cnlPayAmtList = listEndpoint<{ qryTyp: string }, QueryChannelPrice>('POST /kvrs/cnl/cnlPayAmt/query')
export const queryOrd = pageEndpoint<
  PageRequest & { qryTyp?: string; ordSts?: QueryStatus | ''; searchValue?: string },
  CarQueryOrder
>('GET /kvrs/car/queryOrd/listQuery')
export const queryDetailQuery = endpoint<QueryOrderKey, CarQueryOrder>('POST /kvrs/car/queryOrd/detailQuery')
export const queryCancel = endpoint<QueryOrderKey>('POST /kvrs/car/queryOrd/cancel')
export const stsQuery = optionalEndpoint<{ vinNo: string }, { carQryOrdStsVos?: LinkedQuery[] }>(
  'POST /kvrs/car/queryOrd/stsQuery',
)
