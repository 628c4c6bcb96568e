import type { FeeApplication, FeeEntry } from '@/api/feeApplication'
import type { FeePayeeRecord } from '@/api/feePayee'
import { approvals } from '@/dict/approval'
import { feesFor } from '@/dict/feeKinds'
import { isBeingPaid, isPaid, isUnhandled } from '@/dict/payment'
import { cardOf } from '../cars/shown'
import { orderOf, orders } from '../cars/store'
import { sumOf } from '../core/amounts'
import { refuse } from '../core/answer'
import { allOwn, findOwn, newNumber, without } from '../core/records'
import type { Caller } from '../core/sessions'
import { paying } from '../core/summary'
import { type Flow, flows, flowType, startFlow } from '../core/workflow'
import { sampleApplication } from '../sample/feeApplications'
import { users } from '../sample/people'
import {
  amountOf,
  type Application,
  applications,
  feesOf,
  invoicesOf,
  kept,
  paymentsOf,
  statesOf,
} from './applications'
import { invoiceOf, invoices } from './invoices'
import { isOfPartner } from './partnerFees'
import { feePayeeOf, payeeForSamples } from './payees'
import { orderPayments } from '../payments/paymentOrders'

/** Whether it waits for a decision or for money, or has been paid. */
function isStanding(application: Application) {
  const { carAssessResult, payStatus = '' } = statesOf(application)
  return ['TO_AUDIT', 'S'].includes(carAssessResult) && !/REFUSE|FAIL/.test(payStatus)
}

/** Those that count: the others have been refused, withdrawn or replaced. */
export const standing = (caller: Caller) =>
  allOwn(applications, caller).filter((one) => one.validFlg === '1' && isStanding(one))

const setInvoices = (application: FeeApplication, invoiceStatus: 'INIT' | 'PROCESSING' | 'USED') =>
  invoicesOf(application).forEach(({ applyNo }) => Object.assign(invoices.get(applyNo) ?? {}, { invoiceStatus }))

/** What is left to pay once some of several payees have got their money. */
function unpaidPart(application: Application): Application {
  const paid = paymentsOf(application).filter(isPaid)
  const isUnpaid = ({ paySubOrdNo }: FeeEntry) => !paid.some(({ ordNo }) => ordNo === paySubOrdNo)
  return { ...application, feeApplyInfoList: application.feeApplyInfoList.filter(isUnpaid) }
}

/** An application that came to nothing. The invoices of one that was approved but not paid serve again. */
function failed(taskBatchNo: string, caller: Caller) {
  const before = findOwn(applications, taskBatchNo, caller) ?? refuse('费用申请不存在')
  if (before.validFlg === '0') refuse('该申请已重新提交或删除')
  if (isStanding(before)) refuse('该申请正在处理，不能重新提交')
  if (paymentsOf(before).some(isBeingPaid)) refuse('有付款正在处理，请稍后再试')
  if (statesOf(before).payStatus) setInvoices(unpaidPart(before), 'INIT')
  return before
}

/** A car whose accounts are closed takes no more fees. Its partners still pay and get what is theirs. */
export function checkAccounts(form: FeeApplication, caller: Caller) {
  const cars = [...feesOf(form), ...(form.feeItemGroupCarReqVoList ?? [])]
  const isClosed = cars.some(({ carOrderNo }) => carOrderNo && orderOf(carOrderNo, caller).sale?.checkoutStatus === 'Y')
  if (isClosed && !isOfPartner(form)) refuse('已结账车辆不能发起车辆费用')
}

function check(application: FeeApplication, caller: Caller) {
  const fees = feesOf(application)
  if (!fees.length) refuse('请添加费用项')
  if (fees.some(({ item }) => !(Number(item.feeAmount) > 0))) refuse('费用项金额必须大于0')
  if (application.feeApplyInfoList.some(({ expFeeItemVos }) => !expFeeItemVos.length)) refuse('请添加费用项')
  for (const { carOrderNo } of fees) if (carOrderNo) orderOf(carOrderNo, caller)
  for (const { applyNo } of invoicesOf(application))
    if (invoiceOf(applyNo, caller).invoiceStatus !== 'INIT') refuse('发票已报销或正在报销中')
}

/** What whoever approves an application is told. */
function submission(application: FeeApplication) {
  const fees = feesOf(application)
  const [first] = fees
  const cars = new Set(fees.flatMap(({ carOrderNo }) => carOrderNo || []))
  const payees = [application, ...application.feeApplyInfoList].flatMap(({ collInfo }) => collInfo?.recName ?? [])
  const car = orders.get(first?.entry.carOrderNo ?? '')
  return {
    ...(car && cardOf(car)),
    feeName: first?.item.feeName,
    feeTyp: application.feeTyp,
    carNum: cars.size || undefined,
    feeItemNum: fees.length,
    taskSummarize: paying([...new Set(payees)].join('、'), amountOf(application)),
  }
}

