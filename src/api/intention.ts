import type { OrderStatus } from '@/dict/orderStatus'
import type { Amount } from './amount'
import type { CrmCustomer } from './customer'
import { endpoint, pageEndpoint } from './endpoint'
import type { OrderKey } from './order'
import type { PageRequest } from './paging'

/** What a buyer looks for. */
export interface Wish {
  carSeriesId: string
  carSeriesName: string
  carColor?: string
  /** ten thousand kilometres */
  startMileage?: string
  endMileage?: string
  /** years */
  startVehicleAge?: string
  endVehicleAge?: string
  /** the last day on which it holds */
  expireDate?: string
  startPrice?: string
  endPrice?: string
  fuelTyp?: string
  remark?: string
  custNo?: string
  /** the pre-sale that takes money for it */
  carBookOrdNo?: string
}

export interface BuyingIntention {
  bizNo: string
  /** its labels are in `dict/intention` */
  bizSts: string
  /** the user's own, which he may edit and close */
  selfFlag: boolean
  createByName: string
  createTime: string
  custInfo?: Pick<CrmCustomer, 'custNo' | 'custNm' | 'custPhone'> | null
  /** the `Wish`, as JSON */
  bizJsonValue?: string
}

/** A car that fits an intention. */
export interface IntentionMatch extends OrderKey {
  id: string
  /** "01" matched, "02" ignored, "03" closed the intention */
  status: '01' | '02' | '03'
  /** why it is ignored */
  remark?: string
  ordSts: OrderStatus
  carPic?: string
  carBrand: string
  /** ten thousand yuan */
  networkPrice?: Amount
  modelYear?: string
  appeColor?: string
  mileage?: number | string
  purcerNickNm: string
  purcerPhone: string
  ordCreateTime?: string
}

export interface IntentionQuery extends PageRequest {
  searchValue: string
  /** "01" all, "02" the user's own, "03" those that match his cars */
  intentTyp: string
  /** none for every state */
  intentStatusList: string[]
}

interface IntentionKey {
  intenNo: string
}

export const intentAdd = endpoint<{ bizData: Wish }>('POST /intent/add')
export const intentEdit = endpoint<{ bizNo: string; bizData: Wish }>('PUT /intent/edit')
export const intentDetail = endpoint<string, BuyingIntention>('GET /intent/detail/')
export const intentList = pageEndpoint<IntentionQuery | (PageRequest & { custNo: string }), BuyingIntention>(
  'POST /intent/list',
)
export const matchList = pageEndpoint<PageRequest & IntentionKey & { status: string }, IntentionMatch>(
  'GET /intent/match/list',
)
export const matchIgnore = endpoint<{ id: string; remark: string }>('POST /intent/match/ignore')
/** Closes an intention, with the car that was bought or without one. */
export const matchConfirm = endpoint<IntentionKey & Partial<OrderKey>>('POST /intent/match/confirm')
