/*
 * Creates sample group purchases and leads each one to a certain point of its life. buyTogether
 * builds the form, adds a payee and submits the purchase; a Past function then replays what
 * followed. These functions build on one another, as isPaid calls isSigned and that calls
 * isApproved. Their order matters, because each looks for approvals or data that an earlier step
 * has left behind.
 */
import type { GroupPurchaseCar, GroupPurchaseForm } from '@/api/groupPurchase'
import { paidBy } from '@/dict/payment'
import { callerOf } from '../core/sessions'
import { hoursAgo } from '../core/time'
import { flows, newestFlow } from '../core/workflow'
import { payees } from '../fees/payees'
import { applyForCancellation, approve, cancel, newPurchase, signed, signersOf, submit } from '../groupPurchases/life'
import { leftOf, payableNumber } from '../groupPurchases/money'
import { applyForPayment } from '../groupPurchases/payments'
import { type GroupPurchase, ordersOf } from '../groupPurchases/store'
import { paymentOf } from '../payments/payables'
import { pay } from '../payments/payment'
import { endApproval } from './agreements'
import { car, formWith, person } from './groupPurchaseForms'
import { paper } from './photos'

const bySecondUser = { purchaser: 'U2', purcPerson: '王一帆' }

/** What has happened to a purchase since it was submitted. */
type Past = (purchase: GroupPurchase) => void

const buyerOf = ({ form }: GroupPurchase) => callerOf(form.purchaser)
/**
 * Takes for granted that such an approval has been started for this purchase: '230' can be ended
 * only after applyForCancellation.
 */
const endAudit = ({ carCtrlOrdNo }: GroupPurchase, type: '220' | '230', result: 'S' | 'BACK') =>
  endApproval(newestFlow(type, { carOrderNo: carCtrlOrdNo })!, result)

const isApproved: Past = (purchase) => {
  endAudit(purchase, '220', 'S')
  approve(purchase, buyerOf(purchase))
}
const isReturned: Past = (purchase) => {
  endAudit(purchase, '220', 'BACK')
  purchase.carCtrlSts = 'PURC_BACK'
}
/** Its orders have been forgotten. */
const lacksOrders: Past = (purchase) => {
  endAudit(purchase, '220', 'S')
  // approve is passed over here, and the status, the flag and the signers are set directly.
  Object.assign(purchase, { carCtrlSts: 'PURC_SIGN', isApproved: true, signers: signersOf(purchase) })
}
/** All have signed, but the purchase is still to be changed. */
const isSignedInVain: Past = (purchase) => {
  isApproved(purchase)
  for (const signer of purchase.signers) signer.signStatus = 'S'
  // Unlike isSigned, this doesn't call signed; just the signers and the flag are changed.
  purchase.isSigned = true
}
const isSigned: Past = (purchase) => {
  isApproved(purchase)
  for (const signer of purchase.signers) signer.signStatus = 'S'
  signed(purchase)
}
const isToBeCancelled: Past = (purchase) => {
  isApproved(purchase)
  applyForCancellation(purchase, '售车方改为自行拍卖', [], buyerOf(purchase))
  // Must follow applyForCancellation, since the paper is added to the cancellation found on the
  // purchase.
  purchase.cancellation!.files = [{ ...paper('113'), fileType: '441' }]
}
const isCancelled: Past = (purchase) => {
  isToBeCancelled(purchase)
  endAudit(purchase, '230', 'S')
  cancel(purchase)
}

/**
 * Gives each purchase a payee of its own: JC1005 has CYJC1005. buyTogether stores the payee under
 * this id and applyFor names it, so both have to use the same rule.
 */
const payeeOf = (carCtrlOrdNo: string) => `CY${carCtrlOrdNo}`

/** Applies for a part of what is still owed. */
function applyFor(purchase: GroupPurchase, share: number, scene: '02' | 'BPSP' = '02') {
  // The share is taken of what leftOf returns at this moment and rounded to a whole amount: with
  // 1,000,000 left, 0.3 asks for 300,000.
  const cars = ordersOf(purchase)
  return applyForPayment(
    {
      carCtrlOrdNo: purchase.carCtrlOrdNo,
      payMainOrdNo: payableNumber(purchase, scene),
      carPayMode: 'ALL_CAR',
      recId: payeeOf(purchase.carCtrlOrdNo),
      receNm: '',
      payAmt: Math.round(leftOf(purchase, cars, scene) * share),
      paymentType: 'CAR_PAY',
      payApplyRemarks: scene === '02' ? '集采车款' : '集采服务费',
    },
    buyerOf(purchase),
  )
}

