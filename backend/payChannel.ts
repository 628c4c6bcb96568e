import {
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
import { inDays, now } from './core/time'
import { tradeParties } from './tradeParties/store'

const modes: PayMode[] = ['ELEC_PAY', 'ELEC_BIG_PAY', 'POS_PAY', 'OFFLINE_PAY', 'SCAN_CODE_PAY']

answer(payConfigQuery, ({ carOrderNo }, caller) => {
  orderOf(carOrderNo, caller)
  return { compPayConfigs: modes }
})

answer(qryCompConfigInfo, () => ({ customModeFlag: 'N' }))

interface TransferAccount {
  /** what is paid for, and who gets the money */
  owner: string
  payNo: string
  expiredAt: string
}

const transferAccounts = new Records<TransferAccount>('owner')

/** An account of the order's own, to which its buyer transfers what he owes. It stays the same until its time is over. */
answer(largeSalesDetail, ({ carOrderNo, bizNo, payeeId = '', currentAmount }, caller) => {
  const wanted = { carOrderNo, bizNo }
  const claim = wantedClaim(wanted, caller)
  const amount = currentAmount || leftToTake(claim)
  const owner = `${claim.bizNo} ${payeeId}`
  let account = transferAccounts.get(owner)
  if (account && account.expiredAt > now()) {
    owing(wanted, amount, caller)
    dues.get(account.payNo)!.amount = Number(amount)
  } else {
    const payNo = ask({ ...wanted, amount, receMode: '10' }, caller)
    account = transferAccounts.add({ owner, payNo, expiredAt: inDays(2) })
  }
  return {
    largePaymentNo: account.payNo,
    recvBankAcctName: tradeParties.get(payeeId)?.name ?? caller.company.name,
    bankName: '江苏苏商银行',
    brandNo: '323301000019',
    expiredAt: account.expiredAt,
  }
})

/** Trading bodies whose bank reports what comes in. */
const accounts = [
  { accAndBankNm: '安行名车（上海）有限公司-招商银行', finCoreAccNo: '121907563410801', recvProduct: '01' },
  { accAndBankNm: '安行名车（上海）有限公司-兴业银行', finCoreAccNo: '216200100100288', recvProduct: '02' },
].map((account, index) => ({ ...account, id: `HTB${index + 1}` }))

answer(tradeHtbAllList, ({ attributeId }) => (tradeParties.get(attributeId)?.id === 'T101' ? accounts : []))

answer(createHtbPayOrd, ({ carOrderNo, bizNo, currentAmt: amount, payeeId }, caller) => {
  const { accAndBankNm = '', finCoreAccNo = '' } = accounts.find(({ id }) => id === payeeId) ?? {}
  const [acctToNm = '', acctToBank = ''] = accAndBankNm.split('-')
  const transkl = ask({ carOrderNo, bizNo, amount, receMode: '10' }, caller)
  return { acctToNm, acctToBank, acctToNo: finCoreAccNo, transkl, expiredAt: inDays(2) }
})

for (const detail of [tranPayDetail, tranSaleDetail])
  answer(detail, ({ carOrderNo, currentAmount: amount }, caller) => ({
    url: wholeLink(payAddress(ask({ carOrderNo, amount, receMode: '06' }, caller))),
  }))
