import type { GroupPurchaseForm } from '@/api/groupPurchase'
import type { FileRecord } from '@/api/files'
import { approvals } from '@/dict/approval'
import { money } from '@/utils/format'
import { carryOut, toRecover } from '../cars/cancel'
import { goOn, mayMove } from '../cars/moves'
import { paidToSeller } from '../cars/owed'
import { cardOfSeveral } from '../cars/shown'
import { sumOf } from '../core/amounts'
import { refuse } from '../core/answer'
import { coverOf, readGroups } from '../core/files'
import { allOwn, newNumber, without } from '../core/records'
import type { Caller } from '../core/sessions'
import { newSigner } from '../core/signing'
import { summary } from '../core/summary'
import { now } from '../core/time'
import { dropFlows, startFlow } from '../core/workflow'
import { payees } from '../fees/payees'
import { dropDraft } from '../sample/drafts'
import { companies } from '../sample/people'
import { checkVins, giveOrders, photosOf, signOrders } from './carOrders'
import { dropPayments, isPaidFor } from './money'
import { carsIn, type GroupPurchase, groupPurchases, ordersOf } from './store'
import { withReadFiles } from './storedForm'

/** What the card of an approval shows. */
export function cardOf({ carCtrlOrdNo, form }: GroupPurchase) {
  const [first] = form.carInfoList ?? []
  const carPic = ordersOf({ carCtrlOrdNo })[0]?.carPic ?? coverOf(first?.kvrsFileRespVos ?? [])
  return { carOrderNo: carCtrlOrdNo, ...cardOfSeveral({ ...first, carPic }, carCountOf(form)) }
}

/** What whoever approves the purchase is told. */
function submission(purchase: GroupPurchase) {
  const { carInfoList, sellerInfo } = purchase.form
  const price = sumOf(carInfoList!.map((car) => Number(car.purcPrice) * carsIn(car)))
  return {
    ...cardOf(purchase),
    taskSummarize: summary(`总价${money(price)}元`, sellerInfo?.sellerName && `卖方${sellerInfo.sellerName}`),
  }
}

export const carCountOf = ({ carInfoList }: GroupPurchaseForm) => sumOf((carInfoList ?? []).map(carsIn))

function check({ traderId, carInfoList, sellerInfo, signMod, templateCode }: GroupPurchaseForm) {
  if (!traderId) refuse('请选择交易方')
  if (!carInfoList?.length) refuse('请完善车辆信息')
  if (signMod === '02' && !sellerInfo?.sellerName) refuse('请完善售车人信息')
  if (signMod === '02' && !templateCode) refuse('请选择电子合同')
}

/** Its payees were kept under the form's own key. */
function movePayees({ bizNo }: GroupPurchaseForm, carCtrlOrdNo: string, caller: Caller) {
  for (const payee of allOwn(payees, caller))
    if (payee.type === 'CTRL_PURC' && payee.bizNo === bizNo) payee.bizNo = carCtrlOrdNo
}

/** Puts what was sent into the purchase and has it approved. */
export function submit(purchase: GroupPurchase, sent: GroupPurchaseForm, caller: Caller) {
  check(sent)
  checkVins(purchase, sent, caller)
  const { carCtrlOrdNo } = purchase
  movePayees(sent, carCtrlOrdNo, caller)
  // What was signed has ended with the cancellation.
  if (purchase.carCtrlSts === 'PURC_CANCEL') Object.assign(purchase, { signers: [], isSigned: false })
  purchase.form = { ...withReadFiles(without(sent, 'draftId')), bizNo: carCtrlOrdNo }
  Object.assign(purchase, { carCtrlSts: 'PURC_AUDIT', isApproved: false, cancellation: undefined })
  groupPurchases.add(purchase)
  startFlow(approvals.groupPurchase, caller, submission(purchase))
  dropDraft(sent, caller)
}

export const newPurchase = (caller: Caller): GroupPurchase => ({
  carCtrlOrdNo: newNumber('JC'),
  carCtrlSts: 'PURC_AUDIT',
  compId: caller.company.id,
  createTime: now(),
  form: {} as GroupPurchaseForm,
  isApproved: false,
  signers: [],
  isSigned: false,
})

