import type { AgreementKey } from '@/api/standardAgreement'
import { paidBy } from '@/dict/payment'
import { type MovedPart, stdPaymentAt } from '@/dict/standardMoney'
import { sumOf } from '../core/amounts'
import { refuse } from '../core/answer'
import { allOwn } from '../core/records'
import type { Caller } from '../core/sessions'
import { restorePayees } from '../payments/payees'
import { endSigning, inForce, type Signing, signings, signingsOf } from '../signings/store'
import { receivingBodies } from '../tradeParties/store'
import { cancelCollection, collected, collectionsFor, isOpen } from './collections'
import { paymentsFor } from './payments'

// An agreement is a signing, with the money that moves for it. No amount is kept beside that money.

export const findAgreement = (number?: string) => signings.find(({ bizNo }) => bizNo === number)

export const nameOfAgreement = ({ contractName }: Signing) => contractName ?? '线下签约'

export const isSale = ({ typ }: Signing) => typ === '04'

/** An agreement of a car by its own number: "03" a purchase, "04" a sale, or any. */
export const agreementOf = ({ carOrderNo, bizNo }: AgreementKey, caller: Caller, typ?: '03' | '04') =>
  allOwn(signings, caller).find(
    (signing) =>
      signing.bizNo === bizNo && signing.carOrderNo === carOrderNo && (!typ || isSale(signing) === (typ === '04')),
  ) ?? refuse('协议不存在')

/** The purchase agreements of a car, or those of its sale, newest first. */
export const agreementsOf = (carOrderNo: string, typ: string) =>
  signingsOf(carOrderNo).filter((signing) => isSale(signing) === (typ === '04'))

/** What has been paid or collected for an agreement. */
export const movedFor = (signing: Signing) =>
  sumOf(
    isSale(signing)
      ? collectionsFor(signing.bizNo).map(collected)
      : paymentsFor(signing.bizNo).flatMap(({ paySts, amount }) => (paySts === stdPaymentAt.paid ? amount : [])),
  )

/** What has been agreed, also while another amount is being signed. */
export const agreedAmountOf = (signing: Signing) => inForce(signing).contractAmt

export const openAmountOf = (signing: Signing) => Math.max(0, sumOf([agreedAmountOf(signing), -movedFor(signing)]))

/** How much of its money has moved. */
export function moneyStateOf(signing: Signing): MovedPart {
  if (!openAmountOf(signing)) return 'S'
  return movedFor(signing) ? 'P' : 'U'
}

/** Whether money can be moved for an agreement through a channel. */
export const isChoosable = (signing: Signing, channel = '') =>
  signing.sts !== 'C' && openAmountOf(signing) > 0 && (channel !== '06' || signing.modTyp === 'C01')

/** No money moves before everybody has signed. */
export function isBeingSigned(number?: string) {
  const agreement = findAgreement(number)
  return agreement && inForce(agreement).sts === 'P'
}

/** The body that gets the money of a sale: who has signed, unless that is a person. */
export function receiverOf({ signInitiatorId }: Signing, caller: Caller) {
  const bodies = receivingBodies(caller)
  const receiver = bodies.find(({ bodyId }) => bodyId === signInitiatorId) ?? bodies[0]
  return receiver?.bodyId ?? refuse('请选择收款方')
}

/** Ends an agreement with all money that is still asked for on its strength. One that is signed anew holds again. */
export function cancelAgreement(signing: Signing) {
  if (signing.before) {
    restorePayees(signing.before)
    signings.add(signing.before)
    return
  }
  endSigning(signing, 'C')
  collectionsFor(signing.bizNo).filter(isOpen).forEach(cancelCollection)
  for (const payment of paymentsFor(signing.bizNo)) if (payment.paySts === stdPaymentAt.toFinish) payment.paySts = 'N'
}

/** Whether money waits on the electronic account for an agreement that would go with it. */
export function electronicMoneyOf({ bizNo, before }: Signing) {
  if (before) return { coFlg: 'N' }
  const waiting = paymentsFor(bizNo).filter(({ paySts }) => paySts === stdPaymentAt.toFinish)
  if (waiting.some(({ payMode }) => payMode === paidBy.electronicAccount)) return { coFlg: 'Y', payFlag: 'PAY' }
  return { coFlg: collectionsFor(bizNo).some((one) => isOpen(one) && one.payType === '06') ? 'Y' : 'N' }
}

/** How many of a car's agreements are signed, and what has been agreed and moved for them, in ten thousand yuan. */
export function moneyOfCar(carOrderNo: string, typ: string) {
  const signed = agreementsOf(carOrderNo, typ)
    .map(inForce)
    .filter(({ sts }) => sts === 'S')
  return {
    contractSum: signed.length,
    actReceAmount: sumOf(signed.map(movedFor)) / 10_000,
    contractCountAmt: sumOf(signed.map(({ contractAmt }) => contractAmt)) / 10_000,
  }
}
