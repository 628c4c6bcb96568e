import type { Component } from 'vue'
import { carRecheckAudit, ordMaintainAudit, type Submitted, type TaskWithPanel } from '@/api/workflow'
import CarMaintainReview from '@/components/approvals/carMaintainReview/carMaintainReview.vue'
import CarRecheckReview from '@/components/approvals/carRecheckReview/carRecheckReview.vue'
import PriceSign from '@/pages/common/auditDetail/price-sign.vue'
import RemarkChange from '@/pages/fromH5/remark-change.vue'
import TaskFacts from './task-facts.vue'
import { readPriceMarks, readRemarks, readTask, type TaskKey, type TaskRecord } from './taskRecords'
import {
  agreementsOfPurchase,
  buyInTransfer,
  contractOn,
  feeApplication,
  orderOfTask,
  preSaleOfTask,
  saleTransfer,
  type LinkOf,
} from './taskTargets'

interface TaskKind {
  read: (key: TaskKey) => Promise<TaskRecord>
  /** what its page shows below the summary; each part gets the record as `formData` */
  shows: Component[]
  /** the pages that tell more, as far as the record names them */
  opens: LinkOf[]
  /** what can be done in place of approving it */
  refusal: 'F' | 'BACK'
}

/** Back ends have kinds of their own too. */
const anyKind: TaskKind = { read: readTask, shows: [TaskFacts], opens: [orderOfTask], refusal: 'F' }

const detail =
  (endpoint: (key: TaskKey) => Promise<Submitted>) =>
  ({ ordTaskId, flowTaskId }: TaskKey) =>
    endpoint({ ordTaskId, flowTaskId })

const agreement = contractOn('/pages/orderDetail/supplementAgreement/auditDetail')

/** What is different about a kind of task. */
const kinds: Record<string, Partial<TaskKind>> & Record<TaskWithPanel, Partial<TaskKind> & Pick<TaskKind, 'shows'>> = {
  50: { opens: [buyInTransfer, orderOfTask] },
  60: { opens: [saleTransfer, orderOfTask] },
  90: { opens: [feeApplication] },
  140: { read: readPriceMarks, shows: [PriceSign, TaskFacts] },
  180: { read: detail(carRecheckAudit), shows: [CarRecheckReview], opens: [] },
  330: { opens: [feeApplication] },
  340: { opens: [contractOn('/pages/orderDetail/partSignInfo/detail'), orderOfTask] },
  350: { read: readRemarks('PURC_REMARK_PARM'), shows: [RemarkChange, TaskFacts] },
  360: { read: readRemarks('SELL_REMARK_PARM'), shows: [RemarkChange, TaskFacts] },
  410: { opens: [preSaleOfTask, orderOfTask] },
  430: { opens: [contractOn('/pages/preSellAdd/replContract/detail'), preSaleOfTask, orderOfTask] },
  450: { refusal: 'BACK' },
  510: { opens: [agreement, orderOfTask] },
  530: { opens: [agreement, orderOfTask] },
  540: { opens: [agreementsOfPurchase, orderOfTask] },
  560: { read: detail(ordMaintainAudit), shows: [CarMaintainReview], opens: [] },
}

export const kindOf = (ordTaskType: string): TaskKind => ({ ...anyKind, ...kinds[ordTaskType] })
