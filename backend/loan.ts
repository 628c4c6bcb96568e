/*
 * Answers the requests of the loan pages for a joint purchase: whether the company is known to the
 * financing service, what a loan costs, what it leaves the dealer to pay, and the signing of it.
 * Company details stay in one collection keyed by compId; the rest is read from the order that
 * orderOf finds for the caller. Fees and terms are worked out anew from the loan amount of the
 * request, and apply alone hands the order to move.
 */
import { apply, calculate, type CompanyFinanceInfo, finance, incurred, queryLoanCusFlag } from '@/api/loan'
import { contractFor } from '@/dict/contractTypes'
import { boughtAs } from '@/dict/purchaseType'
import { newContract } from './cars/contractRecords'
import { loanFees, loanOf, loanTerms, saleFee, selfPaid } from './cars/loan'
import { move, nextOf } from './cars/moves'
import { orderOf } from './cars/store'
import { answer, refuse } from './core/answer'
import { wholeLink, withWholeLinks } from './core/links'
import { serviceAddress } from './core/paying'
import { type Owned, Records } from './core/records'

/** What companies have told the financing service. */
const customers = new Records<CompanyFinanceInfo & Owned>('compId')

answer(queryLoanCusFlag, (_, { company }) => ({ loanCusFlag: !customers.has(company.id) }))

// A request with compName stores the details first, under the caller's own company id whatever
// compId was sent. One without it relies on details stored earlier, and is refused if there are
// none.
answer(finance, (info, { company }) => {
  if (info && 'compName' in info) customers.add({ ...info, compId: company.id })
  if (!customers.has(company.id)) refuse('请先完善企业信息')
  return wholeLink(serviceAddress)
})

answer(incurred, ({ carOrderNo, loanAmt, price }, caller) => {
  const order = orderOf(carOrderNo, caller)
  if (order.purcTyp !== boughtAs.joint) return { amt: [] }
  // An amount that the dealer is trying out goes before the loan of the order; a 0 counts as such
  // an amount, since ?? passes over null and undefined only.
  const fees = loanFees(Number(loanAmt ?? loanOf(order)))
  return { amt: price ? [...fees, saleFee(price)] : fees }
})

answer(calculate, ({ carOrderNo, loanAmt }, caller) => {
  const order = orderOf(carOrderNo, caller)
  nextOf(order, 'confirmLoan')
  return { selfPayAmt: selfPaid(order, Number(loanAmt)), ...loanTerms(Number(loanAmt)) }
})

/** The dealer takes the loan, or less than was offered, and pays the rest himself. */
answer(apply, ({ carOrderNo, loanAmt }, caller) => {
  const order = orderOf(carOrderNo, caller)
  const selfPayAmt = selfPaid(order, Number(loanAmt))
  const contract = newContract(order, contractFor.jointPurchase)
  // The contract is added to a copy of the list, so earlier contracts of the order stay in it.
  move(order, 'confirmLoan', { selfPayAmt, contractInfoList: [...order.contractInfoList, contract] })
  return withWholeLinks({ signUrl: contract.channelSignUrl! })
})
