import type { FileRecord } from './files'
import { endpoint } from './endpoint'
import type { OrderKey } from './order'
import type { AuditDecision } from './workflow'

/** A second inspection of a bought car. */
export interface Recheck extends OrderKey {
  /** "RECHECK_SUC" passed, "RECHECK_FAILED" not passed */
  recheckSts: string
  recheckContent?: string
  tagIdList?: string[]
  recheckCompleteTime?: string
  /** attachments, of file type "300" */
  kvrsFileRespVos?: FileRecord[]
  ordTaskId: string
  /** its approval */
  flowInsId: string
}

/** Withdraws what was submitted for approval. */
export const revokeFlow = endpoint<{ instanceId: string; ordTaskId?: string }>('POST /mercApp/order/revokeFlow')
/** Cancels the approval that is running on an order. */
export const flowTaskRefuse = endpoint<{ instanceId: string }>('POST /mercApp/order/flowTask/refuse')
export const taskAuditUrge = endpoint<{ procInsId: string }>('POST /kvrs/ordFee/taskAudit/urge')
export const auditNodeDetail = endpoint<
  { activityId: string; flowInstanceId: string },
  { auditDetailVos: AuditDecision[] }
>('POST /kvrs/ordFee/auditNodeList/detail')
export const recheckDetailQry = endpoint<{ ordTaskId: string }, Recheck>('POST /mercApp/ord/recheckDetailQry/byTaskId')
export const ordAuditTaskList = endpoint<object>('GET /kvrs/ordFee/ordAuditTaskList')
export const replaceSettleRemind = endpoint<OrderKey>('POST /kvrs/pur/ord/replaceSettleRemind')
