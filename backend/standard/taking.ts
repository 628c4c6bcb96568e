/*
 * Starts collections from payers and takes in their money. A collection is checked, stored and,
 * for the payment types with a prefix, registered in the shared dues under a number that the payer
 * uses; a scanned code is taken directly instead. Both ways go through the same closedFor check
 * and end in receive. The limits are tested at the start and again when money comes, because the
 * agreement may have changed in between.
 */
import type { StdCollectionApplication } from '@/api/standardCollection'
import { stdCollectionAt } from '@/dict/standardMoney'
import { orders } from '../cars/store'
import { refuse } from '../core/answer'
import { askFor, dues } from '../core/paying'
import { allOwn, findOwn, newNumber } from '../core/records'
import type { Caller } from '../core/sessions'
import { inDays, now } from '../core/time'
import { posMerchants } from '../sample/accounts'
import type { Signing } from '../signings/store'
import { receivingBodies } from '../tradeParties/store'
import { findAgreement, isBeingSigned, isChoosable, openAmountOf, receiverOf } from './agreements'
import { type Collection, collections, isOpen } from './collections'

/** What the payer finds by its number. An account for a transfer has digits only. */
const prefixes: Record<string, string> = { '02': 'POS', '06': '62', '07': 'PAY' }

/** Why nobody can pay now. */
function closedFor({ sts, agreementNo, amount }: Collection) {
  // Stricter than isOpen, which also accepts the toFinish state.
  if (sts !== stdCollectionAt.waiting) return '该收款已结束。'
  if (isBeingSigned(agreementNo)) return '请先完成协议签署。'
  const agreement = findAgreement(agreementNo)
  // The open amount is worked out anew, so money linked to the agreement since the start counts. A
  // collection without agreement has no upper limit.
  return agreement && amount > openAmountOf(agreement) ? '收款金额大于协议未收金额。' : undefined
}

/**
 * The finish time matters beyond display: the card records and balances take in only collections
 * that have one.
 */
const receive = (collection: Collection) => void Object.assign(collection, { sts: 'OS', finTime: now() })

/** Gives a collection a new number by which it is paid. */
export function askPayer(collection: Collection) {
  const { payType, amount, carOrderNo = '', feeName } = collection
  const prefix = prefixes[payType]
  // A payment type without prefix, such as "08", gets neither a number nor an expiry; its money
  // comes through takeScanned.
  if (!prefix) return
  // The earlier due has to go first, otherwise the payer could still pay by the old number as well
  // as the new one.
  dues.delete(collection.payNo ?? '')
  collection.payNo = askFor(prefix, {
    title: [orders.get(carOrderNo)?.carBrand, feeName ?? '车款'].filter(Boolean).join(' '),
    amount,
    isWhole: true,
    // Asked when somebody pays, so it sees the collection as it is then.
    closed: () => closedFor(collection),
    onPaid: () => receive(collection),
  })
  collection.expiredAt = inDays(2)
}

/** Takes the money whose payer's code has been scanned. */
export function takeScanned(collection: Collection, authCode: string) {
  if (collection.payType !== '08') refuse('该收款方式不支持扫描付款码')
  const reason = closedFor(collection)
  if (reason) refuse(reason)
  // Exactly 18 digits; a scanned link or a code with blanks is refused and the collection keeps
  // waiting.
  if (!/^\d{18}$/.test(authCode)) refuse('付款码无效，请重新扫描')
  receive(collection)
}

/** The collection that nobody has paid yet for an agreement or, without one, for a car. */
export const conflicting = (carOrderNo: string, agreementNo: string | undefined, caller: Caller) =>
  allOwn(collections, caller).find(
    (one) =>
      isOpen(one) &&
      (agreementNo
        ? one.agreementNo === agreementNo
        : Boolean(carOrderNo) && !one.agreementNo && one.carOrderNo === carOrderNo),
  )

/** A body of the company by its id. */
export const bodyOf = (id: string, caller: Caller) =>
  receivingBodies(caller).find(({ bodyId }) => bodyId === id) ?? refuse('请选择收款方')

/**
 * The caller must say what the money is for. Its fields are spread last into the new collection,
 * so they win over those taken from the form.
 */
type What = Pick<Collection, 'typ' | 'modTyp' | 'supplyStatus'> & Partial<Collection>

/** Asks a payer for money. */
export function startCollection(form: StdCollectionApplication, what: What, caller: Caller, agreement?: Signing) {
  const { payMode: payType, posMercNo, carOrderNo, payRemarks, jrnType } = form
  const amount = Number(form.payAmount)
  // The negated comparison also refuses an amount that isn't a number.
  if (!(amount >= 0.01)) refuse('请输入收款金额')
  // Has to come before receiverOf, which needs the agreement to tell who gets the money.
  if (payType === '06' && !agreement) refuse('电子账户收款请先选择关联协议')
  if (payType !== '06' && !findOwn(posMerchants, posMercNo, caller)) refuse('请选择收款商户号')
  // For "06" the receiver follows from who signed the agreement, and the form's payeeId is
  // ignored.
  const payeeId = payType === '06' ? receiverOf(agreement!, caller) : form.payeeId
  const body = bodyOf(payeeId, caller)
  if (!body.isElectronic) refuse(`${body.bodyName}暂未开通电子账户，请先开通后再收款`, 'STD_REC001')
  if (agreement && !isChoosable(agreement, payType)) refuse('该协议不能用于本次收款，请重新选择')
  // One open collection per agreement, or per car when there is no agreement. Without either there
  // is nothing to conflict with.
  if (conflicting(carOrderNo, agreement?.bizNo, caller)) refuse('已有一笔收款正在进行，请勿重复发起', 'STD_REC002')
  if (agreement && amount > openAmountOf(agreement)) refuse('本次收款金额大于协议未收金额', 'PAYDT1046')
  // The id is the same number without its two-letter prefix: "SK123" would get the id "123".
  const bizNo = newNumber('SK')
  const collection: Collection = collections.add({
    id: bizNo.slice(2),
    bizNo,
    compId: caller.company.id,
    carOrderNo: carOrderNo || undefined,
    agreementNo: agreement?.bizNo,
    sts: 'OU',
    payType,
    posMercNo,
    payeeId,
    amount,
    payRemarks,
    jrnType,
    createTime: now(),
    ...what,
  })
  askPayer(collection)
  return collection
}
