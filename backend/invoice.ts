/*
 * Lets a company choose its charges, ask for an invoice on them and follow or withdraw it. The
 * rules for amounts and states are kept with the invoices; here the calls are bound to them and
 * lists are cut into pages.
 */
import {
  invoiceApply,
  invoiceCancellation,
  queryCompInvoiceInfo,
  queryInvoiceRecordDetail,
  queryInvoiceRecordList,
  queryPayOrderList,
} from '@/api/invoice'
import { answerFor, refuse } from './core/answer'
import { holders } from './core/credentials'
import { hasValues, newestFirst, pageOf } from './core/lists'
import { allOwn, only } from './core/records'
import { askForInvoice, chargesOf, invoiceOf, invoices, lookAt, offer, shownInvoice } from './dealers/invoices'

/**
 * Takes the place of the plain answer, so that each call below is bound to holders of
 * invoice:open. A new call has to use this one as well.
 */
const answer = answerFor(holders('invoice:open'))

answer(queryPayOrderList, ({ ordTyp, ...page }, caller) =>
  pageOf(chargesOf(caller).filter(hasValues({ ordTyp })), page),
)
answer(queryCompInvoiceInfo, ({ ordList }, caller) => offer(ordList, caller))
answer(invoiceApply, (form, caller) => only(askForInvoice(form, caller), 'id'))

answer(queryInvoiceRecordList, (page, caller) => {
  const { content, totalElements } = pageOf(newestFirst(allOwn(invoices, caller), 'applyTime'), page)
  return { content: content.map(shownInvoice), totalElements }
})
answer(queryInvoiceRecordDetail, ({ id }, caller) => shownInvoice(lookAt(invoiceOf(id, caller))))

answer(invoiceCancellation, ({ applyNo }, caller) => {
  const invoice = allOwn(invoices, caller).find((one) => one.applyNo === applyNo) ?? refuse('发票记录不存在')
  // Only an invoice in state 02 can be withdrawn, so a second attempt finds 06 and is refused.
  if (invoice.invoiceStatus !== '02') refuse('当前状态不支持撤销')
  invoice.invoiceStatus = '06'
})
