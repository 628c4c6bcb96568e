import type { PaymentOption } from '@/api/carPay'
import type { PlacedQuery } from '@/api/queryOrder'
import { queryAt } from '@/dict/queryOrder'
import { refuse } from '../core/answer'
import { newNumber } from '../core/records'
import type { Caller } from '../core/sessions'
import { now } from '../core/time'
import { carOf } from './cars'
import { channelOf, priceOf, takeUse } from './prices'
import { begin, queries, type QueryOrder } from './store'

type Wanted = Pick<QueryOrder, 'qryTyp' | 'vinNo'> & Partial<QueryOrder>

function place(wanted: Wanted, { user, company }: Caller, payment: Pick<QueryOrder, 'actualPayAmt' | 'payType'>) {
  const compId = company.id
  return queries.add({
    carQryOrdNo: newNumber('CX'),
    outTradeNo: newNumber('WX'),
    compId,
    ordSts: queryAt.paying,
    createTime: now(),
    startUserName: user.name,
    modelNm: carOf({ vinNo: wanted.vinNo, compId }).model.modelName,
    ...payment,
    ...wanted,
  })
}

/** Orders from the chosen channel, to be paid by WeChat or with one use of its package. */
export function placeAtChannel(
  wanted: Wanted,
  { cnlCode, payType }: { cnlCode?: string; payType: PaymentOption },
  caller: Caller,
): PlacedQuery {
  const { price, productCode, ...channel } = channelOf(wanted.qryTyp, cnlCode)
  const isPackage = payType === 'package'
  if (isPackage) takeUse(`${productCode}_${channel.cnlCode}`, caller)
  const query = place(wanted, caller, { actualPayAmt: isPackage ? 0 : price, payType })
  const { carQryOrdNo, outTradeNo } = query
  if (!isPackage) return { carQryOrdNo, outTradeNo }
  begin(query)
  return { carQryOrdNo }
}

/** Has a car of the company inspected at once, at no price. */
export function placeInspection({ vinNo }: Pick<QueryOrder, 'vinNo'>, caller: Caller) {
  begin(place({ qryTyp: '07', vinNo }, caller, { actualPayAmt: 0, payType: 'package' }))
}

/** Orders at the usual price, to be paid at the cashier desk, unless a voucher covers it all. */
export function placeWithVoucher(wanted: Wanted, couponCode: string | undefined, caller: Caller) {
  if (!wanted.vinNo) refuse('请输入VIN码')
  const query = place(wanted, caller, {
    actualPayAmt: priceOf(wanted.qryTyp, couponCode).actualTotalFee,
    payType: 'wxpay',
  })
  const payUrlFlag = query.actualPayAmt !== 0
  if (!payUrlFlag) begin(query)
  return { carQryOrdNo: query.carQryOrdNo, payUrlFlag }
}
