/*
 * Says how a single payment within a batch is displayed and how far its money has come.
 * `batchStates` gives the wording of the state, with two names of its own over the general ones.
 * `hasArrived` is the stricter test and decides on the proof, while `hasGone` builds on it and
 * also accepts money that is still moving.
 */
import type { BatchEntry } from '@/api/batchPayment'
import { type RecordRow, rowsWhen } from '@/components/shapes/car-record-rows/recordRows'
import { payeeLevels } from '@/dict/fees'
import { paidBy, paymentAt, paymentStates, payOrderAt } from '@/dict/payment'
import { isOneOf, labelsOf } from '@/dict/statuses'
import type { Codes } from '@/dict/types'
import { navigateTo } from '@/platform/pages'

/** A batch and its payments (`paySts`, `subStatus`). */
export const batchStates: Codes = { ...paymentStates, U: '待处理', S: '付款成功' }

/**
 * The sub-status may be a code of the pay order or of the payment, so both codes for paid count.
 */
const hasArrived = ({ subStatus }: BatchEntry) => isOneOf(subStatus, payOrderAt.paid, paymentAt.paid)

/** Whether its money is with the payee, or on its way. */
export const hasGone = (entry: BatchEntry) =>
  hasArrived(entry) || isOneOf(entry.subStatus, paymentAt.onItsWay, paymentAt.toFinish)

type Row = RecordRow<BatchEntry>

/**
 * Decides which of the two rows labelled 订单编号 applies: daily expenses use `payChannelNo` and drop
 * the rows about the car and its parties, other fees use `carOrderNo`.
 */
const isDaily = ({ feeType }: BatchEntry) => feeType === 'DAILY_EXPENSES'

/** One of the payments of a batch. */
export const entryRows = (showProof: Row['tap']): Row[] => [
  ...rowsWhen<BatchEntry>(
    (entry) => !isDaily(entry),
    [
      { label: '订单编号', value: 'carOrderNo', copy: true, optional: true },
      { label: 'VIN码', value: 'vinNo', copy: true, optional: true },
      { label: '交易方', value: 'traderName', optional: true },
      { label: '经纪方', value: 'brokerName', optional: true },
    ],
  ),
  { label: '订单编号', value: 'payChannelNo', copy: true, optional: true, shown: isDaily },
  { label: '具体费用项', link: true, tap: ({ ordNo }) => navigateTo('/pages/feeApplyMent/feeDetail', { ordNo }) },
  { label: '付款金额', value: 'payAmount', money: true, optional: true },
  { label: '付款申请人', value: 'createBy', optional: true },
  { label: '付款申请备注', value: 'payApplyRemarks', optional: true },
  { label: '收款人姓名', value: 'payeeName', optional: true },
  { label: '收款账户类型', value: 'payeeLevel', codes: labelsOf(payeeLevels), optional: true },
  { label: '收款银行卡号', value: 'payeeAccountNo', optional: true },
  { label: '银行卡开户行', value: 'payeeBank', optional: true },
  { label: '申请时间', value: 'createTime', optional: true },
  { label: '付款状态', value: 'subStatus', codes: batchStates, optional: true },
  {
    label: '查看凭证',
    link: true,
    // Payments by other modes have no such link, nor has a bank payment on its way, even though
    // `hasGone` is true for it.
    shown: (entry) => entry.payMode === paidBy.bank && hasArrived(entry),
    tap: showProof,
  },
]
