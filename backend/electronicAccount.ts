/*
 * Answers the calls on electronic accounts. Opening a wallet hands out an address with two
 * callbacks: one tells whether opening is under way, the other takes in its outcome. For a trade
 * party that outcome lands in its account field, which the list, the counts and the check before a
 * new submission read in turn.
 */
import {
  acctBal,
  acctList,
  openWalletStd,
  payRecords,
  posList,
  qryBodyDetail,
  settleAcctSubmit,
  tradingInfoNum,
  walletPay,
} from '@/api/electronicAccount'
import { answer, refuse } from './core/answer'
import { pageOf } from './core/lists'
import { allOwn } from './core/records'
import { walletAddress } from './core/wallets'
import { accountOpened, qualificationOf } from './dealers/qualifications'
import { posMerchants } from './sample/accounts'
import { posBalances, posRecords } from './standard/posRecords'
import { changeParty } from './tradeParties/life'
import { shownBody } from './tradeParties/shown'
import { type Party, partyOf, tradeParties } from './tradeParties/store'

answer(acctBal, () => ({ allSettledAmount: 86_420.5 }))

// The company's own wallet goes by its qualification instead of a trade party. Both callbacks hold
// on to that one object, so isOpening reads the status at the moment it is called.
answer(walletPay, (_, caller) => {
  const qualification = qualificationOf(caller)
  return {
    url: walletAddress({
      name: caller.company.name,
      isOpening: () => qualification.incomeStatus === '02',
      onEnd: (isOpen) => accountOpened(qualification, isOpen),
    }),
  }
})

answer(openWalletStd, ({ elecCustId }, caller) => {
  const party = allOwn(tradeParties, caller).find((one) => one.elecCustId === elecCustId) ?? refuse('电子账户不存在')
  return {
    url: walletAddress({
      name: party.name,
      isOpening: () => party.account === '02',
      // '01' is what tradingInfoNum counts as opened. '03' is the one state from which
      // settleAcctSubmit takes the form again.
      onEnd: (isOpen) => void (party.account = isOpen ? '01' : '03'),
    }),
  }
})

const shown = ({ id, name, traderTyp, status, account, elecCustId, signer }: Party) => ({
  ...(traderTyp === 'C' ? { elecType: 'BODY' as const, tradeBodyId: id } : { elecType: 'PERSON' as const, id }),
  elecCustId,
  elecName: name,
  status,
  incomSts: account,
  contractSignStatus: signer.signStatus,
})

answer(acctList, (_, caller) => ({ content: allOwn(tradeParties, caller).map(shown) }))

answer(tradingInfoNum, (_, caller) => {
  const parties = allOwn(tradeParties, caller)
  // The first two figures overlap: a party of type 'C' whose account is '01' counts in both.
  return {
    tradeNum: parties.filter(({ traderTyp }) => traderTyp === 'C').length,
    elecNum: parties.filter(({ account }) => account === '01').length,
    posNum: allOwn(posMerchants, caller).length,
  }
})

answer(posList, (_, caller) => ({ content: posBalances(caller) }))
answer(payRecords, ({ pageNum, pageSize, ...filter }, caller) =>
  pageOf(posRecords(filter, caller), { pageNum, pageSize }),
)

answer(qryBodyDetail, (id, caller) => shownBody(partyOf(id, 'C', caller)))
answer(settleAcctSubmit, (form, caller) => {
  const party = partyOf(form.tradeBodyId, 'C', caller)
  if (party.account !== '03') refuse('当前状态不支持重新提交')
  changeParty(party, form, caller)
})
