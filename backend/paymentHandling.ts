/*
 * Launches payments of orders and carries them through check, channel, refund and proof, along
 * with the lists and accounts that the choice of a payment needs. The number in a request may mean
 * a batch, an existing payment or an order that is yet to get one, so most handlers resolve it
 * first, batches before single payments. Paying by hand, by bank and by electronic account share
 * one path and differ in mode and answer. The permission is checked where a payment is launched,
 * approved, sent back or cancelled.
 */
import {
  accountAllList,
  type BankPayment,
  cancelPay,
  feeDownList,
  feeItemWarnPayWarn,
  htbAccBalSyncQur,
  isBlackAccQur,
  listHtbAcc,
  payCnlDetail,
  payConfigQuery,
  payeeDropList,
  payProof,
  paySingle,
  payUpdateInfo,
  proofReUpload,
  purchasePayHtb,
  qryCompConfigInfo,
  singlePayRefund,
  stdPayDetails,
  switchQry,
  tradePersonList,
  updSingle,
  verifyElec,
  yunDetail,
} from '@/api/paymentHandling'
import type { PaymentRecord } from '@/api/paymentManagement'
import { cameToNothing, paidBy, type PayMode, paymentAt } from '@/dict/payment'
import { kindOfOrder } from '@/utils/orderPage'
import { payments } from './payments/purchasePayments'
import { answer, refuse } from './core/answer'
import { readGroups, storedGroups } from './core/files'
import { wholeLink } from './core/links'
import { hasValues } from './core/lists'
import { dues, payAddress } from './core/paying'
import { allOwn, findOwn, newNumber } from './core/records'
import type { Caller } from './core/sessions'
import { now } from './core/time'
import { proof } from './documents/proof'
import { paymentOrders } from './payments/paymentOrders'
import { isBlacklisted, payees, payeesOf } from './payments/payees'
import { batchOf, finishBatch } from './payments/batches'
import { leftToLaunch, type Payable, payableOf, paymentOf } from './payments/payables'
import { allow, bankAccountOf, goOnPaying, handle, type Payment, sendBack } from './payments/payment'
import { refundOf } from './payments/refunds'
import { accountOf, shownPayment } from './payments/shown'
import { bankAccounts, receivingAccounts } from './sample/accounts'
import { catalogued } from './sample/feeItems'
import { tradersOf } from './tradeParties/store'

answer(payConfigQuery, () => ({ compPayConfigs: ['ELEC_PAY', 'OFFLINE_PAY', 'HTB_PAY'] }))
answer(qryCompConfigInfo, () => ({ customModeFlag: 'N' }))
answer(switchQry, () => ({ switchFlag: 'Y' }))

// The label joins name, bank and the last four digits of the account, so two accounts at the same
// bank can be told apart.
answer(payeeDropList, ({ carOrderNo = '' }, caller) =>
  payeesOf(carOrderNo, caller).map((payee) => ({
    id: payee.id,
    bankInfo: [payee.sellerRecName, payee.sellerRecBank, payee.sellerRecAcct.slice(-4)].join(' '),
    recAcctInfoType: payee.recAcctInfoType,
    recAcctType: payee.sellerRecAcctType,
    acctNo: payee.sellerRecAcct,
    acctBnk: payee.sellerRecBank,
  })),
)

// An id that is unknown or belongs to another company counts as not blacklisted and has an empty
// name.
answer(isBlackAccQur, ({ recId = '' }, caller) => {
  const payee = findOwn(payees, recId, caller)
  return { blackFlag: payee && isBlacklisted(payee) ? 'Y' : 'N', recName: payee?.sellerRecName ?? '' }
})
answer(verifyElec, () => undefined)

/**
 * Builds a 16-digit number from an id, e.g. '12' becomes 6225000900000012. `payCnlDetail` strips
 * prefix and zeros to get the id back, so both must change together, and ids must not begin with a
 * zero.
 */
const numbered = ({ id, accName }: { id: string; accName: string }) => ({
  id,
  accName,
  accNo: `62250009${id.padStart(8, '0')}`,
})