/** Who is paid: one payee for all, or one for each company that has worked on the car. They stay as they are now. */
function withPayees(application: FeeApplication, caller: Caller): FeeApplication {
  const payeeOf = (id?: string | null) => (id ? without(feePayeeOf(id, caller), 'compId') : refuse('请选择收款人'))
  const { recInfoId, feeApplyInfoList: entries } = application
  if (recInfoId || !entries.some((entry) => entry.recInfoId)) return { ...application, collInfo: payeeOf(recInfoId) }
  return { ...application, feeApplyInfoList: entries.map((one) => ({ ...one, collInfo: payeeOf(one.recInfoId) })) }
}

/** Nobody pays any more what still waited to be paid. */
function replace(before: Application) {
  before.validFlg = '0'
  for (const payment of paymentsOf(before)) if (isUnhandled(payment)) payment.paySts = 'N'
}

/** Has an application approved that names its payees, in place of an earlier one if there was one. */
export function submit(application: FeeApplication, type: '90' | '330', caller: Caller, before?: Application) {
  const { procInsId } = startFlow(type, caller, submission(application))
  setInvoices(application, 'PROCESSING')
  if (before) replace(before)
  return applications.add({
    ...application,
    taskBatchNo: newNumber('FYSQ'),
    compId: caller.company.id,
    procInsId,
    validFlg: '1',
  })
}

/** Applies for the payment of fees, or of what a partner is paid directly. */
export function applyForFees(form: FeeApplication, caller: Caller, type: '90' | '330' = '90'): Application {
  const before = form.lastBatchNo ? failed(form.lastBatchNo, caller) : undefined
  const application = kept(form)
  check(application, caller)
  return submit(withPayees(application, caller), type, caller, before)
}

export function deleteApplication(taskBatchNo: string, caller: Caller) {
  const known = findOwn(applications, taskBatchNo, caller)
  if (known && paymentsOf(known).some(isPaid)) refuse('部分费用已付款，不能删除')
  // What was ordered to be paid still tells what it was for.
  replace(failed(taskBatchNo, caller))
}

/** Has the finance department pay what was approved. */
export function payFees(application: Application) {
  const { compId, feeTyp = 'CAR_EXPENSES', taskBatchNo, traderId, traderName, settleType, collInfo } = application
  const entries = application.feeApplyInfoList
  const payment = (payee: Partial<FeePayeeRecord>, paid: typeof entries) => ({
    recId: payee.id ?? '',
    receNm: payee.recName ?? '',
    createBy: users.get(flows.get(application.procInsId)!.starterId)!.name,
    payApplyRemarks: application.applyRemarks,
    payAmount: sumOf(paid.flatMap(({ expFeeItemVos }) => expFeeItemVos).map(({ feeAmount }) => feeAmount)),
  })
  const order = orderPayments(
    {
      compId,
      jrnType: collInfo && !application.mtNo ? '04' : '05',
      bizScene: application.sceneTyp === feesFor.groupPurchase ? '02' : '01',
      feeType: feeTyp,
      feeBatchNo: taskBatchNo,
      carOrderNo: entries[0]?.carOrderNo,
      feeAttribute: traderId,
      feeAttributeName: traderName,
      settleType,
    },
    collInfo ? [payment(collInfo, entries)] : entries.map((entry) => payment(entry.collInfo!, [entry])),
  )
  if (!collInfo) order.children.forEach(({ ordNo }, place) => (entries[place]!.paySubOrdNo = ordNo))
}

export const applicationOf = ({ procInsId }: Flow) =>
  applications.find((application) => application.procInsId === procInsId)

/** Fees, and what is paid to partners directly. */
for (const code of ['90', '330'])
  flowType({
    code,
    effect(flow, result) {
      const application = applicationOf(flow)
      if (!application) return
      setInvoices(application, result === 'S' ? 'USED' : 'INIT')
      if (result === 'S') payFees(application)
    },
  })

const paidSample = (car: Parameters<typeof sampleApplication>[0]) => ({
  ...sampleApplication(car),
  collInfo: payeeForSamples(),
})

// One that waits is for cars, one that is over for the company's day.
flowType({
  code: approvals.fees,
  samples: { record: (car, state) => submission(paidSample(state === 'TO_AUDIT' ? car : {})) },
})

/** What the sample approvals are about. */
export function addApprovedFees() {
  for (const flow of flows.filter(({ type }) => type === approvals.fees)) {
    const { compId, procInsId } = flow
    const application = paidSample(flow.record)
    const taskBatchNo = newNumber('FYSQ')
    const added = applications.add({ ...application, taskBatchNo, compId, procInsId, validFlg: '1' })
    if (flow.state === 'S') payFees(added)
  }
}

/** An application by its number, by its approval, or that one's task. */
export function findApplication(
  { feeBatchNo, ordTaskId, flowInstanceId }: { feeBatchNo?: string; ordTaskId?: string; flowInstanceId?: string },
  caller: Caller,
) {
  const numbered = findOwn(applications, feeBatchNo, caller)
  if (numbered) return numbered
  const flow = allOwn(flows, caller).find((one) => one.procInsId === flowInstanceId || one.ordTaskId === ordTaskId)
  return (flow && applicationOf(flow)) ?? refuse('费用申请不存在')
}
