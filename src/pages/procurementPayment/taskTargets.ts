import type { AuditTask, TaskStatus } from '@/api/workflow'
import type { Address } from '@/routes'
import { kindOfOrder, pageOfOrder } from '@/utils/orderPage'

/** What a task leads to. */
interface Target {
  route: Address
  query: Record<string, unknown>
}

// Back ends send these codes as numbers too.
const feeApplication = '90'

/** The page that a task opens from the list of a status. */
export function pageOfTask(task: AuditTask, status: TaskStatus): Target {
  const { ordTaskId, flowTaskId, carOrderNo, ordTaskType, taskSnapshotId, replContFlag } = task
  const isContract = replContFlag === 'Y'
  // Only the approval page can decide; otherwise a fee application has a page of its own.
  const isRead = status !== 'P' && ordTaskType == feeApplication && !isContract
  return {
    route: isRead ? '/pages/feeApplyMent/detail' : '/pages/procurementPayment/index',
    query: {
      ordTaskId,
      flowTaskId,
      carOrderNo,
      ordTaskType,
      type: status,
      // A copied task without a snapshot shows its approval record too.
      taskSnapshotId: String(taskSnapshotId ?? null),
      ...(isContract && { replContFlag }),
    },
  }
}

/** Daily expenses belong to no order. */
const hasOrder = ({ carOrderNo, feeTyp }: AuditTask) => Boolean(carOrderNo) && feeTyp !== 'DAILY_EXPENSES'

/** Whether the task's order is that of a car. */
export const hasCar = (task: AuditTask) => hasOrder(task) && kindOfOrder(task.carOrderNo!) === 'car'

/** The page of what the task is about. */
export function subjectOfTask(task: AuditTask): (Target & { label: string }) | undefined {
  const { ordTaskId, carOrderNo, ordTaskType } = task
  if (ordTaskType == feeApplication)
    return { label: '费用申请单', route: '/pages/feeApplyMent/detail', query: { ordTaskId } }
  return hasOrder(task) ? pageOfOrder(carOrderNo!) : undefined
}
