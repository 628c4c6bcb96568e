import type { Component } from 'vue'
import { carRecheckAudit, ordMaintainAudit, queryFlowProDefId, type AuditTask, type Submitted } from '@/api/workflow'
import CarMaintainReview from '@/components/approvals/carMaintainReview/carMaintainReview.vue'
import CarRecheckReview from '@/components/approvals/carRecheckReview/carRecheckReview.vue'
import { getAuditParams } from '@/utils/auditParams'
import TaskPanel from './task-panel.vue'

interface TaskKey {
  ordTaskId: string
  flowTaskId: string
}

/** How a kind of task is read and shown. */
interface TaskKind {
  read: (key: TaskKey) => Promise<Submitted>
  panel: Component
}

const detail =
  (endpoint: (key: TaskKey) => Promise<Submitted>) =>
  ({ ordTaskId, flowTaskId }: TaskKey) =>
    endpoint({ ordTaskId, flowTaskId })

const kinds: Record<string, TaskKind> = {
  180: { read: detail(carRecheckAudit), panel: CarRecheckReview },
  560: { read: detail(ordMaintainAudit), panel: CarMaintainReview },
}

/** What the approval centre knows of a task, for kinds without a record of their own. */
const anyKind: TaskKind = {
  async read({ flowTaskId }) {
    const task = (await getAuditParams({ flowTaskId })) as AuditTask
    const { carOrderNo = '', ordTaskType, ordTaskId } = task
    const flow = await queryFlowProDefId({ carOrderNo, ordTaskType, ordTaskId })
    return { ...task, procInsId: flow?.procInsId ?? '' }
  },
  panel: TaskPanel,
}

export const kindOf = (ordTaskType: string) => kinds[ordTaskType] ?? anyKind
