import type { Amount } from './amount'
import type { FileRecord } from './files'
import { endpoint, listEndpoint, pageEndpoint } from './endpoint'
import type { OrderKey } from './order'
import type { PageRequest } from './paging'

interface WorkOrderKey {
  mtNo: string
}

/** One line of a work order; its photos are of file type "184". */
export interface WorkOrderLine {
  itemId: string
  itemNm?: string
  itemAmt: Amount
  itemRemark?: string
  kvrsFileRespVoList?: FileRecord[]
  kvrsFileDtoList?: FileRecord[]
}

/** A work order as its form fills it. What isn't named here travels along unchanged. */
export interface WorkOrderForm extends OrderKey {
  mtPersonId: string
  mtPersonNm: string
  /** company that does the work */
  mtCompId: string
  status: 'NOT_INIT' | 'TO_MT' | 'MT_PROCESSING' | 'MT_END' | 'MT_CANCEL'
  mtStartTime?: string
  exceptEndTime?: string
  actualEndTime?: string | null
  remark?: string
  /** photos, of file type "183" */
  kvrsFileRespVoList?: FileRecord[]
  kvrsFileDtoList?: FileRecord[]
  extMaintainDetailVos: WorkOrderLine[]
}

export interface ReconditioningOrder extends WorkOrderKey, WorkOrderForm {
  vinNo: string
  carBrand: string
  carPicUrl?: string
  mtCompNm: string
  /** "P" under approval, "S" approved, "F" refused, "C" withdrawn */
  auditStatus?: string
  procInsId?: string
  /** the user has started that approval */
  isTaskInitiator?: boolean
  /** the application for its fees: "P" under approval, "TO_PAY", "S" paid, "REFUSE" */
  feeStsCategory?: string
  feeOrdTaskId?: string
  feeApplyTime?: string
  paySuccTime?: string
  /** "Y" once the car has been settled */
  checkoutStatus?: string
  /** "0" once it has been removed */
  validFlg?: string
}

/** What a list of work orders is narrowed by. An empty value sets no condition. */
export interface ReconditioningFilter {
  vinNo?: string
  carNo?: string
  status?: string
  auditStatus?: string
  feeStsCategory?: string
  mtPersonId?: string
  mtCompId?: string
  totalAmountMin?: string
  totalAmountMax?: string
  /** first and last day on which it was made, is to be done, was done */
  mtStartTime?: string
  mtEndTime?: string
  exceptStartDt?: string
  exceptEndDt?: string
  actualStartDt?: string
  actualEndDt?: string
  /** "Y": only those that were removed; "N": none of them */
  mtDeleteSts?: string
}

interface WorkOrderQuery extends ReconditioningFilter {
  searchValue?: string
  /** "CREATE_TIME", "MT_START_TIME", "EXCEPT_END_TIME", "ACTUAL_END_TIME" or "TOTAL_AMT" */
  orderByColumn?: string
}

/** A work order as lists show it. */
export interface WorkOrderCard
  extends
    WorkOrderKey,
    Pick<ReconditioningOrder, 'status' | 'auditStatus' | 'feeStsCategory' | 'validFlg'>,
    Pick<ReconditioningOrder, 'exceptEndTime' | 'mtStartTime' | 'vinNo' | 'carBrand' | 'carPicUrl'> {
  carId: string
  /** its items as one text */
  mtNmStr: string
  totalAmount: Amount
  mtPersonNm: string
  mtCompNm: string
  actualEndTime?: string | null
  /** whole days that are left, were taken, or are too many; only one is there */
  mtLeftDays?: number
  mtUsedDays?: number
  mtOverDays?: number
}

export const maintainForPage = pageEndpoint<PageRequest & WorkOrderQuery, WorkOrderCard>(
  'POST /mercApp/order/maintain/qryForPage',
)
/** Counts the cars of the work orders that the same query lists. */
export const qryMaintainCarCount = endpoint<PageRequest & WorkOrderQuery, { carCount?: number }>(
  'POST /mercApp/order/maintain/qryMaintainCarCount',
)
/** Lists those of a car order, without the removed ones. */
export const maintainForListInOrd = listEndpoint<OrderKey, WorkOrderCard>(
  'POST /mercApp/order/maintain/qryForListInOrd',
)
export const maintainDetail = endpoint<WorkOrderKey, ReconditioningOrder>('POST /mercApp/order/maintain/qryDetail')
/** Lists the approvals of the changes of a work order. */
export const maintainTrack = listEndpoint<
  WorkOrderKey,
  { applyer: string; applyTime: string; procInsId: string; ordTaskId: string }
>('POST /mercApp/order/maintain/qryTrack')
export const maintainAdd = endpoint<WorkOrderForm>('POST /mercApp/order/maintain/add')
export const maintainModify = endpoint<WorkOrderKey & WorkOrderForm>('POST /mercApp/order/maintain/modify')
/** Cancels a work order, which stays listed. */
export const maintainDelete = endpoint<WorkOrderKey>('POST /mercApp/order/maintain/delete')
/** Removes a work order for good. */
export const maintaiRemove = endpoint<WorkOrderKey>('POST /mercApp/order/maintain/remove')
/** Lists what can be done to a car. */
export const mtItemList = listEndpoint<void, { id: string; itemNm: string }>('POST /mercApp/order/mtItemList/query')
/** Sets how far the reconditioning of an order's car has come. */
export const updateStatus = endpoint<OrderKey & { status: 'NOT_INIT' | 'MT_PROCESSING' | 'MT_END' }>(
  'POST /mercApp/order/maintain/updateStatus',
)
