import type { ChargeOrder, InvoiceOffer, InvoiceRecord, InvoiceRequest } from '@/api/invoice'
import { queryAt, type QueryStatus } from '@/dict/queryOrder'
import { sumOf } from '../core/amounts'
import { refuse } from '../core/answer'
import { newestFirst } from '../core/lists'
import { allOwn, findOwn, newNumber, type Owned, Records } from '../core/records'
import { isDecided, isSentBack, type Review } from '../core/reviews'
import type { Caller } from '../core/sessions'
import { now } from '../core/time'
import { queries, type QueryOrder } from '../queries/store'
import { tradeParties } from '../tradeParties/store'

/** An invoice that a company has asked the platform for. */
interface Invoice extends Owned, Omit<InvoiceRecord, 'ordNum' | 'detailList'>, Review {
  ordList: string[]
}

export const invoices = new Records<Invoice>('id')

export const invoiceOf = (id: string, caller: Caller) => findOwn(invoices, id, caller) ?? refuse('发票记录不存在')

/** The money of an order stays with the platform in these states. */
const kept: QueryStatus[] = [
  queryAt.querying,
  queryAt.failed,
  queryAt.succeeded,
  queryAt.returned,
  queryAt.refundFailed,
  queryAt.inApproval,
]

/** That for an inspection goes to the inspector. */
const isPaid = ({ qryTyp, ordSts, payType, actualPayAmt }: QueryOrder) =>
  qryTyp !== '07' && kept.includes(ordSts) && payType === 'wxpay' && Number(actualPayAmt) > 0

/** What was paid for, as invoices name it. A range of prices is an exact valuation too. */
const asCharge = ({ carQryOrdNo, qryTyp, actualPayAmt, createTime, startUserName }: QueryOrder): ChargeOrder => ({
  orderNo: carQryOrdNo,
  ordTyp: 'value_add_cost',
  subType: qryTyp === '08' ? '02' : qryTyp,
  ordAmt: actualPayAmt,
  finTime: createTime,
  userName: startUserName,
})

/** A request that was revoked or sent back sets its orders free, as does an invoice that failed or was voided. */
const isFree = ({ invoiceStatus }: Invoice) => ['03', '05', '06', '07'].includes(invoiceStatus)

/** The paid orders for which a company has no invoice yet. */
export function chargesOf(caller: Caller) {
  const taken = new Set(allOwn(invoices, caller).flatMap((invoice) => (isFree(invoice) ? [] : invoice.ordList)))
  const open = allOwn(queries, caller).filter((query) => isPaid(query) && !taken.has(query.carQryOrdNo))
  return newestFirst(open, 'createTime').map(asCharge)
}

function checked(ordList: string[], caller: Caller) {
  if (!ordList.length) refuse('请选择需要开票的订单')
  const open = chargesOf(caller)
  const chosen = [...new Set(ordList)].flatMap((number) => open.find(({ orderNo }) => orderNo === number) ?? [])
  return chosen.length === ordList.length ? chosen : refuse('所选订单已申请开票，请重新选择')
}

/** What an invoice over these orders would say. */
export function offer(ordList: string[], caller: Caller): InvoiceOffer {
  const { company } = caller
  const form = allOwn(tradeParties, caller).find(({ name }) => name === company.name)?.form
  return {
    compName: company.name,
    compPhone: company.phone,
    socialCreditCode: form?.socialCreditCode ?? '',
    openAccName: form?.openAccBank ?? '',
    accountNo: form?.accountNo ?? '',
    // A city that is a province too is named once.
    detailAddress: [...new Set([form?.compProvince, form?.compCity, form?.compDistrict, form?.detailAddress])].join(''),
    emailAddress: form?.emailAddress ?? '',
    invoiceContent: '*信息技术服务*增值服务费',
    invoiceAmount: sumOf(checked(ordList, caller).map(({ ordAmt }) => ordAmt)),
  }
}

export function askForInvoice(form: InvoiceRequest, caller: Caller) {
  const { ordList, invoiceCategory, headType, remarks, emailAddress, ...title } = form
  const { invoiceAmount, invoiceContent, compName, socialCreditCode } = offer(ordList, caller)
  if (!emailAddress) refuse('请填写电子邮箱')
  if (invoiceCategory === '01' && !(title.openAccName && title.accountNo && title.detailAddress && title.compPhone))
    refuse('专用发票需填写完整的开票信息')
  return invoices.add({
    ...title,
    invoiceCategory,
    headType,
    remarks,
    emailAddress,
    compName,
    socialCreditCode,
    invoiceAmount,
    invoiceContent,
    ordList,
    id: newNumber('KP'),
    applyNo: newNumber('FP'),
    compId: caller.company.id,
    invoiceStatus: '02',
    applyTime: now(),
  })
}

/** The request as somebody finds it who looks for its invoice. */
export function lookAt(invoice: Invoice) {
  if (invoice.invoiceStatus === '02' && isDecided(invoice))
    invoice.invoiceStatus = isSentBack(invoice.remarks) ? '07' : '04'
  return invoice
}

export function shownInvoice({ ordList, ...invoice }: Invoice): InvoiceRecord {
  const detailList = ordList.map((number) => asCharge(queries.get(number)!))
  return { ...invoice, ordNum: ordList.length, detailList }
}
