import { flows } from '../core/workflow'
import { type Application, statesOf } from './applications'

const ended: Record<string, string> = { F: 'AUDIOT_REFUSE', C: 'AUDIOT_CANCEL' }

/** How far an application has come: its approval, then its payment. */
export function feeStatusOf(application: Application) {
  const { carAssessResult, payStatus = 'TO_PAY' } = statesOf(application)
  if (carAssessResult === 'TO_AUDIT')
    return flows.get(application.procInsId)!.steps[0]?.result ? 'AUDIT_PROCESS' : 'TO_AUDIT'
  return ended[carAssessResult] ?? (payStatus === 'TO_PAY' ? 'PAYING' : payStatus)
}

const categories: Record<string, string> = { TO_AUDIT: 'P', AUDIT_PROCESS: 'P', PAYING: 'TO_PAY', PAY_SUCC: 'S' }

/** The same in short: "P" under approval, "TO_PAY" to be paid, "S" paid, "REFUSE" come to nothing. */
export const categoryOf = (application: Application) => categories[feeStatusOf(application)] ?? 'REFUSE'
