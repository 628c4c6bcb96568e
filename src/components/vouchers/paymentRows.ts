/*
 * Describes the rows that show a payment wherever it is listed, with two helpers that take just
 * the fields they need. Each row is plain data that names a field of the payment and how to render
 * it. The voucher row names no field: a tap on it opens the voucher table through
 * `openVoucherTable`.
 */
import type { AppliedPayment } from '@/api/orderPayment'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import { fileTypes } from '@/dict/fileTypes'
import { isPaid, paidBy, payMethods } from '@/dict/payment'
import { navigateTo } from '@/platform/pages'

export const openVoucherTable = ({ ordNo }: Pick<AppliedPayment, 'ordNo'>) =>
  navigateTo('/pages/viewDetails/payPoofTable', { ordNo })

/** Whether the bank itself tells of the payment. */
export const hasBankProof = (payment: Pick<AppliedPayment, 'payMode' | 'paySts'>) =>
  isPaid(payment) && (payment.payMode === paidBy.electronicAccount || payment.payMode === paidBy.bank)

type Row = RecordRow<
  Pick<AppliedPayment, 'ordNo' | 'payAmount' | 'payMode' | 'accName' | 'payApplyKvrsFileDtoList' | 'paySts'>
>

/** Rows of a payment that are the same wherever it is listed. */
export const amount: Row = { label: '付款金额(元)', value: 'payAmount', money: true, bold: true }
/**
 * The record holds a code, which `payMethods` turns into the words shown.
 */
export const method: Row = { label: '付款方式', value: 'payMode', codes: payMethods }
export const account: Row = { label: '账户名称', value: 'accName' }
export const proofs: Row = { label: '申请凭证', value: 'payApplyKvrsFileDtoList', files: fileTypes.paymentApplication }
export const voucher: Row = { label: '付款单据', link: true, tap: openVoucherTable }
