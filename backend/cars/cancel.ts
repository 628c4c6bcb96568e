import type { Caller } from '../core/sessions'
import { flowType, startFlow } from '../core/workflow'
import { goOn, move, nextOf } from './moves'
import type { Order } from './record'
import { cardOf, reached } from './shown'
import { orderOfFlow } from './store'

/** From which status on a cancellation has to be approved, and by which kind of approval. */
const cancellations = {
  purcCancelStatus: { move: 'cancelPurchase', late: '07', type: '390' },
  sellCancelStatus: { move: 'cancelSale', late: '10', type: '400' },
} as const
type Cancellation = keyof typeof cancellations

for (const [field, { move: name, type }] of Object.entries(cancellations))
  flowType({
    code: type,
    effect(flow, result) {
      const order = orderOfFlow(flow)
      delete order[field as Cancellation]
      const { cancelReason, cancelOperatorName } = flow.record as Partial<Order>
      if (result === 'S') move(order, name, { cancelReason, cancelOperatorName })
      else goOn(order)
    },
    sampleState: (car) => (car[field as Cancellation] === 'P' ? 'TO_AUDIT' : undefined),
  })

/** Cancels the purchase or the sale of a car. Answers what its user should be told, if anything. */
export function cancel(order: Order, field: Cancellation, caller: Caller, cancelReason?: string) {
  const { move: name, late, type } = cancellations[field]
  const changes = { cancelReason, cancelOperatorName: caller.user.name }
  if (!reached(order, late)) {
    move(order, name, changes)
    return null
  }
  nextOf(order, name)
  order[field] = 'P'
  startFlow(type, caller, { ...cardOf(order), ...changes })
  return '取消申请已提交，请等待审核'
}
