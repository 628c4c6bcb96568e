import type { FileRecord } from '@/utils/files/fileGroups'
import { endpoint } from './endpoint'
import type { OrderKey } from './order'

export interface Recheck {
  flowInsId: string
  kvrsFileRespVos?: FileRecord[]
}

/** Withdraws what was submitted for approval. */
export const revokeFlow = endpoint<{ instanceId: string; ordTaskId?: string }>('POST /mercApp/order/revokeFlow')
/** Cancels the approval that is running on an order. */
export const flowTaskRefuse = endpoint<{ instanceId: string }>('POST /mercApp/order/flowTask/refuse')
export const taskAuditUrge = endpoint<{ procInsId: string }>('POST /kvrs/ordFee/taskAudit/urge')
export const auditNodeDetail = endpoint<
  { activityId: string; flowInstanceId: string },
  { auditDetailVos: { kvrsFileDtoList?: FileRecord[] }[] }
>('POST /kvrs/ordFee/auditNodeList/detail')
export const recheckDetailQry = endpoint<{ ordTaskId: string }, Recheck>('POST /mercApp/ord/recheckDetailQry/byTaskId')
export const ordAuditTaskList = endpoint<object>('GET /kvrs/ordFee/ordAuditTaskList')
export const replaceSettleRemind = endpoint<OrderKey>('POST /kvrs/pur/ord/replaceSettleRemind')