// Type '07' asks for bank accounts, which are kept apart from the receiving ones and name their
// holder differently; they follow at the end of the list.
answer(accountAllList, ({ accTypList }, caller) => [
  ...allOwn(receivingAccounts, caller)
    .filter(({ accTyp }) => accTypList.includes(accTyp))
    .map(numbered),
  ...(accTypList.includes('07') ? allOwn(bankAccounts, caller) : []).map(({ id, accNm: accName }) =>
    numbered({ id, accName }),
  ),
])
answer(listHtbAcc, ({ htbBankCode }, caller) => allOwn(bankAccounts, caller).filter(hasValues({ htbBankCode })))
answer(htbAccBalSyncQur, ({ id }, caller) => ({ accAvailBal: bankAccountOf(id, caller)?.accAvailBal }))

answer(tradePersonList, ({ isOpenElec }, caller) => {
  // Without `isOpenElec` all the caller's traders are listed; with it only those of status '1'
  // whose form has it switched on. The second list is cut from the first, so the filter holds for
  // both.
  const allList = tradersOf(caller)
    .filter(({ status, form }) => !isOpenElec || (status === '1' && form.isOpenElec === 'Y'))
    .map(({ id, name, traderTyp }) => ({ id, name, traderTyp }))
  return { allList, traderBodyList: allList.filter(({ traderTyp }) => traderTyp === 'C') }
})

answer(feeDownList, catalogued)

answer(feeItemWarnPayWarn, () => ({ warnFlag: false, warnMsgList: [] }))

/** A payment that is launched on an order begins there. */
function launch(payable: Payable, form: PaymentRecord, caller: Caller): Payment {
  // All checks come before the payment is stored, so a refusal leaves nothing behind.
  allow(caller, 'ordDtPurchase:payUpdateInfo')
  const payAmount = Number(form.payAmount)
  // Written as a negation so that NaN, from a missing or unreadable amount, is refused along with
  // 0 and negative ones.
  if (!(payAmount > 0)) refuse('请输入付款金额')
  const reason = payable.closed?.(0)
  if (reason) refuse(reason)
  // Amounts applied for or being paid are already deducted. With 3000 left, 3000 passes and
  // 3000.01 is refused.
  if (payAmount > leftToLaunch(payable)) refuse('付款金额超过未付款金额，申请中和打款中的金额已扣除')
  if (kindOfOrder(payable.payChannelNo ?? '') === 'groupPurchase') refuse('请在集采单中申请付款')
  // The payee must be one of the order's own; an id from elsewhere is treated as if none was
  // chosen.
  const payee = payeesOf(payable.carOrderNo ?? '', caller).find(({ id }) => id === form.recId) ?? refuse('请选择收款人')
  const payment = {
    ordNo: newNumber('ZF'),
    payAmount,
    paySts: 'OU' as const,
    recId: payee.id,
    receNm: payee.sellerRecName,
    createBy: caller.user.name,
    createDate: now(),
  }
  // Payments of type '00' go into the common store under their car order, the others become
  // children of their payment order. Either way `paymentOf` must find them by number afterwards,
  // as `payOut` relies on it.
  if (payable.jrnType === '00') return payments.add({ ...payment, carOrderNo: payable.carOrderNo! })
  paymentOrders.get(payable.ordNo)!.children.push(payment)
  return payment
}

/** The bank pays nobody without an account. All payments of a batch go to one payee. */
function checkAccount(form: PaymentRecord, ordNo = form.ordNo, payMode: PayMode, caller: Caller) {
  // Without a batch `ordNo` is undefined and falls back to the number in the form. If that number
  // is no payment yet, the form itself stands in for it, so the account can be checked before
  // anything is launched.
  const { payment, payable } = paymentOf(ordNo, caller) ?? { payment: form, payable: payableOf(ordNo, caller) }
  const { recAcctInfoType, receBankAcctNo } = accountOf(payment, payable, caller)
  // Paying by hand needs no account number. Without one, a SIMPLE payee can be paid in no other
  // way, while for the rest only the bank is ruled out.
  if (receBankAcctNo || payMode === paidBy.hand) return
  if (recAcctInfoType === 'SIMPLE') refuse('收款人没有银行卡号，只能人工付款')
  if (payMode === paidBy.bank) refuse('收款人没有银行卡号，不能银企直联付款')
}

