import type { GroupPurchaseForm } from '@/api/groupPurchase'
import type { SentFileRecord } from '@/utils/files/fileGroups'
import { carryOut } from '../cars/cancel'
import { nextOf } from '../cars/moves'
import { refuse } from '../core/answer'
import { readGroups } from '../core/files'
import { newNumber } from '../core/records'
import type { Caller } from '../core/sessions'
import { newSigner } from '../core/signing'
import { now } from '../core/time'
import { dropFlows, startFlow } from '../core/workflow'
import { payees } from '../fees/payees'
import { companies } from '../sample/people'
import { giveOrders, signOrders } from './carOrders'
import { isPaidFor } from './money'
import { type GroupPurchase, groupPurchases, ordersOf } from './store'
import { withReadFiles } from './storedForm'

/** What the card of an approval shows. */
export function cardOf({ carCtrlOrdNo, form }: GroupPurchase) {
  const cars = form.carInfoList ?? []
  const carNum = carCountOf(form)
  const [first] = cars
  return {
    carOrderNo: carCtrlOrdNo,
    carModel: carNum > 1 ? `${first!.carBrand}等${carNum}台` : first?.carBrand,
    carPicUrl: ordersOf({ carCtrlOrdNo })[0]?.carPic,
    carNum,
  }
}

export const carCountOf = ({ carInfoList }: GroupPurchaseForm) =>
  (carInfoList ?? []).reduce((count, car) => count + (car.carInputMethod === 'BT' ? Number(car.carNum) : 1), 0)

function check({ traderId, carInfoList, sellerInfo, signMod, templateCode }: GroupPurchaseForm) {
  if (!traderId) refuse('请选择交易方')
  if (!carInfoList?.length) refuse('请完善车辆信息')
  if (signMod === '02' && !sellerInfo?.sellerName) refuse('请完善售车人信息')
  if (signMod === '02' && !templateCode) refuse('请选择电子合同')
}

/** Its payees were kept under the form's own key. */
function movePayees({ bizNo }: GroupPurchaseForm, carCtrlOrdNo: string) {
  for (const payee of payees.filter(({ type, bizNo: key }) => type === 'CTRL_PURC' && key === bizNo))
    payee.bizNo = carCtrlOrdNo
}

/** Puts what was sent into the purchase and has it approved. */
export function submit(purchase: GroupPurchase, sent: GroupPurchaseForm, caller: Caller) {
  check(sent)
  const { carCtrlOrdNo } = purchase
  movePayees(sent, carCtrlOrdNo)
  purchase.form = { ...withReadFiles(sent), bizNo: carCtrlOrdNo }
  Object.assign(purchase, { carCtrlSts: 'PURC_AUDIT', isApproved: false, cancellation: undefined })
  groupPurchases.add(purchase)
  startFlow('220', caller, cardOf(purchase))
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

/** A contract that was signed holds if the change says so; else it is signed anew. */
export function approve(purchase: GroupPurchase, caller: Caller) {
  const { form } = purchase
  const holds = purchase.isSigned && form.reSignContractFlg === 'N'
  Object.assign(purchase, { carCtrlSts: 'PURC_SIGN', isApproved: true, isSigned: holds })
  if (!holds) purchase.signers = signersOf(purchase)
  giveOrders(purchase, caller)
  if (holds) goOnPaying(purchase)
}

export function signed(purchase: GroupPurchase) {
  purchase.isSigned = true
  signOrders(purchase)
  goOnPaying(purchase)
}

/** It is complete as soon as nothing is left to be paid. */
export function goOnPaying(purchase: GroupPurchase) {
  const isDone = isPaidFor(purchase)
  purchase.carCtrlSts = isDone ? 'PURC_COMPLETE' : 'PURC_PAY'
  if (isDone) purchase.finTime ??= now()
}

/** Signs with the photos of the paper. */
export function signOnPaper(purchase: GroupPurchase, sent: SentFileRecord[]) {
  if (purchase.carCtrlSts !== 'PURC_SIGN') refuse('集采单当前状态不支持该操作')
  const paper = readGroups(sent, '400')
  if (!paper.length) refuse('请上传合同照片')
  const { form } = purchase
  const others = form.kvrsFileRespVos?.filter(({ fileType }) => fileType !== '400') ?? []
  form.kvrsFileRespVos = [...others, ...paper]
  signed(purchase)
}

const cancellable = ['PURC_AUDIT', 'PURC_BACK', 'PURC_SIGN', 'PURC_PAY']

export function applyForCancellation(purchase: GroupPurchase, reason: string, sent: SentFileRecord[], caller: Caller) {
  if (!cancellable.includes(purchase.carCtrlSts)) refuse('集采单当前状态不支持该操作')
  if (!reason) refuse('请输入取消原因')
  const { procInsId } = startFlow('230', caller, { ...cardOf(purchase), taskSummarize: reason })
  purchase.cancellation = { stateBefore: purchase.carCtrlSts, procInsId, files: readGroups(sent, '441') }
  purchase.carCtrlSts = 'PURC_C_AUDIT'
}

/** The orders of its cars end with it, and whatever else was to be approved. */
export function cancel(purchase: GroupPurchase) {
  const cars = ordersOf(purchase)
  for (const order of cars) nextOf(order, 'cancelPurchase')
  for (const order of cars) carryOut(order, 'purcCancelStatus', { cancelReason: '集采取消' })
  purchase.carCtrlSts = 'PURC_CANCEL'
  dropFlows(({ type, record }) => type !== '230' && record.carOrderNo === purchase.carCtrlOrdNo)
}
