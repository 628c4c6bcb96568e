/*
 * Decides which rows a list of payments shows, by the state that the list stands for. Rows common
 * to several states are declared once, some of them derived from those in paymentRows, and
 * appliedRows puts them in order for the state. The shown functions then look at the single
 * payment, so that two payments in the same list can differ in their rows.
 */
import type { AppliedPayment } from '@/api/orderPayment'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import {
  account,
  amount,
  hasBankProof,
  method,
  openVoucherTable,
  proofs,
  voucher,
} from '@/components/vouchers/paymentRows'
import { openFlowRecord } from '@/composables/useFlow'
import { fileTypes } from '@/dict/fileTypes'
import { listedAs, type ListedState, payStsClass } from '@/dict/payment'
import type { Codes } from '@/dict/types'
import { navigateTo } from '@/platform/pages'
import { isCarOrder } from '@/utils/orderPage'

type Row = RecordRow<AppliedPayment>

const auditStsClass: Codes = {
  TO_COMMIT: '待提交',
  TO_AUDIT: '待审核',
  S: '审核通过',
  F: '审核拒绝',
  BACK: '审核回退',
}

/** Group purchases have their payments in the same lists. */
export const isOfCarOrder = ({ carOrderNo }: AppliedPayment) => isCarOrder(carOrderNo)

const appliedProofs: Row = { ...proofs, optional: true }
/**
 * Tied to ordNo: a payment without one gets no voucher row.
 */
const appliedVoucher: Row = { ...voucher, shown: ({ ordNo }) => ordNo }
const audit: Row = {
  label: '审核状态',
  value: 'auditSts',
  codes: auditStsClass,
  link: true,
  // The tap needs procInsId to open the flow, so without it the row is left out.
  shown: ({ procInsId }) => procInsId,
  tap: ({ procInsId }) => openFlowRecord(procInsId),
}
/**
 * The state reads the same in both lists that show it, but leads elsewhere: a paid payment to its
 * details, a refused one to the voucher table.
 */
const state = (tap: Row['tap']): Row => ({
  label: '付款状态',
  value: 'paySts',
  codes: payStsClass,
  link: true,
  optional: true,
  tap,
})
const order: Row = {
  label: '订单信息',
  link: true,
  shown: isOfCarOrder,
  tap: ({ carOrderNo }) => navigateTo('/pages/viewDetails/index', { carOrderNo }),
}
const paidProofs: Row = { label: '付款凭证', value: 'kvrsFileDtoList', files: fileTypes.paymentProof, optional: true }

interface Given {
  /** names of the company's payment types, once they are known */
  types?: Codes
  viewPayPoof: Row['tap']
}

/** What each list tells of a payment: applied for, to be paid, paid or refused. */
export function appliedRows(searchSts: ListedState | '', { types = {}, viewPayPoof }: Given): Row[] {
  // Made at each call, because the names of the types can arrive later; until then codes is an
  // empty map.
  const purpose: Row[] = [
    { label: '收款人', value: 'receNm' },
    { label: '款项类型', value: 'paymentType', codes: types, optional: true },
    { label: '申请备注', value: 'payApplyRemarks' },
    order,
  ]
  switch (searchSts) {
    // Two rows here are labelled 付款凭证: one shows the files of the payment, the other links to the
    // bank's proof where hasBankProof holds.
    case listedAs.paid:
      return [
        amount,
        method,
        account,
        appliedProofs,
        paidProofs,
        { label: '付款凭证', link: true, shown: hasBankProof, tap: viewPayPoof },
        appliedVoucher,
        audit,
        state(({ ordNo }) => navigateTo('/pages/feeApplyMent/payDetail', { ordNo })),
        { label: '付款时间', value: 'updateDate' },
        ...purpose,
      ]
    // Leaves purpose out, and with it payee, type and remark, so order has to be added by itself.
    case listedAs.refused:
      return [
        amount,
        appliedProofs,
        appliedVoucher,
        audit,
        state(openVoucherTable),
        { label: '拒绝时间', value: 'refuseTime' },
        { label: '拒绝原因', value: 'refuseReason' },
        order,
      ]
    default:
      return [amount, appliedProofs, audit, ...purpose]
  }
}
