/*
 * Lists a car's invoices without their files, and hands out the files of a single invoice on
 * request.
 */
import { ordInvoiceFile, ordInvoiceList } from '@/api/orderInvoice'
import { orderOf, orders } from './cars/store'
import { answer, refuse } from './core/answer'
import { Records, without } from './core/records'
import { sampleInvoices } from './sample/invoices'

const invoices = new Records('id', () => [...orders.values()].flatMap(sampleInvoices))

answer(ordInvoiceList, ({ carOrderNo }, caller) => {
  orderOf(carOrderNo, caller)
  return invoices.filter((invoice) => invoice.carOrderNo === carOrderNo).map((invoice) => without(invoice, 'files'))
})

answer(ordInvoiceFile, ({ id }, caller) => {
  const { carOrderNo, files } = invoices.get(id) ?? refuse('发票不存在')
  // The request names only the invoice, so the order to look up for the caller is known only after
  // the invoice was found.
  orderOf(carOrderNo, caller)
  return { kvrsFileRespVos: files }
})
