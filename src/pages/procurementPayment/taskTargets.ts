import type { AuditTask, TaskStatus } from '@/api/workflow'
import { approvals } from '@/dict/approval'
import type { Address } from '@/routes'
import { kindOfOrder, pageOfOrder } from '@/utils/orderPage'

/** What a task leads to. */
interface Target {
  route: Address
  query: Record<string, unknown>
}

/** The page that a task opens from the list of a status. */
export function pageOfTask(task: AuditTask, status: TaskStatus): Target {
  const { ordTaskId, flowTaskId, carOrderNo, ordTaskType, taskSnapshotId, replContFlag } = task
  const isContract = replContFlag === 'Y'
  // Only the approval page can decide; otherwise a fee application has a page of its own.
  const isRead = status !== 'P' && String(ordTaskType) === approvals.fees && !isContract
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

type Task = Partial<AuditTask>

/** A page that tells more of what is decided. */
export interface Link extends Target {
  label: string
}

/** Nothing where the task doesn't name it. */
export type LinkOf = (task: Task) => Link | undefined

/** Daily expenses belong to no order. */
const hasOrder = ({ carOrderNo, feeTyp }: Task) => Boolean(carOrderNo) && feeTyp !== 'DAILY_EXPENSES'

/** Whether the task's order is that of a car. */
export const hasCar = (task: Task) => hasOrder(task) && kindOfOrder(task.carOrderNo!) === 'car'

export const orderOfTask: LinkOf = (task) => (hasOrder(task) ? pageOfOrder(task.carOrderNo!) : undefined)

export const feeApplication: LinkOf = ({ ordTaskId }) => ({
  label: '费用申请单',
  route: '/pages/feeApplyMent/detail',
  query: { ordTaskId },
})

/** A transfer that waits for its approval is locked. Whoever decides can't change it at any time. */
const locked = 'TO_AUDIT'

export const buyInTransfer: LinkOf = ({ carOrderNo, vinNo, carModel: carBrand }) => ({
  label: '买入过户信息',
  route: '/pages/carEnter/index',
  query: { carOrderNo, vinNo, carBrand, carEndorseSts: locked },
})

export const saleTransfer: LinkOf = ({ carOrderNo, vinNo, carModel: carBrand }) => ({
  label: '卖出过户信息',
  route: '/pages/carSale/index',
  query: { carOrderNo, vinNo, carBrand, carTransSts: locked },
})

export const preSaleOfTask: LinkOf = ({ carBookOrdNo }) =>
  carBookOrdNo ? { label: '预售单', route: '/pages/preSellAdd/preSellAdd', query: { carBookOrdNo } } : undefined

/** The contract that is to be signed, on the page that its kind has. */
export const contractOn =
  (route: Address): LinkOf =>
  ({ ordTaskId, carBookOrdNo }) => ({
    label: '合同',
    route,
    query: { ordTaskId, carBookOrdNo },
  })

/** The agreement's own page would need its number, which a task lacks. */
export const agreementsOfPurchase: LinkOf = ({ carOrderNo: carCtrlOrdNo }) => ({
  label: '补充协议',
  route: '/pages/carGroupBuying/replenishSign/replenishSignList',
  query: { carCtrlOrdNo },
})
