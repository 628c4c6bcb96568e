/*
 * Makes sample fee applications by calling applyForFees, ending their approvals and calling
 * payFees in turn. A Fate says how far applyWith takes an application, while say decides a waiting
 * step with an opinion and a paper. The calls run inside hoursAgo, which gives them their age. The
 * deposit goes another way: its entry in deposits is replaced by one that names the new flow.
 */
import type { FeeApplication } from '@/api/feeApplication'
import type { AuditFlag } from '@/api/workflow'
import { paidBy, type PaymentState } from '@/dict/payment'
import { carsOnSale, orders } from '../cars/store'
import { decide } from '../core/decisions'
import { callerOf } from '../core/sessions'
import { hoursAgo, now } from '../core/time'
import { flows, waitingStep } from '../core/workflow'
import { type Application, paymentsOf } from '../fees/applications'
import { applyForFees, payFees } from '../fees/submission'
import { endApproval } from './agreements'
import { feesOfCars, feesOfDay } from './feeApplications'
import { paper, papersAs } from './photos'
import { deposits } from './prePurchases'

/** How the approval of an application has ended, if it has, and what became of its payment. */
export type Fate = [result?: AuditFlag, payment?: PaymentState]

/** Applies for fees, and lets the approval and the payment come to their end. */
export function applyWith(form: FeeApplication, [result, paySts]: Fate = [], userId = 'U2') {
  const application = applyForFees(form, callerOf(userId))
  if (result) endApproval(flows.get(application.procInsId)!, result)
  // An application that still waits or was refused stops here, since only an approved one goes on
  // to payment.
  if (result !== 'S') return application
  payFees(application)
  if (!paySts) return application
  const handled = { paySts, payMode: paidBy.hand, updateDate: now() }
  // States other than these two find nothing here. Object.assign skips the undefined, so such a
  // payment gets just the fields of handled.
  const known = {
    OS: { paymentTime: now(), handleRemark: '已转账', kvrsFileDtoList: [paper('1003')] },
    PR: { remarks: '收款账户有误' },
  }
  // The first payment is taken without a check, so payFees must have run before.
  Object.assign(paymentsOf(application)[0]!, handled, known[paySts as keyof typeof known])
  return application
}

/** The manager takes the next step of an approval, and shows why. */
function say({ procInsId }: Application, auditFlag: AuditFlag, auditOpinion: string) {
  decide(
    waitingStep(flows.get(procInsId)!)!.flowTaskId,
    callerOf('U1'),
    { auditFlag, auditOpinion },
    papersAs({ 158: '1041' }),
  )
}

/** What the buyer has applied for lately. */
export function applyForSampleFees() {
  const cars = carsOnSale('C1001').slice(-3)
  const rent = { ...feesOfDay(['181', 12_000, '十二月展厅场地']), settleType: 'MONTH_SETTLE' } as const
  hoursAgo(320, () => applyWith(rent, ['S', 'OS']))

  const towing = feesOfCars(...cars.map((car) => [car, ['152', 450]] as const))
  hoursAgo(90, () => say(applyWith({ ...towing, applyRemarks: '同一批从杭州拖回' }), 'S', '与拖车单一致，同意'))

  const inspection = feesOfCars([cars[0]!, ['151', 480, '第三方检测']])
  hoursAgo(50, () => {
    // Made without a fate, so that its approval still waits and say can refuse it. The second
    // application points back to it by lastBatchNo.
    const refused = applyWith(inspection)
    say(refused, 'F', '缺少检测报告，请补充后重新提交')
    applyWith({ ...inspection, lastBatchNo: refused.taskBatchNo, applyRemarks: '已补充检测报告' })
  })
  hoursAgo(40, () => applyWith(feesOfDay(['182', 268.5, '标签打印机耗材']), ['S', 'PR']))
}

/** One of the deposits waits for its approval. */
export function applyForDeposit() {
  const waiting = deposits.find(({ feeStatus }) => !feeStatus)!
  const { feeBatchNo, carOrderNo, payAmount, payApplyRemarks } = waiting
  // The deposit comes back below under the batch number of its new application. If the old entry
  // stayed, it would be listed twice.
  deposits.delete(feeBatchNo)
  const form = {
    ...feesOfCars([orders.get(carOrderNo)!, ['129', payAmount, payApplyRemarks]]),
    bizType: 'PREPURC_DEPOSIT' as const,
    carOrderNo,
  }
  hoursAgo(5, () => {
    const { taskBatchNo, procInsId } = applyForFees(form, callerOf('U1'))
    deposits.add({ ...waiting, feeBatchNo: taskBatchNo, procInsId })
  })
}
