import { payOrder } from '@/api/carPay'
import { payUrl } from '@/api/valuation'
import { answer, refuse } from './core/answer'
import { findOwn, newNumber, Records } from './core/records'
import type { Caller } from './core/sessions'

/** Valuations and reports that were ordered and wait to be paid. */
const unpaid = new Records<{ carQryOrdNo: string; compId: string; payAmt: number }>('carQryOrdNo', () => [
  { carQryOrdNo: 'CX1001', compId: 'C1001', payAmt: 39 },
])

const unpaidOf = (carQryOrdNo: string, caller: Caller) =>
  findOwn(unpaid, carQryOrdNo, caller) ?? refuse('查询订单不存在')

answer(payUrl, ({ carQryOrdNo }, caller) => ({ payAmt: unpaidOf(carQryOrdNo, caller).payAmt }))

answer(payOrder, ({ carQryOrdNo }, caller) => {
  unpaidOf(carQryOrdNo, caller)
  return {
    appid: 'wx0000000000000000',
    partnerId: '1600000000',
    prepayId: newNumber('wx'),
    packageStr: 'Sign=WXPay',
    nonceStr: newNumber('N'),
    timestamp: String(Math.floor(Date.now() / 1000)),
    sign: 'SAMPLE',
  }
})
