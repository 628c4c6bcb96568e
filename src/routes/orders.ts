import { page } from './page'

/** A car order, the lists of orders and their records. */
export const orders = {
  'pages/orderDetail/index': page<{
    carOrderNo: string
    /** the buyer's intention from which the order was opened */
    intenNo?: string
  }>({ title: '订单交易详情', refresh: 'circle' }),
  'pages/orderDetail/payApply': page({ title: '打款申请' }),
  'pages/orderDetail/addSelfColl': page({ title: '新增线下收款' }),
  'pages/orderDetail/paySelectCollPreson': page({ title: '选择收款人' }),
  'pages/orderDetail/payCollPerson': page({ title: '收款人信息' }),
  'pages/orderDetail/payMentInfo': page({ title: '费用详情' }),
  'pages/orderDetail/collMentInfo': page({ title: '线下收款详情' }),
  'pages/viewDetails/index': page({ title: '查看详情' }),
  'pages/viewDetails/purcPayInfo': page({ title: '采购付款信息' }),
  'pages/viewDetails/sellPayInfo': page({ title: '出售收款信息' }),
  'pages/viewDetails/payPoofTable': page({ title: '付款单据' }),
  'pages/viewDetails/sellPayTable': page({ title: '收款单据' }),
  'pages/viewDetails/payeeDetail': page({ title: '收款人详情' }),
  'pages/viewDetails/carConfig': page({ title: '车辆配置' }),
  'pages/viewDetails/partList': page({ title: '合伙信息' }),
  'pages/viewDetails/collPersonDetail': page({ title: '收款人信息' }),
  'pages/viewDetails/updateSource': page({ title: '修改来源信息' }),
  'pages/viewDetails/installmentInfo': page({ title: '修改分期信息' }),
  'pages/carEnter/index': page<{
    carOrderNo: string
    /** how far the transfer has come */
    carEndorseSts?: string
    vinNo?: string
    carBrand?: string
  }>({ title: '买入过户信息' }),
  'pages/indent/orderQuery/orderQuery': page({ title: '订单查询', customBar: true, refresh: 'circle' }),
  'pages/indent/orderQuery/queryPages': page<{ filterTypes?: string; toPageKey?: string }>({
    title: '筛选',
    answers: true,
  }),
  'pages/indent/orderQuery/allOrderQuery': page({ title: '订单列表', button: { text: '配置列表' }, refresh: true }),
  'pages/indent/tabConfig/list': page({ title: '配置订单列表' }),
  'pages/indent/tabConfig/add': page({ title: '订单列表规则' }),
  'pages/indent/tabConfig/orderList': page({ customBar: true }),
  'pages/carConfig/index': page<{ carOrderNo: string }>({ title: '更换配置' }),
  'pages/carConfig/customConfig': page<{}>({ title: '自定义配置', answers: true }),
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