/** The seller gets his link by text message; the company signs in the app. */
export const signersOf = ({ compId, form }: GroupPurchase) =>
  form.signMod === '01'
    ? []
    : [
        newSigner({
          signerType: 'SELLER_SIGN',
          signerTypeName: '售车人',
          authName: form.sellerInfo?.sellerName ?? '',
          smsFlag: true,
        }),
        newSigner({ signerType: 'COMP_SIGN', signerTypeName: '经销商', authName: companies.get(compId)!.name }),
      ]

const cameOnPaper = (form: GroupPurchaseForm) =>
  form.signMod === '01' && form.reSignContractFlg !== 'Y' && photosOf(form).length > 0

/** A contract that was signed holds if the change says so; else it is signed anew, unless it came with the form. */
export function approve(purchase: GroupPurchase, caller: Caller) {
  const { form } = purchase
  checkVins(purchase, form, caller)
  const holds = purchase.isSigned && form.reSignContractFlg === 'N'
  const isSigned = holds || cameOnPaper(form)
  Object.assign(purchase, { carCtrlSts: isSigned ? 'PURC_PAY' : 'PURC_SIGN', isApproved: true, isSigned })
  if (!holds) purchase.signers = signersOf(purchase)
  giveOrders(purchase, caller)
  goOnPaying(purchase)
}

export function signed(purchase: GroupPurchase) {
  Object.assign(purchase, { carCtrlSts: 'PURC_PAY', isSigned: true })
  signOrders(purchase)
  goOnPaying(purchase)
}

/** It is complete as soon as nothing is left to be paid. From then on each car goes its own way. */
export function goOnPaying(purchase: GroupPurchase) {
  if (purchase.carCtrlSts !== 'PURC_PAY' || !isPaidFor(purchase)) return
  purchase.carCtrlSts = 'PURC_COMPLETE'
  purchase.finTime = now()
  for (const order of ordersOf(purchase)) order.isInPurchase = false
}

/** Signs with the photos of the paper. */
export function signOnPaper(purchase: GroupPurchase, sent: FileRecord[]) {
  if (purchase.carCtrlSts !== 'PURC_SIGN') refuse('集采单当前状态不支持该操作')
  const paper = readGroups(sent, '400')
  if (!paper.length) refuse('请上传合同照片')
  const { form } = purchase
  const others = form.kvrsFileRespVos?.filter(({ fileType }) => fileType !== '400') ?? []
  form.kvrsFileRespVos = [...others, ...paper]
  signed(purchase)
}

const cancellable = ['PURC_AUDIT', 'PURC_BACK', 'PURC_SIGN', 'PURC_PAY']

export function applyForCancellation(purchase: GroupPurchase, reason: string, sent: FileRecord[], caller: Caller) {
  if (!cancellable.includes(purchase.carCtrlSts)) refuse('集采单当前状态不支持该操作')
  if (!reason) refuse('请输入取消原因')
  const cars = ordersOf(purchase)
  if (!cars.every((order) => mayMove(order, 'cancelPurchase'))) refuse('集采车辆已在出售，不能取消集采')
  // Until that is decided they can't be sold either.
  for (const order of cars) order.purcCancelStatus = 'P'
  const taskSummarize = summary(reason, toRecover(sumOf(cars.map(paidToSeller))))
  const { procInsId } = startFlow(approvals.groupPurchaseCancellation, caller, { ...cardOf(purchase), taskSummarize })
  purchase.cancellation = { stateBefore: purchase.carCtrlSts, procInsId, files: readGroups(sent, '441') }
  purchase.carCtrlSts = 'PURC_C_AUDIT'
}

/** The orders of its cars, which a cancellation doesn't hold any more. */
function released(purchase: GroupPurchase) {
  const cars = ordersOf(purchase)
  for (const order of cars) delete order.purcCancelStatus
  return cars
}

/** It goes on where it was. What has been paid meanwhile counts. */
export function keep(purchase: GroupPurchase) {
  purchase.carCtrlSts = purchase.cancellation!.stateBefore
  delete purchase.cancellation
  released(purchase).forEach(goOn)
  goOnPaying(purchase)
}

/** The orders of its cars end with it, and whatever else was to be approved or paid. */
export function cancel(purchase: GroupPurchase) {
  for (const order of released(purchase)) carryOut(order, 'purcCancelStatus', { cancelReason: '集采取消' })
  Object.assign(purchase, { carCtrlSts: 'PURC_CANCEL', isApproved: false })
  dropPayments(purchase)
  dropFlows(({ type, record }) => type !== '230' && record.carOrderNo === purchase.carCtrlOrdNo)
}
