/*
 * Declares the pages for paying, collecting and refunding, with what each may receive and answer.
 * Data reach a page in two ways: short values as text in its query, whole records such as the
 * `seen` order by handing over. The filter page uses both, and its answer has the type of the
 * filter it was handed. Entries without type arguments take any text fields, so the compiler
 * doesn't check the names of their query keys.
 */
import type { PaymentFilter, PaymentOrder } from '@/api/paymentManagement'
import type { ReceiptState } from '@/dict/collection'
import type { PayMode } from '@/dict/payment'
import { filterPage, page } from './page'

/**
 * Base of the payment queries, which extend it or add fields with `&`; a change here reaches each
 * of them. Openers must name `ordNo`, but `Given` still admits null or undefined as its value.
 */
interface Payment {
  /** a payment order, one of its payments, or a batch */
  ordNo: string
}

/**
 * Both `passFlag` and `type` are optional and independent for the compiler, which accepts neither
 * or both. An opener has to pick the one that fits its case.
 */
interface PaymentCheck extends Payment {
  /** "01" passes a payment, "02" refuses it */
  passFlag?: '01' | '02'
  /** "reject": it is sent back before it was handled */
  type?: 'reject'
  /**
   * Goes along with the inherited `ordNo`. Both are plain strings, so swapping the two numbers
   * compiles without complaint.
   */
  carOrderNo?: string
  /**
   * An empty string is allowed besides leaving it out, so a test for undefined alone would take ""
   * for a mode.
   */
  payMode?: PayMode | ''
}

/** Payments, collections and the cashier. */
export const money = {
  'pages/pay/index': page<{
    /** what is paid or signed: "pay" an order, "sign" for the wallet, "STD" that of an account, "finance" */
    src?: string
    /**
     * Optional like the rest of this query, and nothing in the types links it to a value of `src`.
     */
    carOrderNo?: string
    /**
     * Any text compiles here, unlike `sts` of the collection sub-orders, which is held to
     * `ReceiptState`.
     */
    ordSts?: string
    /**
     * A price as text: 50000 arrives as "50000", and adding 1 without converting gives "500001".
     */
    buyerPrice?: string
    /**
     * The account pages of `company` use the same key in queries of their own, so renaming it here
     * doesn't rename it there.
     */
    elecCustId?: string
    /** an address that the opener has got already */
    financeUrl?: string
  }>({ title: '我的钱包' }),
  'pages/posBalance/index': page({ title: '账户管理' }),
  'pages/posBalance/dealList': page({ title: '交易查询', refresh: 'circle' }),
  'pages/cashierDesk/CashierDesk': page<{ carQryOrdNo: string }>({ title: '收银台' }),
  'pages/mercCollectionMent/collList/index': page<{}>({ title: '收款管理', refresh: true }),
  'pages/mercCollectionMent/collList/queryPages': page({ title: '收款筛选' }),
  'pages/mercCollectionMent/collAdd/index': page<{ carBatchSellNo?: string }>({ title: '快捷收款' }),
  'pages/mercCollectionMent/collAdd/selectCar': page({ title: '选择车辆' }),
  'pages/mercCollectionMent/collDetail/index': page<{ bizNo: string }>({ title: '收款详情', refresh: true }),
  'pages/mercCollectionMent/collRefund/refundDetail': page({ title: '退款详情' }),
  'pages/mercCollectionMent/collAdd/feeList': page({ title: '选择费用项' }),
  'pages/mercCollectionMent/collRefund/index': page({ title: '申请退款' }),
  'pages/mercCollectionMent/collDetail/collSubOrdList': page<{
    /**
     * Required, while `sts` may be missing or empty; the list is narrowed by state only when one
     * is given.
     */
    bizNo: string
    /** all without one */
    sts?: ReceiptState | ''
  }>({ title: '收款详情' }),
  'pages/multiCarFeeCarList/multiCarFeeCarList': page({ title: '多车收款列表', refresh: 'circle' }),
  'pages/paymentManagement/list': page<{}>({ title: '', button: { text: '批量付款' }, refresh: true }),
  'pages/paymentManagement/basicInfo': page<Payment>({ title: '' }),
  'pages/paymentManagement/payDispose': page<Payment>({ title: '' }),
  'pages/paymentManagement/payPoofTable': page<Payment>({ title: '付款单据' }),
  'pages/paymentManagement/offlineProof': page<Payment & { type?: 'batch' }>({ title: '付款凭证' }),
  'pages/paymentManagement/launchPay': page<Payment>({ title: '发起付款' }),
  'pages/paymentManagement/mergeList': page<{}>({ title: '批量付款', refresh: true }),
  'pages/paymentManagement/mergepay': page<Payment & { carOrderNo?: string }>({ title: '付款处理' }),
  'pages/paymentManagement/previewFile': page<{ src: string }>({ title: '查看凭证' }),
  'pages/paymentManagement/bankPay': page<Payment & { type?: 'fin' }>({ title: '银企直联付款' }),
  'pages/paymentManagement/queryPages': filterPage<PaymentFilter, { type: '01' | '02' }>({
    title: '筛选',
  }),
  'pages/paymentManagement/payBack': page<Payment & { carOrderNo?: string; feeCode?: string }>({
    title: '发起付款退回',
  }),
  'pages/paymentManagement/payCheck': page<PaymentCheck, never, { seen: PaymentOrder }>({ title: '处理意见' }),
  'pages/sellCollMent/list': page({ customBar: true, refresh: 'circle' }),
  'pages/sellCollMent/basicInfo': page({ title: '售车收款' }),
  'pages/sellCollMent/addSelfColl': page({ title: '售车款信息' }),
  'pages/sellCollMent/rejectInfo': page({ title: '拒绝原因' }),
  'pages/sellCollMent/queryPages': page({ title: '订单筛选' }),
  'pages/collectionMent/collRefund/refundDetail': page({ title: '退款详情' }),
  'pages/collectionMent/collDetail/index': page<{
    /**
     * The key is `id` here but `bizNo` on the other collection detail page, so a query can't be
     * reused between the two routes.
     */
    id: string
    /** number of money that was asked back */
    prBizNo?: string
  }>({ title: '收款详情', refresh: true }),
  'pages/collectionMent/collDetail/refundMode': page({ title: '退款处理' }),
  /** Nothing in the app opens it. */
  'pages/collectionMent/collRefund/dealPayment': page<{ ordNo: string }>({ title: '付款处理' }),
  'pages/collectionMent/collDetail/orderCancel': page({ title: '处理意见' }),
  'pages/collectionMent/collList/index': page({ title: '收款管理', customBar: true, refresh: true }),
  'pages/collectionMent/collList/queryPages': page({ title: '收款筛选' }),
  'pages/collectionMent/collAdd/index': page({ title: '快捷收款' }),
  'pages/collectionMent/collAdd/selectCar': page({ title: '选择车辆' }),
  'pages/collectionMent/collAdd/feeList': page<{ catalogTyp: string }, { id: string; feeNm: string }>({
    title: '选择费用项',
  }),
  'pages/collectionMent/collRefund/index': page({ title: '申请退款' }),
}
