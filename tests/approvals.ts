/*
 * Brings a running approval to its end in one go, so that a test can start from the decided order.
 */
import { decide } from '@backend/core/decisions'
import { callerOf } from '@backend/core/sessions'
import { runningFlow, waitingStep } from '@backend/core/workflow'
import type { AuditFlag } from '@/api/workflow'
import type { approvals } from '@/dict/approval'
import type { CodeOf } from '@/dict/statuses'

type Approval = CodeOf<typeof approvals>

/** Decides all that is left of an order's approval, as the manager. */
export function decideAll(type: Approval, carOrderNo: string, auditFlag: Exclude<AuditFlag, 'C'>) {
  const flow = runningFlow(type, { carOrderNo })!
  // The waiting step is looked up anew after each decision, since deciding one may bring up the
  // next.
  for (let step = waitingStep(flow); step; step = waitingStep(flow))
    decide(step.flowTaskId, callerOf('U1'), { auditFlag, auditOpinion: '已核实' })
}
