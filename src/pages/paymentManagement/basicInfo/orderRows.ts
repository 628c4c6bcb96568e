import type { PaymentOrder } from '@/api/paymentManagement'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import { ownerAccPropertyClass } from '@/dict/general'
import { payBackStates, purposeOf } from '@/dict/payment'
import { navigateTo } from '@/platform/pages'
import { parseCopy } from '@/utils/common'
import { kindOfOrder } from '@/utils/orderPage'

type Row = RecordRow<PaymentOrder>

const isDaily = ({ feeType }: PaymentOrder) => feeType === 'DAILY_EXPENSES'
const isForCar = (order: PaymentOrder) => !isDaily(order)
const isOfPurchase = ({ bizScene }: PaymentOrder) => bizScene === '02'
const takesCar = ({ purcCarReplaceFlg }: PaymentOrder) => purcCarReplaceFlg === 'Y'

/** A tap anywhere on the row copies too. */
const copied = (label: string, field: 'carOrderNo' | 'vinNo'): Row => ({
  label,
  value: field,
  copy: true,
  icon: '',
  shown: isForCar,
  tap: ({ [field]: text }) => text && parseCopy(text),
})

/** An application for fees has a number there too, but no page of a purchase. */
function openPurchase({ payChannelNo }: PaymentOrder) {
  if (!payChannelNo) return
  void parseCopy(payChannelNo)
  if (kindOfOrder(payChannelNo) === 'groupPurchase')
    return navigateTo('/pages/carGroupBuying/index', { carCtrlOrdNo: payChannelNo })
}

/** What an order is for and how much of it is paid. */
export const orderRows: Row[] = [
  copied('订单编号', 'carOrderNo'),
  { label: '订单编号', value: 'payChannelNo', shown: isDaily, tap: openPurchase },
  {
    label: '费用归属方',
    value: 'feeAttributeName',
    shown: (order) => isDaily(order) && order.bizScene === '01',
  },
  {
    label: '交易模式',
    value: 'ownerAccProperty',
    codes: ownerAccPropertyClass,
    shown: (order) => isForCar(order) || isOfPurchase(order),
  },
  { label: '交易方', value: 'traderName', optional: true },
  {
    label: '经纪方',
    value: 'brokerName',
    shown: ({ ownerAccProperty, brokerName }) => ownerAccProperty === 'PRIVATE' && brokerName,
  },
  copied('VIN码', 'vinNo'),
  { label: '付款类型', value: (order) => (isOfPurchase(order) ? '集采付款' : purposeOf(order.jrnType)) },
  { label: '采购价(元)', value: 'purcPrice', money: true, shown: takesCar },
  { label: '采购置换车', value: 'purcReplaceCarVinNo', shown: takesCar },
  { label: '采购抵扣金额(元)', value: 'replaceCarPurcDdtAmt', money: true, shown: takesCar },
  { label: '应付款金额(元)', value: 'totalPayAmount', money: true },
  { label: '已付款金额(元)', value: 'paidAmount', money: true },
  { label: '未付款金额(元)', value: 'unpaidAmount', money: true, bold: true },
]

/** The same of an order that comes from an application for fees, which tells the rest. */
export const feeRows: Row[] = [
  { label: '应付款金额(元)', value: 'totalPayAmount', money: true },
  { label: '未付款金额(元)', value: 'unpaidAmount', money: true, bold: true },
]

/** What has come back of it. */
export const payBackRows: Row[] = [
  { label: '付款退回金额(元)', value: 'payRefundAmt', money: true },
  { label: '付款退回状态', value: 'payRefundSts', codes: payBackStates },
]
