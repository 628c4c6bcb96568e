import type { OrderFilter } from '@/api/carOrder'
import type { RecordedPayee } from '@/api/feePayee'
import type { RecordedPartner } from '@/api/fullRecord'
import type { OfferedPayee } from '@/api/orderPayment'
import type { Highlights } from '@/api/share'
import type { OrderListTab } from '@/api/userConfig'
import type { IncomeState } from '@/dict/collectionMode'
import type { ListedState } from '@/dict/payment'
import type { PurchaseType } from '@/dict/purchaseType'
import { filterPage, page } from './page'

interface PayeeChoice {
  carOrderNo: string
  /** "01" a person, "02" a company */
  sellerTyp: string
  purcTyp: PurchaseType | ''
  /** how partners pay the seller; "COP_PAY" all together */
  copartnerPayType: string
}

interface PaymentForm extends Partial<PayeeChoice> {
  carId?: string
  /** of a refused application that is sent again */
  ordTaskId?: string
}

interface OrderPayee {
  /** of the seller, see `PayeeChoice` */
  type?: string
  purcTyp?: PurchaseType | ''
  /** a payee that is changed, or the order of a new one */
  id?: string
  orderNo?: string
  add?: 'add'
}

interface Payments {
  /** payment order of the purchase */
  ordNo: string
  searchSts: ListedState
  purcTyp?: PurchaseType | ''
  copartnerPayType?: string
}

/** A car order, the lists of orders and their records. */
export const orders = {
  'pages/orderDetail/index': page<{
    carOrderNo: string
    /** the buyer's intention from which the order was opened */
    intenNo?: string
  }>({ title: '订单交易详情', refresh: 'circle' }),
  'pages/orderDetail/payApply': page<PaymentForm>({ title: '打款申请' }),
  'pages/orderDetail/addSelfColl': page<{ carOrderNo: string; traderId?: string }>({ title: '新增线下收款' }),
  'pages/orderDetail/paySelectCollPreson': page<PayeeChoice, OfferedPayee>({ title: '选择收款人' }),
  'pages/orderDetail/payCollPerson': page<OrderPayee>({ title: '收款人信息' }),
  'pages/orderDetail/payMentInfo': page<Payments>({ title: '费用详情' }),
  'pages/orderDetail/collMentInfo': page<{
    carOrderNo: string
    paySts: IncomeState
  }>({ title: '线下收款详情' }),
  'pages/viewDetails/index': page<{ carOrderNo: string; carId?: string; compName?: string }>({ title: '查看详情' }),
  'pages/viewDetails/purcPayInfo': page<{ carOrderNo: string }>({ title: '采购付款信息' }),
  'pages/viewDetails/sellPayInfo': page<{ carOrderNo: string }>({ title: '出售收款信息' }),
  'pages/viewDetails/payPoofTable': page<{ ordNo: string }>({ title: '付款单据' }),
  'pages/viewDetails/sellPayTable': page<{ ordNo: string }>({ title: '收款单据' }),
  'pages/viewDetails/payeeDetail': page<{ id: string }>({ title: '收款人详情' }),
  'pages/viewDetails/carConfig': page<{
    carId: string
    /** "0" shows the engine, "1" the electric motor */
    carType?: string
  }>({ title: '车辆配置' }),
  'pages/viewDetails/partList': page<{}, never, { partners?: RecordedPartner[] }>({ title: '合伙信息', answers: true }),
  'pages/viewDetails/collPersonDetail': page<
    { /** of a stored one */ id?: string },
    never,
    { payees?: RecordedPayee[] }
  >({
    title: '收款人信息',
    answers: true,
  }),
  'pages/viewDetails/updateSource': page<{
    /** the source of the car, or that of its buyer */
    type: 'purc' | 'sell'
    carOrderNo: string
  }>({ title: '修改来源信息' }),
  'pages/viewDetails/installmentInfo': page<{ carOrderNo: string }>({ title: '修改分期信息' }),
  'pages/carEnter/index': page<{
    carOrderNo: string
    /** how far the transfer has come */
    carEndorseSts?: string
    vinNo?: string
    carBrand?: string
  }>({ title: '买入过户信息' }),
  'pages/indent/orderQuery/orderQuery': page<{}>({
    title: '车辆售卖',
    button: { text: '批量出售' },
    refresh: 'circle',
  }),
  'pages/indent/orderQuery/queryPages': filterPage<OrderFilter, { filterTypes?: string }>({
    title: '筛选',
  }),
  'pages/indent/orderQuery/allOrderQuery': page<{}>({ title: '订单列表', button: { text: '配置列表' }, refresh: true }),
  'pages/indent/tabConfig/list': page<{}>({ title: '配置订单列表' }),
  'pages/indent/tabConfig/add': page<{}, OrderListTab, { /** one that is changed */ tab?: OrderListTab }>({
    title: '订单列表规则',
  }),
  'pages/indent/tabConfig/orderList': page<{}, never, { filter: OrderFilter }>({ title: '订单列表', answers: true }),
  'pages/carConfig/index': page<{ carOrderNo: string }, Highlights>({ title: '更换配置' }),
  'pages/carConfig/customConfig': page<{}, string>({ title: '自定义配置' }),
  'pages/carRecheck/index': page<{
    carOrderNo: string
    /** a recheck that is sent again */
    ordTaskId?: string
    needQueryDetail?: 'true'
  }>({ title: '车辆复检' }),
  'pages/carRecheck/carRecheckView': page<{ ordTaskId: string; recheckAuditSts: string }>({
    title: '车辆复检详情查看',
  }),
}
