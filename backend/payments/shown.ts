/*
 * Joins a payment with the payable it belongs to, giving the finance department one flat record.
 * The payable's numbers lead to the car, the fees and the payee's account, while the payment
 * itself supplies amount, state and handling. Nothing is changed here: every value is looked up
 * again on each call, so later changes to an order or a batch show at once.
 */
import type { PaymentRecord } from '@/api/paymentManagement'
import { paidBy, type PaymentState } from '@/dict/payment'
import { formOf } from '../cars/applications'
import { orders } from '../cars/store'
import { findOwn } from '../core/records'
import type { Caller } from '../core/sessions'
import { applications, feesOf } from '../fees/applications'
import { payees as feePayees } from '../fees/payees'
import { batches, isEnded } from './batches'
import { cardOf } from '../groupPurchases/life'
import { groupPurchases } from '../groupPurchases/store'
import { nameOfParty } from '../tradeParties/store'
import type { Payable } from './payables'
import { payees as carPayees } from './payees'
import type { Payment } from './payment'

/** The car that is paid for. */
export const carOf = ({ carOrderNo = '', payChannelNo = '' }: Payable) => {
  const purchase = groupPurchases.get(payChannelNo)
  // A group purchase is tried first and stands for several cars, so it gives a brand from its card
  // but no VIN, picture or purchase type.
  if (purchase) {
    const { ownerAccProperty, traderId, traderName, brokerId } = purchase.form
    const { carModel: carBrand } = cardOf(purchase)
    return { carBrand, ownerAccProperty, traderId, traderName, brokerName: nameOfParty(brokerId) }
  }
  const car = orders.get(carOrderNo)
  if (!car) return {}
  const { vinNo, carBrand, carPic: leftFrontPic, ownerAccProperty, traderId, traderName, purcTyp } = car
  const brokerName = nameOfParty(formOf(car).brokerId)
  return { vinNo, carBrand, leftFrontPic, ownerAccProperty, traderId, traderName, brokerName, purcTyp }
}

/** What the payments of an order are for, or one of them: where several companies are paid, each has its own fees. */
export function feesPaid({ feeBatchNo = '' }: Payable, payment?: Payment) {
  const application = applications.get(feeBatchNo)
  const fees = application ? feesOf(application) : []
  // Without a payment every fee counts. With one, a fee that names another payment is left out,
  // while a fee that names none counts for whichever payment is asked about.
  return fees.filter(({ entry: { paySubOrdNo } }) => !payment || !paySubOrdNo || paySubOrdNo === payment.ordNo)
}

/** The account of who is paid: for a car one of its payees, else one of the company's. */
export function accountOf({ recId = '' }: { recId?: string }, { feeBatchNo = '' }: Payable, caller: Caller) {
  // The search goes by id and not by order, so a payee who was dismissed from his order still
  // shows the account that was paid.
  const seller = findOwn(carPayees, recId, caller)
  if (seller) {
    const { sellerRecAcct, sellerRecBank, sellerRecBrBank, sellerRecBrBankNo, recAcctInfoType, sellerRecAcctType } =
      seller
    return {
      receBankAcctNo: sellerRecAcct,
      receBankAcctNm: sellerRecBank,
      receBankBranchNm: sellerRecBrBank,
      receBankBranchCode: sellerRecBrBankNo,
      recAcctInfoType,
      recAcctType: sellerRecAcctType,
    }
  }
  const application = applications.get(feeBatchNo)
  const payees = [application?.collInfo, ...(application?.feeApplyInfoList ?? []).map(({ collInfo }) => collInfo)]
  // Payees named in the application come before the general list, so the account given there wins.
  // If neither knows the id, the fields stay undefined.
  const payee = payees.find((one) => one?.id === recId) ?? feePayees.get(recId)
  return {
    receBankAcctNo: payee?.recCardNo,
    receBankAcctNm: payee?.recBnkNm,
    receBankBranchNm: payee?.acctBrBnk,
    receBankBranchCode: payee?.acctBrBnkNo,
    recAcctInfoType: payee?.recAcctInfoType,
  }
}

/** A payment with what it is for and who gets it. */
export function shownPayment(
  payment: Payment,
  payable: Payable,
  caller: Caller,
): PaymentRecord & { paySts: PaymentState } {
  const { batchPayNo } = payment
  const batch = batches.get(batchPayNo ?? '')
  const {
    jrnType,
    bizScene,
    payChannelSource,
    payChannelNo,
    feeType,
    carOrderNo,
    settleType,
    feeAttribute,
    feeAttributeName,
  } = payable
  // Order matters: fields of the payment replace those of the same name above it, and the last two
  // replace the payment's. The payment must already have a state, so one still under approval
  // doesn't belong here. For TK1001, payNo becomes 20261210TK1001 and outTradeNo TR1001. The batch
  // flag is Y only while the batch exists and hasn't ended.
  return {
    ...carOf(payable),
    ...accountOf(payment, payable, caller),
    jrnType,
    bizScene,
    payChannelSource,
    payChannelNo,
    feeType,
    feeItemTyp: feeType,
    carOrderNo,
    settleType,
    feeAttribute,
    feeAttributeName,
    payNo: `20261210${payment.ordNo.slice(-8)}`,
    outTradeNo: `TR${payment.ordNo.slice(2)}`,
    payBankAcctNo: '31050161360000001827',
    payBankName: payment.payMode === paidBy.hand ? '中国建设银行' : undefined,
    ...payment,
    paySts: payment.paySts!,
    batchPayFlg: batch && !isEnded(batch) ? 'Y' : 'N',
  }
}
