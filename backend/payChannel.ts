/*
 * Offers the ways in which a buyer can pay for an order: a large transfer, a transfer to one of
 * the accounts of a trading body, or a payment link. Each way determines the open claim and asks
 * for an amount, which yields a payment number. Transfers are remembered, so that repeated
 * requests get the same number until it expires, while each link is asked for anew.
 */
import type { Amount } from '@/api/amount'
import {
  type Collectible,
  createHtbPayOrd,
  largeSalesDetail,
  payConfigQuery,
  type PayMode,
  qryCompConfigInfo,
  tradeHtbAllList,
  tranPayDetail,
  tranSaleDetail,
} from '@/api/payChannel'
import { orderOf } from './cars/store'
import { ask, leftToTake, owing, wantedClaim } from './collections/taking'
import { answer } from './core/answer'
import { wholeLink } from './core/links'
import { dues, payAddress } from './core/paying'
import { Records } from './core/records'
import type { Caller } from './core/sessions'
import { inDays, now } from './core/time'
import { tradeParties } from './tradeParties/store'

const modes: PayMode[] = ['ELEC_PAY', 'ELEC_BIG_PAY', 'POS_PAY', 'OFFLINE_PAY', 'SCAN_CODE_PAY']

answer(payConfigQuery, ({ carOrderNo }, caller) => {
  orderOf(carOrderNo, caller)
  return { compPayConfigs: modes }
})

answer(qryCompConfigInfo, () => ({ customModeFlag: 'N' }))

interface Transfer {
  /** what is paid for, and where the money goes */
  owner: string
  /**
   * Also the key of the entry in `dues` that holds the amount to be paid.
   */
  payNo: string
  /**
   * Compared with `now()` as text, so both need the same sortable form.
   */
  expiredAt: string
}

const transfers = new Records<Transfer>('owner')

/** How a buyer transfers what he owes. What he was told stays the same until its time is over. */
function transferOf({ payeeId, ...wanted }: Collectible, currentAmount: Amount | undefined, caller: Caller) {
  const claim = wantedClaim(wanted, caller)
  // An amount of 0 or an empty one also falls back to all that is left to take.
  const amount = currentAmount || leftToTake(claim)
  // Claim and payee together make the key: another payee for the same claim gets a payment number
  // of its own.
  const owner = `${claim.bizNo} ${payeeId || claim.payeeId}`
  const transfer = transfers.get(owner)
  // A transfer whose time ends at this very moment is already over and is replaced by a new one
  // for two days.
  if (!transfer || transfer.expiredAt <= now()) {
    const payNo = ask({ ...wanted, amount, receMode: '10' }, caller)
    return transfers.add({ owner, payNo, expiredAt: inDays(2) })
  }
  owing(wanted, amount, caller)
  // Only the amount follows the latest request. Whoever asks for 5000 and a day later for 3000
  // sees the same number and expiry, but 3000 are due.
  dues.get(transfer.payNo)!.amount = Number(amount)
  return transfer
}

/** An account of the order's own. */
answer(largeSalesDetail, ({ carOrderNo, bizNo, payeeId, currentAmount }, caller) => {
  const { payNo, expiredAt } = transferOf({ carOrderNo, bizNo, payeeId }, currentAmount, caller)
  return {
    largePaymentNo: payNo,
    recvBankAcctName: tradeParties.get(payeeId ?? '')?.name ?? caller.company.name,
    bankName: '江苏苏商银行',
    brandNo: '323301000019',
    expiredAt,
  }
})

/** Trading bodies whose bank reports what comes in. */
const accounts = [
  { accAndBankNm: '安行名车（上海）有限公司-招商银行', finCoreAccNo: '121907563410801', recvProduct: '01' },
  { accAndBankNm: '安行名车（上海）有限公司-兴业银行', finCoreAccNo: '216200100100288', recvProduct: '02' },
].map((account, index) => ({ ...account, id: `HTB${index + 1}` }))

// Only the trading body T101 has accounts here; for others the list is empty and not an error.
answer(tradeHtbAllList, ({ attributeId }) => (tradeParties.get(attributeId)?.id === 'T101' ? accounts : []))

answer(createHtbPayOrd, ({ carOrderNo, bizNo, currentAmt: amount, payeeId }, caller) => {
  const { accAndBankNm = '', finCoreAccNo = '' } = accounts.find(({ id }) => id === payeeId) ?? {}
  // Splits at the hyphen into holder and bank: "…有限公司-招商银行" gives the company and 招商银行. An unknown
  // account leaves both empty.
  const [acctToNm = '', acctToBank = ''] = accAndBankNm.split('-')
  // `payeeId` is the id of an account here, such as HTB1, so each account has its own transfer for
  // the same claim.
  const { payNo: transkl, expiredAt } = transferOf({ carOrderNo, bizNo, payeeId }, amount, caller)
  return { acctToNm, acctToBank, acctToNo: finCoreAccNo, transkl, expiredAt }
})

for (const detail of [tranPayDetail, tranSaleDetail])
  answer(detail, ({ carOrderNo, currentAmount: amount }, caller) => ({
    url: wholeLink(payAddress(ask({ carOrderNo, amount, receMode: '06' }, caller))),
  }))