/** Pays a batch, a payment, or a new one of an order. */
function payOut(form: PaymentRecord, payMode: PayMode, caller: Caller) {
  const batch = batchOf(form.ordNo, caller)
  const handling = { ...form, payMode }
  // Must stay ahead of `launch`: otherwise a refused mode would leave a new payment behind. For a
  // batch the first payment speaks for all.
  checkAccount(form, batch?.children[0], payMode, caller)
  if (batch) {
    allow(caller, 'sonOrd:payment')
    // The single payments of a batch follow when the batch itself is done; after a failure it is
    // back at 'OU'.
    handle(batch, handling, caller, { done: () => finishBatch(batch, caller), onFailed: 'OU' })
    return batch
  }
  const found = paymentOf(form.ordNo, caller)
  if (found) allow(caller, 'sonOrd:payment')
  // A payment inside a batch moves only with its batch.
  if (found?.payment.batchPayNo) refuse('当前订单在批量付款，不允许进行操作')
  // `launch` checks a permission of its own, as starting a payment differs from paying one that
  // exists.
  const payment = found?.payment ?? launch(payableOf(form.ordNo, caller), form, caller)
  // A new payment is looked up again because only the lookup tells what has to happen when it is
  // done.
  const { done, closed } = found ?? paymentOf(payment.ordNo, caller)!
  handle(payment, handling, caller, { done, closed, isChecked: caller.company.config.PAY_CHECK === 'Y' })
  return payment
}

/**
 * There is a link only while the payment waits to be finished at its channel; otherwise the empty
 * object adds nothing to an answer.
 */
const channelOf = ({ ordNo, paySts }: Payment) =>
  paySts === paymentAt.toFinish ? { url: wholeLink(payAddress(ordNo)) } : {}

answer(updSingle, (form, caller) => void payOut(form, paidBy.hand, caller))
answer(purchasePayHtb, (form, caller) => void payOut(form, paidBy.bank, caller))
answer(payUpdateInfo, (form, caller) => channelOf(payOut(form, paidBy.electronicAccount, caller)))

const find = (ordNo: string, caller: Caller) => paymentOf(ordNo, caller) ?? refuse('付款单不存在')

answer(paySingle, ({ ordNo, remarks, passFlag }, caller) => {
  allow(caller, 'ordDtPurchase:paySingle')
  const { payment, ...way } = find(ordNo, caller)
  // Flag '02' rejects the payment. Any other value lets it go on, but only from the state in which
  // it waits for the check, so a second click is refused.
  if (passFlag === '02') return sendBack(payment, 'R', remarks, caller)
  if (payment.paySts !== paymentAt.toCheck) refuse('该付款单已处理，请刷新后查看')
  goOnPaying(payment, way)
})

answer(singlePayRefund, ({ ordNo, remarks }, caller) => {
  allow(caller, 'ordDtPurchase:payRefund')
  const { payment } = find(ordNo, caller)
  if (payment.batchPayNo) refuse('当前订单在批量付款，不允许进行操作')
  sendBack(payment, 'PR', remarks, caller)
})

answer(cancelPay, ({ ordNo }, caller) => {
  allow(caller, 'ordDtPurchase:cancelPay')
  const order = paymentOrders.get(payableOf(ordNo, caller).ordNo)
  if (order?.jrnType !== '01') return refuse('只能取消分佣付款')
  // An order without any payment passes too, as `every` is true for an empty list. One payment
  // that did not come to nothing is enough to refuse.
  if (!order.children.every(cameToNothing)) refuse('已有付款，不能取消')
  order.isCancelled = true
})

/** A payment that waits at its channel: a batch, or one alone. */
function atChannel(ordNo: string, caller: Caller) {
  // The batch is tried first, since `find` refuses a number that is not a payment.
  const payment = batchOf(ordNo, caller) ?? find(ordNo, caller).payment
  return payment.paySts === paymentAt.toFinish ? payment : refuse('该付款单已处理，请刷新后查看')
}

