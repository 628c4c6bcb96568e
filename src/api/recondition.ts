import type { Amount } from '@/utils/format'
import type { FileRecord, SentFileRecord } from '@/utils/files/fileGroups'
import { endpoint } from './endpoint'
import type { OrderKey } from './order'
import type { PageOf, PageRequest } from './paging'

interface WorkOrderKey {
  mtNo: string
}

/** Header of a work order. */
export interface WorkOrderForm extends OrderKey {
  mtPersonNm: string
  /** company that does the work */
  mtCompNm: string
  mtStartTime?: string
  exceptEndTime?: string
  remark?: string
  /** photos, of file type "183" */
  kvrsFileDtoList?: SentFileRecord[]
}

/** One line of a work order; its photos are of file type "184". */
export interface WorkOrderLine {
  itemId: string
  itemNm: string
  itemAmt: Amount
  itemRemark?: string
}

export interface ReconditioningOrder extends WorkOrderKey, Omit<WorkOrderForm, 'kvrsFileDtoList'> {
  vinNo: string
  carBrand: string
  carPicUrl?: string
  status: 'NOT_INIT' | 'TO_MT' | 'MT_PROCESSING' | 'MT_END' | 'MT_CANCEL'
  auditStatus?: string
  feeStsCategory?: string
  procInsId?: string
  actualEndTime?: string
  kvrsFileRespVoList?: FileRecord[]
  extMaintainDetailVos: (WorkOrderLine & { kvrsFileRespVoList?: FileRecord[] })[]
}

type SentLines = { extMaintainDetailVos: (WorkOrderLine & { kvrsFileDtoList?: SentFileRecord[] })[] }

interface WorkOrderFilter {
  searchValue?: string
  orderByColumn?: string
}

export const maintainForPage = endpoint<PageRequest & WorkOrderFilter, PageOf<ReconditioningOrder>>(
  'POST /mercApp/order/maintain/qryForPage',
)
/** Counts the cars of the work orders that the same filter lists. */
export const qryMaintainCarCount = endpoint<WorkOrderFilter, { carCount: number }>(
  'POST /mercApp/order/maintain/qryMaintainCarCount',
)
/** A work order as the page of its car order shows it. */
export interface WorkOrderCard
  extends
    WorkOrderKey,
    Pick<ReconditioningOrder, 'status' | 'auditStatus' | 'feeStsCategory' | 'exceptEndTime' | 'mtStartTime'> {
  /** its items as one text */
  mtNmStr: string
  totalAmount: Amount
  mtPersonNm: string
  mtCompNm: string
  actualEndTime?: string | null
  /** whole days that are left, were taken, or are too many; only one is there */
  mtLeftDays?: number | null
  mtUsedDays?: number | null
  mtOverDays?: number | null
}

export const maintainForListInOrd = endpoint<OrderKey, WorkOrderCard[]>('POST /mercApp/order/maintain/qryForListInOrd')
export const maintainDetail = endpoint<WorkOrderKey, ReconditioningOrder>('POST /mercApp/order/maintain/qryDetail')
/** Lists the approvals of the changes of a work order. */
export const maintainTrack = endpoint<
  WorkOrderKey,
  { applyer: string; applyTime: string; procInsId: string; ordTaskId: string }[]
>('POST /mercApp/order/maintain/qryTrack')
export const maintainAdd = endpoint<WorkOrderForm & SentLines>('POST /mercApp/order/maintain/add')
export const maintainModify = endpoint<WorkOrderKey & WorkOrderForm & SentLines>('POST /mercApp/order/maintain/modify')
/** Cancels a work order, which stays listed. */
export const maintainDelete = endpoint<WorkOrderKey>('POST /mercApp/order/maintain/delete')
/** Removes a work order for good. */
export const maintaiRemove = endpoint<WorkOrderKey>('POST /mercApp/order/maintain/remove')
/** Sets how far the reconditioning of an order's car has come. */
export const updateStatus = endpoint<OrderKey & { status: 'NOT_INIT' | 'MT_PROCESSING' | 'MT_END' }>(
  'POST /mercApp/order/maintain/updateStatus',
)
