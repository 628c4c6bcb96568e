import { payOrder } from '@/api/carPay'
import { payUrl } from '@/api/valuation'
import { answer, refuse } from './core/answer'
import { newNumber, Records } from './core/records'
import type { Caller } from './core/sessions'

/** Valuations and reports that were ordered and wait to be paid. */
const unpaid = new Records<{ carQryOrdNo: string; compId: string; payAmt: number }>('carQryOrdNo', () => [
  { carQryOrdNo: 'CX1001', compId: 'C1001', payAmt: 39 },
])

function unpaidOf(carQryOrdNo: string, { company }: Pick<Caller, 'company'>) {
  const order = unpaid.get(carQryOrdNo)
  return order?.compId === company.id ? order : refuse('查询订单不存在')
}

answer(payUrl, ({ carQryOrdNo }, context) => ({ payAmt: unpaidOf(carQryOrdNo, context).payAmt }))

answer(payOrder, ({ carQryOrdNo }, context) => {
  unpaidOf(carQryOrdNo, context)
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
