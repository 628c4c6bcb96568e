import { endpoint } from './endpoint'
import type { PageOf, PageRequest } from './paging'

export interface AuditTask {
  ordTaskId: string
  flowTaskId: string
  ordTaskType: string
  taskSnapshotId?: string
  replContFlag?: string
}

/** `ordTaskStatus`: "P" waits for the user, "F" decided, "C" copied to the user */
export const queryflowTaskStatus = endpoint<{ flowTaskId: string }, { ordTaskStatus?: string }>(
  'POST /mercApp/workflow/flowTask/query',
)
export const ordAuditTaskList = endpoint<
  PageRequest & { ordTaskStatus: string; flowTaskId?: string },
  PageOf<AuditTask>
>('POST /mercApp/workflow/flowTask/ordAuditTaskList')