/** What the bank tells of a payment. A company pays in its online banking, by the number. */
function atBank(payment: Payment, caller: Caller): BankPayment {
  // If no bank account is chosen or known, the payment is treated as one of a company, 'C',
  // without an account name.
  const { payTradeTyp = 'C', accNm } = bankAccounts.get(payment.htbPayId ?? '') ?? {}
  // All payments of a batch go to one payee.
  const [ordNo = payment.ordNo] = batchOf(payment.ordNo, caller)?.children ?? []
  // A batch has no payee account of its own, so the number of its first payment is used to look
  // one up.
  const found = paymentOf(ordNo, caller)
  const payee = found && shownPayment(payment, found.payable, caller)
  // Only for 'P' does the answer include a link to pay by phone. Account and bank of the payee
  // fall back to sample values where none are known.
  return {
    ...(payTradeTyp === 'P' && channelOf(payment)),
    payTradeTyp,
    orderAmount: payment.payAmount,
    accNm,
    acctToNm: payment.receNm,
    acctToNo: payee?.receBankAcctNo ?? '6222021001123450100',
    acctToBank: payee?.receBankAcctNm ?? '中国工商银行',
    acctToBankCode: '102290000018',
  }
}

answer(yunDetail, ({ ordNo }, caller) => {
  allow(caller, 'plat:yunDetail')
  const payment = atChannel(ordNo, caller)
  return payment.payMode === paidBy.bank ? atBank(payment, caller) : channelOf(payment)
})
answer(stdPayDetails, ({ ordNo }, caller) => ({ htbOrderRspVo: atBank(atChannel(ordNo, caller), caller) }))

answer(payCnlDetail, ({ ordNo, payMode, kvrsFileDtoList, accNo, ...form }, caller) => {
  // A refund has its channel chosen in the same way, so its number is tried before that of a
  // payment.
  const { payment, ...way } = refundOf(ordNo, caller) ?? find(ordNo, caller)
  // Whoever has only looked at a channel can still choose another one.
  if (payment.paySts === paymentAt.toFinish) {
    // Resets the payment and drops its due before `handle` starts over, so the channel left behind
    // no longer has an amount open under this number.
    payment.paySts = 'OU'
    dues.delete(ordNo)
  }
  // Reverses `numbered`: 6225000900000012 gives '12' again. The id is passed under both names, for
  // whichever the mode needs.
  const accId = accNo?.replace(/^622500090*/, '')
  handle(payment, { ...form, payMode, accId, htbPayId: accId }, caller, way)
  if (payMode === paidBy.electronicAccount) return { data: { elecOrderRspVo: channelOf(payment) } }
  if (payMode === paidBy.bank) {
    const htbOrderRspVo = atBank(payment, caller)
    const msg = htbOrderRspVo.payTradeTyp === 'P' ? '请用手机扫码付款' : '请到企业网银进行付款'
    return { msg, data: { htbOrderRspVo } }
  }
  // Reached by the remaining modes, which have no page to lead to: the uploaded proof is kept,
  // under the type '1003' that `payProof` looks for.
  payment.kvrsFileDtoList = readGroups(kvrsFileDtoList, '1003')
  return { data: {} }
})

answer(payProof, ({ ordNo, payType }, caller) => {
  allow(caller, 'payProof:download')
  if (payType !== '03') return proof()
  const { payMode, kvrsFileDtoList: files } = batchOf(ordNo, caller) ?? find(ordNo, caller).payment
  const proofs = files?.flatMap(({ fileType, filePathVoList }) => (fileType === '1003' ? filePathVoList : [])) ?? []
  // Paid by hand without a proof, the answer is empty so that one can be uploaded; for other modes
  // the general proof takes its place.
  if (!proofs.length) return payMode === paidBy.hand ? { filePath: '', fileUrl: '' } : proof()
  // Several proofs are answered as lists joined by commas, paths and addresses in the same order.
  return {
    filePath: proofs.map(({ filePath }) => filePath).join(),
    // Sample pictures are their own addresses, which hold commas.
    fileUrl: proofs.map(({ ossFilePathList: [url] }) => (url?.includes(',') ? proof().fileUrl : url)).join(),
  }
})

answer(proofReUpload, ({ ordNo, proof: paths }, caller) => {
  const { payment } = find(ordNo, caller)
  if (!paths) refuse('请上传付款凭证')
  // Replaces the whole list of files, so earlier proofs are gone after an upload.
  payment.kvrsFileDtoList = storedGroups({ 1003: paths })
})
