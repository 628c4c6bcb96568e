import type { AuditTask, TaskStatus } from '@/api/workflow'
import type { Address } from '@/routes'

/** What a task leads to. */
interface Target {
  route: Address
  query: Record<string, unknown>
}

// Back ends send these codes as numbers too.
const feeApplication = '90'
const groupPurchase = '220'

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

/** Whether the task's order is that of a car. */
export const hasCar = ({ carOrderNo, ordTaskType, feeTyp }: AuditTask) =>
  Boolean(carOrderNo) && ordTaskType != groupPurchase && feeTyp !== 'DAILY_EXPENSES'

/** The page of what the task is about. */
export function subjectOfTask(task: AuditTask): (Target & { label: string }) | undefined {
  const { ordTaskId, carOrderNo, ordTaskType } = task
  if (ordTaskType == feeApplication)
    return { label: '费用申请单', route: '/pages/feeApplyMent/detail', query: { ordTaskId } }
  if (ordTaskType == groupPurchase)
    return { label: '集采单', route: '/pages/carGroupBuying/index', query: { carCtrlOrdNo: carOrderNo } }
  return hasCar(task) ? { label: '车辆订单', route: '/pages/orderDetail/index', query: { carOrderNo } } : undefined
}
