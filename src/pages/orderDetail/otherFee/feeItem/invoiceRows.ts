/*
 * Describes, as data, which rows show an invoice: a short and a full list for its content, one for
 * each of its lines and one for its upload. A row's value is either the name of a field or a
 * function of the record. Flags such as money, copy, codes and statuses tell how the value is
 * shown.
 */
import type { FeeInvoice, InvoiceContent } from '@/api/recognition'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import { invoiceChecks, invoiceStatuses } from '@/dict/fees'
import { fileTypes } from '@/dict/fileTypes'
import { formatTime } from '@/utils/format'

const row = (label: string, value: RecordRow<InvoiceContent>['value']) => ({ label, value })
/**
 * Meant for numbers, addresses and accounts that a user wants to take elsewhere; names use row
 * instead.
 */
const copied = (label: string, value: RecordRow<InvoiceContent>['value']) => ({ label, value, copy: true })

const buyer = [row('购买方名称', 'invoiceBcompany'), copied('购买方纳税人识别号', 'invoiceBcode')]
const code = copied('发票代码', 'invoiceId')
/**
 * The same row object stands in the short and the full list, as do code and the rows of the buyer,
 * so a change here shows in both.
 */
const total = { ...row('价税合计', 'invoiceTotalamountlower'), money: true }

export const shortRows: RecordRow<InvoiceContent>[] = [...buyer, code, total]

/**
 * The date is the one value that is computed, because it has to be formatted first.
 */
export const allRows: RecordRow<InvoiceContent>[] = [
  ...buyer,
  copied('购买方地址电话', 'invoiceBaddress'),
  copied('购买方开户行及账号', 'invoiceBaccount'),
  row('销售方名称', 'invoiceScompany'),
  copied('销售方纳税人识别号', 'invoiceScode'),
  copied('销售方地址电话', 'invoiceSaddress'),
  copied('销售方开户及账号', 'invoiceSaccount'),
  copied('校验码', 'invoiceVcode'),
  code,
  copied('发票号码', 'invoiceNumber'),
  row('开票日期', ({ invoiceDate }) => formatTime(invoiceDate)),
  total,
  { ...row('税额', 'invoiceTotaltax'), money: true },
]

/**
 * Typed by an element of the invoice's detail list, so these rows are applied to one line at a
 * time.
 */
export const lineRows: RecordRow<InvoiceContent['invoiceDetailInfoRspVos'][number]>[] = [
  { label: '项目明细', value: 'detailName' },
  { label: '规格型号', value: 'detailType' },
  { label: '数量', value: 'detailCount' },
  { label: '金额', value: 'detailAmount', money: true },
  { label: '税率', value: 'detailRate' },
  { label: '税额', value: 'detailtax', money: true },
]

/**
 * Partial allows for a record in which some of these fields aren't filled yet.
 */
export const uploadRows: RecordRow<Partial<FeeInvoice>>[] = [
  { label: '发票文件', value: 'kvrsFileRespVos', files: fileTypes.invoice },
  { label: '上传人', value: 'uploadUserName' },
  { label: '上传时间', value: 'uploadTime' },
  { label: '发票状态', value: 'invoiceStatus', codes: invoiceStatuses },
  { label: '发票校验', value: 'invoiceCheckStatus', statuses: invoiceChecks },
]
