/*
 * Tells for each kind of task how its record is read, which parts show it, which pages it links to
 * and how it is refused. kindOf lays the entry of a kind over anyKind, so an entry names only what
 * differs. A code without an entry gets the plain task with its facts and its order.
 */
import type { Component } from 'vue'
import { carRecheckAudit, ordMaintainAudit, type Submitted, type TaskWithPanel } from '@/api/workflow'
import CarMaintainReview from '@/components/approvals/carMaintainReview/carMaintainReview.vue'
import CarRecheckReview from '@/components/approvals/carRecheckReview/carRecheckReview.vue'
import { approvals } from '@/dict/approval'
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

/**
 * Entries may leave out fields, but a kind in TaskWithPanel has to name shows, or the types don't
 * check.
 */
interface TaskKind {
  /**
   * Gets both ids because the ways of reading differ: readTask needs only flowTaskId, the kinds
   * that use detail send both.
   */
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

/**
 * Passes on just the two ids, so whatever else the given object carries isn't sent with the
 * request.
 */
const detail =
  (endpoint: (key: TaskKey) => Promise<Submitted>) =>
  ({ ordTaskId, flowTaskId }: TaskKey) =>
    endpoint({ ordTaskId, flowTaskId })

/**
 * Shared by the two kinds whose agreement is read on the same page.
 */
const agreement = contractOn('/pages/orderDetail/supplementAgreement/auditDetail')

/** What is different about a kind of task. */
const kinds: Record<string, Partial<TaskKind>> & Record<TaskWithPanel, Partial<TaskKind> & Pick<TaskKind, 'shows'>> = {
  [approvals.buyTitle]: { opens: [buyInTransfer, orderOfTask] },
  [approvals.saleTitle]: { opens: [saleTransfer, orderOfTask] },
  [approvals.fees]: { opens: [feeApplication] },
  [approvals.priceMarks]: { read: readPriceMarks, shows: [PriceSign, TaskFacts] },
  [approvals.recheck]: { read: detail(carRecheckAudit), shows: [CarRecheckReview], opens: [] },
  [approvals.partnerPayment]: { opens: [feeApplication] },
  [approvals.partnerContract]: { opens: [contractOn('/pages/orderDetail/partSignInfo/detail'), orderOfTask] },
  [approvals.purchaseRemark]: { read: readRemarks('PURC_REMARK_PARM'), shows: [RemarkChange, TaskFacts] },
  [approvals.saleRemark]: { read: readRemarks('SELL_REMARK_PARM'), shows: [RemarkChange, TaskFacts] },
  [approvals.preSaleCancellation]: { opens: [preSaleOfTask, orderOfTask] },
  [approvals.preSaleContract]: {
    opens: [contractOn('/pages/preSellAdd/replContract/detail'), preSaleOfTask, orderOfTask],
  },
  [approvals.floorPrice]: { refusal: 'BACK' },
  [approvals.purchaseDeposit]: { opens: [agreement, orderOfTask] },
  [approvals.agreement]: { opens: [agreement, orderOfTask] },
  [approvals.groupPurchaseAgreement]: { opens: [agreementsOfPurchase, orderOfTask] },
  [approvals.workOrder]: { read: detail(ordMaintainAudit), shows: [CarMaintainReview], opens: [] },
}

/**
 * A field that an entry names replaces the common one and isn't merged with it. That is why the
 * price marks list TaskFacts again, and why opens: [] leaves a recheck without the link to its
 * order.
 */
export const kindOf = (ordTaskType: string): TaskKind => ({ ...anyKind, ...kinds[ordTaskType] })
