/*
 * Describes as data what payment orders and batches can be filtered by. A section ties an input to
 * one key of a filter, or to a pair of keys for a range, and the blank filters hold the empty
 * values for those keys. Payment orders get their sections from a function, since fees have more
 * of them than cars and the picking of a fee item is left to the caller. Batches make do with one
 * fixed list.
 */
import type { BatchFilter } from '@/api/batchPayment'
import { tradePersonList } from '@/api/paymentHandling'
import type { PaymentFilter } from '@/api/paymentManagement'
import type { OptionsLoader } from '@/components/shapes/car-filter-page/filterOptions'
import type { FilterSection } from '@/components/shapes/car-filter-page/filterSections'
import { feeTypes, settlements } from '@/dict/fees'
import { yesNo } from '@/dict/general'
import { batchFlags, payBackStates } from '@/dict/payment'
import { emptyTexts } from '@/utils/emptyTexts'
import type { Kind } from './tabs'

/** The filter of payment orders without any condition. */
export const emptyFilter = (): PaymentFilter => ({
  jrnType: '',
  batchPay: '',
  settleType: '',
  createBy: '',
  payRefundStsList: [],
  feeType: '',
  receNm: '',
  latestUpdateDateStart: '',
  latestUpdateDateEnd: '',
  traderId: '',
  startPaymentTime: '',
  endPaymentTime: '',
})

/** Conditions that hold for fees only. */
export const withoutFees = emptyTexts(['settleType', 'feeAttribute', 'batPayFlag', 'batFlag', 'batchPayNo'])

/**
 * Keyed by id, so the name is for display and the id identifies the party. If the answer has no
 * `allList`, the map is empty instead of the call failing; of two entries with the same id the
 * later one wins.
 */
const parties: OptionsLoader = async () =>
  new Map((await tradePersonList({})).allList?.map(({ id, name }) => [id, name]))

type Section = FilterSection<PaymentFilter>

/**
 * Added at the end for kind "02" only. `batPayFlag` and `batFlag` are easily mixed up: the first
 * is about having been paid in a batch, the second about allowing it. All four fields are named in
 * `withoutFees` too, so a further one here probably belongs there as well.
 */
const ofFees: Section[] = [
  { title: '费用归属方', kind: 'select', field: 'feeAttribute', options: parties },
  { title: '是否批量付款', kind: 'radio', field: 'batPayFlag', options: batchFlags },
  { title: '是否支持批量付款', kind: 'radio', field: 'batFlag', options: yesNo },
  { title: '批量付款编号', kind: 'text', field: 'batchPayNo', placeholder: '请输入批量付款编号' },
]

/** `pick` lets the user pick a fee item, of what is paid or of what has come back. */
export const sectionsOf = (kind: Kind, pick: (filter: PaymentFilter, side: 'PAY' | 'INCOME') => unknown): Section[] => [
  { title: '费用项', kind: 'page', field: 'feeNm', open: (filter) => pick(filter, 'PAY') },
  { title: '付款退回状态', kind: 'checkbox', field: 'payRefundStsList', options: payBackStates },
  { title: '退回费用项', kind: 'page', field: 'refundFeeName', open: (filter) => pick(filter, 'INCOME') },
  { title: '结算类型', kind: 'radio', field: 'settleType', options: settlements },
  { title: '付款申请人', kind: 'text', field: 'createBy', placeholder: '请输入付款申请人' },
  { title: '收款人姓名', kind: 'text', field: 'receNm', placeholder: '请输入收款人姓名' },
  { title: '费用类型', kind: 'radio', field: 'feeType', options: feeTypes },
  { title: '付款申请时间', kind: 'dateRange', field: ['latestUpdateDateStart', 'latestUpdateDateEnd'] },
  { title: '交易方', kind: 'select', field: 'traderId', options: parties },
  { title: '付款完成日期', kind: 'dateRange', field: ['startPaymentTime', 'endPaymentTime'] },
  ...(kind === '02' ? ofFees : []),
]

/** What a list of batches can be narrowed by, besides its search for a payee. */
export type BatchConditions = Omit<BatchFilter, 'searchInfo'>

/**
 * A new object on each call, so that one drawer can't change the blank values of another.
 */
export const emptyBatchFilter = (): BatchConditions => ({
  ordNo: '',
  startHandlerTime: '',
  endHandlerTime: '',
  settleType: '',
  payNm: '',
})

/**
 * The fields cover the five keys of `emptyBatchFilter`. In the range the start comes before the
 * end, for keys and placeholders alike.
 */
export const batchSections: FilterSection[] = [
  { title: '批量付款编号', kind: 'text', field: 'ordNo', placeholder: '请输入批量付款编号' },
  {
    title: '处理时间',
    kind: 'dateRange',
    field: ['startHandlerTime', 'endHandlerTime'],
    placeholder: ['请选择开始时间', '请选择结束时间'],
    withTime: true,
  },
  { title: '结算类型', kind: 'radio', field: 'settleType', options: settlements },
  { title: '付款方', kind: 'text', field: 'payNm', placeholder: '请输入付款方' },
]
