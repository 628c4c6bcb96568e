import type { Collectible } from '@/api/payChannel'
import { incomeAt } from '@/dict/collectionMode'
import { claimNumber } from '../cars/status'
import { orderOf } from '../cars/store'
import { sumOf } from '../core/amounts'
import { refuse } from '../core/answer'
import { askFor } from '../core/paying'
import { newNumber } from '../core/records'
import type { Caller } from '../core/sessions'
import { now } from '../core/time'
import { type Claim, claimOf, findClaim } from './claims'
import { type Receipt, receipts, unconfirmed, unconfirmedAmount } from './receipts'

/** What may still be asked for: neither here nor entered by hand. */
export const leftToTake = ({ bizNo, totalAmount, received, end }: Claim) =>
  end ? 0 : Math.max(0, sumOf([totalAmount, -received, -unconfirmedAmount(bizNo)]))

/** Notes money that is on its way, or has come in. */
export function take(claim: Claim, receipt: Omit<Receipt, 'ordNo' | 'bizNo' | 'createDate'>) {
  receipts.add({ paymentTime: now(), ...receipt, bizNo: claim.bizNo, ordNo: newNumber('SK'), createDate: now() })
  if (receipt.paySts === incomeAt.received) claim.receive(receipt.receAmount)
}

/** Confirms what was entered by hand, or what of it has waited for long enough. */
export function confirm(claim: Claim, hasWaited: (receipt: Receipt) => boolean = () => true) {
  for (const receipt of claim.end && !claim.isSettled ? [] : unconfirmed(claim.bizNo).filter(hasWaited)) {
    receipt.paySts = 'S'
    claim.receive(receipt.receAmount)
  }
}

/** The finance department needs a while: it has looked at an entry by the second time that its claim is read. */
export const lookThrough = (claim: Claim) =>
  confirm(claim, (receipt) => (receipt.readings = (receipt.readings ?? 0) + 1) > 1)

/** The same for the record of a sale that is read just before its claim: both tell the same entries as confirmed. */
export function confirmLookedAt(number: string | undefined, caller: Caller) {
  const claim = number && findClaim(number, caller)
  if (claim) confirm(claim, ({ readings = 0 }) => readings > 0)
}

/** A claim as it is once somebody has looked through its entries. */
export function readClaim(number: string, caller: Caller) {
  lookThrough(claimOf(number, caller))
  return claimOf(number, caller)
}

/** The claim that money is taken for: the one that is named, or that of the order. */
export const wantedClaim = ({ bizNo, carOrderNo }: Collectible, caller: Caller) =>
  claimOf(bizNo || claimNumber(orderOf(carOrderNo, caller)), caller)

/** A claim for which so much money may still come in. */
export function owing(wanted: Collectible, amount: unknown, caller: Caller) {
  const claim = wantedClaim(wanted, caller)
  const left = leftToTake(claim)
  if (!left) refuse('该订单已无待收金额')
  if (!(Number(amount) >= 0.01)) refuse('请输入收款金额')
  if (Number(amount) > left) refuse('收款金额不能大于待收金额')
  return claim
}

/** Asks whoever owes it for money. */
export function ask(wanted: Collectible & { amount: unknown; receMode: string }, caller: Caller) {
  const { amount, receMode } = wanted
  const claim = owing(wanted, amount, caller)
  // A transfer goes to an account, whose number has digits only.
  return askFor({ '02': 'POS', '10': '62' }[receMode] ?? 'PAY', {
    title: claim.car
      ? `${claim.car.carBrand}${claim.category === 'CAR_SELL' ? '车款' : claim.categoryName}`
      : claim.categoryName,
    amount: Number(amount),
    left: () => leftToTake(findClaim(claim.bizNo, caller) ?? { ...claim, end: 'N' }),
    onPaid: (receAmount) =>
      take(claim, { receMode, receAmount, paySts: 'S', isProof: 'Y', createBy: caller.user.name }),
  })
}
