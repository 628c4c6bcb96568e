/*
 * Answers the calls that read one order or one approval flow: its sale flag, accounts, purchase
 * details, fees and summary. Each handler first fetches the record by its number together with the
 * caller, then hands it to a helper that shapes the answer, and assigns nothing to the record
 * itself.
 */
import {
  orderDetailInfo,
  ordFeeList,
  ordRemarkParamUpdDetail,
  qryOrdPurcInfo,
  querySimpleCarInfo,
  qurIncExpDetails,
  type RemarkChange,
  sellOrdDetailQuery,
} from '@/api/order'
import { accountOf, feesDueFor, isFee } from './books/carAccounts'
import { entriesOfCar, expenseIn, incomeIn, totalOf } from './books/ledger'
import { purchaseInfoOf } from './cars/purchaseInfo'
import { shown } from './cars/shown'
import { orderOf } from './cars/store'
import { answer } from './core/answer'
import { pageOf } from './core/lists'
import { flowOf } from './core/workflow'

answer(
  ordRemarkParamUpdDetail,
  ({ instanceId }, caller) => flowOf(instanceId, caller).record as unknown as RemarkChange,
)

// An order without a sale gives an undefined flag, not an error.
answer(sellOrdDetailQuery, ({ carOrderNo }, caller) => ({
  fastSellFlag: orderOf(carOrderNo, caller).sale?.fastSellFlag,
}))

answer(qurIncExpDetails, ({ carOrderNo }, caller) => accountOf(orderOf(carOrderNo, caller)))

answer(qryOrdPurcInfo, ({ carOrderNo }, caller) => purchaseInfoOf(orderOf(carOrderNo, caller)))

answer(ordFeeList, ({ carOrderNo, ...page }, caller) => {
  const order = orderOf(carOrderNo, caller)
  const entries = entriesOfCar(order)
  // In the full edition the partners of a car settle by this list.
  const isStandard = caller.company.productCode === 'STD'
  // The standard edition lists all entries of the car; other editions list just its fees and add
  // what feesDueFor returns to the payments.
  const listed = isStandard ? entries : entries.filter(isFee)
  const paid = [...expenseIn(listed), ...(isStandard ? [] : feesDueFor(order))]
  const received = incomeIn(listed)
  // The totals cover the whole lists, while one page setting cuts both: with 12 incomes and 3
  // payments, page 2 of 10 holds 2 incomes and no payment.
  return {
    incomeFeeAmt: totalOf(received),
    payFeeAmt: totalOf(paid),
    incomeFeeListRspVoPage: pageOf(received, page),
    payFeeListRspVoPage: pageOf(paid, page),
  }
})

answer(querySimpleCarInfo, ({ carOrderNo }, caller) => ({
  ...shown(orderOf(carOrderNo, caller)),
  compName: caller.company.name,
}))

answer(orderDetailInfo, (carOrderNo, caller) => ({ ...shown(orderOf(carOrderNo, caller)) }))