/**
 * Takes a payment all the way: it is applied for, its approval is granted, the details of a
 * payment by hand are filled in, and pay settles it with the done of the payable that has the same
 * number.
 */
function payPart(purchase: GroupPurchase, share: number, scene: '02' | 'BPSP' = '02') {
  const payment = applyFor(purchase, share, scene)
  endApproval(flows.get(payment.procInsId!)!, 'S')
  Object.assign(payment, { paySts: 'OU', payMode: paidBy.hand, payNm: '安行名车（上海）有限公司', handlerNm: '陈立' })
  pay(payment, paymentOf(payment.ordNo, buyerOf(purchase))!.done)
}

/**
 * Leaves three applications behind: one paid, one whose approval ended with 'F', and one still
 * waiting.
 */
const isPaidInPart: Past = (purchase) => {
  isSigned(purchase)
  payPart(purchase, 0.3)
  endApproval(flows.get(applyFor(purchase, 0.2).procInsId!)!, 'F')
  applyFor(purchase, 0.1)
}
const isPaid: Past = (purchase) => {
  isSigned(purchase)
  payPart(purchase, 1)
}

/**
 * The fee is for one car. car(15) and the three of car(16, 3) together make a
 * batchPurcServicePrice of "3200.00".
 */
const withFee = (entry: GroupPurchaseCar) => ({ ...entry, purcServicePrice: '800' })

/** The oldest last. Those that are listed at first fill more than a page. */
const samples: [hours: number, cars: GroupPurchaseCar[], past?: Past, more?: Partial<GroupPurchaseForm>][] = [
  [3, [car(0), car(1), car(2, 4)]],
  [9, [car(3, 6)], undefined, bySecondUser],
  [26, [car(4), car(5)]],
  [40, [car(6, 2), car(7)], isReturned],
  [55, [car(8), car(9, 2)], isApproved],
  [80, [car(10), car(11)], isSignedInVain],
  [
    100,
    [car(12), car(13)],
    isApproved,
    { signMod: '01', templateCode: '', sellerInfo: { ...person, ownerFlg: 'Y', legalSignFlg: 'N', signMod: '01' } },
  ],
  [130, [car(14, 3)], lacksOrders],
  [400, [withFee(car(15)), withFee(car(16, 3))], isPaidInPart, { traderId: 'T101' }],
  [700, [car(17), car(18)], isToBeCancelled, bySecondUser],
  [900, [car(19), car(20)], isCancelled],
  [5000, [car(21), car(22), car(23, 4), car(24, 4)], isPaid],
  [5400, [car(25), car(26)], isPaid, bySecondUser],
]

/**
 * Plays the list from its end, so the oldest purchase is submitted first and gets the lowest
 * number.
 */
export const buyTogether = () =>
  samples.toReversed().forEach(([hours, cars, past, more = {}], place) => {
    // The 13 samples become JC1001, 5400 hours old, to JC1013, 3 hours old. agreeOnGroupPurchase
    // relies on JC1005 being the one paid in part, so adding or removing an older sample would
    // shift it to another purchase.
    const carCtrlOrdNo = `JC${1001 + place}`
    const form = formWith(cars, more)
    const recName = form.sellerInfo!.sellerName!
    // Copies CY1001, which must exist already, and replaces what ties it to this purchase. It is
    // added before the past is played, as the payments in there name its id.
    payees.add({ ...payees.get('CY1001')!, id: payeeOf(carCtrlOrdNo), recName, type: 'CTRL_PURC', bizNo: carCtrlOrdNo })
    hoursAgo(hours, () => {
      const buyer = callerOf(form.purchaser)
      // The fixed number comes after the spread and so replaces any that newPurchase has given.
      const purchase = { ...newPurchase(buyer), carCtrlOrdNo }
      submit(purchase, form, buyer)
      // A sample without a past stays as submit has left it.
      past?.(purchase)
    })
  })
