/*
 * Describes as data which rows the page of a payment shows, for the record rows to filter and
 * print. A row names a field or works its value out of the payment, and may carry a condition. The
 * rows about the request are a fixed list, while those about its handling come from a function,
 * since the receipt needs a tap handler from the caller.
 */
import type { PaymentProgress } from '@/api/orderPayment'
import { type RecordRow, rowsWhen } from '@/components/shapes/car-record-rows/recordRows'
import { fileTypes } from '@/dict/fileTypes'
import { isPaid, isSentBack, paidBy, paymentStates } from '@/dict/payment'
import { parseTime } from '@/utils/format'

type Row = RecordRow<PaymentProgress>

/**
 * Optional rows drop out when they have no value, so a payment with just a state and a date gives
 * two rows. The rows are copied, not changed.
 */
const knownOnly = (rows: Row[]) => rows.map((row): Row => ({ ...row, optional: true }))

/** Who is paid how much and for what, as far as it is known. */
export const paymentRows = knownOnly([
  { label: '付款状态', value: 'paySts', codes: { ...paymentStates, OC: '电子账户继续付款' } },
  { label: '交易主体', value: 'tradeBodyName' },
  { label: '费用归属方', value: 'feeAttributeName' },
  { label: '交易人', value: 'tradePersonName' },
  { label: 'VIN码', value: 'vinNo', copy: true },
  { label: '具体费用项', value: 'dictLabel', shown: ({ jrnType }) => jrnType === '04' },
  { label: '付款金额', value: 'payAmount', money: true, bold: true },
  { label: '付款申请人', value: 'createBy' },
  { label: '付款申请备注', value: 'payApplyRemarks' },
  { label: '收款人姓名', value: 'receNm', copy: true },
  { label: '收款银行卡号', value: 'receBankAcctNo', copy: true },
  { label: '银行卡开户行', value: 'receBankAcctNm' },
  { label: '银行卡开户行支行', value: 'receBankBranchNm' },
  { label: '申请时间', value: ({ createDate }) => parseTime(createDate) },
])

/** What the finance department has made of it, once it has been paid or sent back. */
export const handlingRows = (openReceipt: Row['tap']): Row[] => [
  { label: '拒绝原因', value: 'remarks', shown: isSentBack },
  ...rowsWhen<PaymentProgress>(isPaid, [
    { label: '处理备注', value: 'handleRemark' },
    ...rowsWhen<PaymentProgress>(
      ({ payMode }) => payMode === paidBy.hand,
      [
        { label: '付款凭证', value: 'kvrsFileDtoList', files: fileTypes.paymentProof },
        { label: '付款时间', value: ({ paymentTime }) => parseTime(paymentTime) },
      ],
    ),
    {
      label: '电子回单',
      link: true,
      // Counts on top of the isPaid around it: a payment in state OP by way 07 has no receipt row
      // yet.
      shown: ({ payMode }) => payMode === paidBy.electronicAccount || payMode === paidBy.bank,
      tap: openReceipt,
    },
  ]),
]
