/*
 * Declares the head of an order record as two columns of labelled rows. A row names a field of the
 * order or works out its text from it, and may carry a condition on the same order. The purchase
 * type splits the rows: an own purchase tells purchaser, trader and salesperson, while other
 * orders tell the car merchant instead.
 */
import type { OrderBase } from '@/api/fullRecord'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import { ownerAccPropertyClass } from '@/dict/general'
import { ordStsClass } from '@/dict/orderStatus'
import { boughtAs, purchaseTypes } from '@/dict/purchaseType'
import { toast } from '@/platform/toast'
import { codeEntry } from '@/utils/options'

type Row = RecordRow<OrderBase>

/**
 * An order without a purchase type counts as not own, so it shows the merchant row and none of the
 * rows for purchaser or salesperson.
 */
const isOwn: Row['shown'] = ({ purcTyp }) => purcTyp === boughtAs.own

/**
 * The tap changes nothing; it only tells what a settled account rules out.
 */
const explainAccounts = () => toast('已结账车辆不可发起车辆费用申请、整备申请和整备报销')

/** How far an order is and who has to do with it, in two columns. */
export const headerColumns: Row[][] = [
  [
    { label: '订单类型', value: ({ purcTyp }) => codeEntry(purchaseTypes, purcTyp) ?? '联合采购' },
    { label: '采购员', value: 'purcPerson', shown: isOwn },
    {
      label: '采购助理',
      value: 'purcOperator',
      optional: true,
      // An assistant who is the purchaser himself isn't told twice.
      shown: (order) => isOwn(order) && order.purcOperator !== order.purcPerson,
    },
    { label: '订单状态', value: 'ordSts', codes: ordStsClass },
    { label: '经纪方', value: 'brokerName', shown: ({ ownerAccProperty }) => ownerAccProperty === 'PRIVATE' },
    { label: '交易方', value: 'traderName', optional: true, shown: isOwn },
    { label: '创建时间', value: 'createTime' },
    { label: '预售人', value: 'bookSellerNm' },
  ],
  [
    { label: '交易模式', value: 'ownerAccProperty', codes: ownerAccPropertyClass },
    {
      label: '结账状态',
      value: 'checkoutStatus',
      codes: { Y: '已结账', N: '未结账' },
      icon: 'help',
      tap: explainAccounts,
    },
    { label: '采购部门', value: 'deptName', optional: true },
    { label: '销售负责部门', value: 'sellBelongDeptName' },
    { label: '销售部门', value: 'sellDeptName', optional: true },
    { label: '车商名称', value: 'carMercNm', shown: (order) => !isOwn(order) },
    { label: '销售员', value: 'salePerson', shown: isOwn },
    {
      label: '销售助理',
      value: 'sellOperator',
      optional: true,
      // The same comparison as for the purchaser, here against the salesperson.
      shown: (order) => isOwn(order) && order.sellOperator !== order.salePerson,
    },
  ],
]
