import { payDetails } from '@/api/orderPayment'
import type { Amount } from '@/utils/format'
import { goOn } from './cars/moves'
import { cardOf, shown } from './cars/shown'
import { orderOf, orderOfFlow } from './cars/store'
import { answer } from './core/answer'
import { sumOf } from './core/amounts'
import { flows, flowType, type State } from './core/workflow'

flowType({
  code: '100',
  effect(flow, result) {
    if (result !== 'S') return
    const order = orderOfFlow(flow)
    order.paidAmt = sumOf([order.paidAmt, flow.record.payAmt as Amount])
    goOn(order)
  },
  // Sellers are paid when the partners have paid in their shares.
  sampleState({ ordSts, copartnerSts }) {
    if (ordSts === '07') return copartnerSts === 'NO_COPARTNER' ? 'TO_AUDIT' : 'F'
  },
  sampleRecord: (car) => ({ ...cardOf(car), payAmt: car.notPayAmount }),
})

answer(payDetails, ({ carOrderNo }, context) => {
  const order = orderOf(carOrderNo, context)
  const { purcPrice, paidAmt, ordSts } = order
  const applications = flows.filter(({ type, record }) => type === '100' && record.carOrderNo === carOrderNo)
  const applied = (...states: State[]) =>
    sumOf(applications.filter(({ state }) => states.includes(state)).map(({ record }) => record.payAmt as Amount))
  const applyAmt = applied('TO_AUDIT')
  return {
    ordNo: `FK${carOrderNo.slice(2)}`,
    payAmount: purcPrice,
    applyAmt,
    receivedAmt: paidAmt,
    payRefundAmt: 0,
    amtInPayment: 0,
    refuseAmt: applied('F', 'BACK'),
    ordSts: applyAmt ? 'AUDIT_P' : undefined,
    // A car may be offered for sale before its seller has got everything.
    payFlg: ['07', '101'].includes(ordSts) || shown(order).notPayAmount ? 'Y' : 'N',
  }
})
