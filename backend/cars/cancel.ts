import { approvals } from '@/dict/approval'
import { contractFor } from '@/dict/contractTypes'
import { at } from '@/dict/orderStatus'
import { money } from '@/utils/format'
import { endResigning } from '../agreements/resignings'
import { type Agreement } from '../agreements/store'
import type { Caller } from '../core/sessions'
import { summary, tradedIn } from '../core/summary'
import { dropFlows, type Flow, flows, flowType, startFlow } from '../core/workflow'
import { dropWaiting, payments } from '../payments/purchasePayments'
import { endOpen } from './appliedContracts'
import { endDeposits } from './deposits'
import { endOfPurchase, endOfSale } from './exchanges'
import { endShare } from './leaving'
import { goOn, move, nextOf } from './moves'
import { cashOf, paidToSeller } from './owed'
import type { Order } from './record'
import { cardOf } from './shown'
import { endSettlements } from './settlements'
import { reached } from './status'
import { orderOfFlow, orders } from './store'

/** From which status on a cancellation has to be approved, and by which kind of approval. */
const cancellations = {
  purcCancelStatus: {
    move: 'cancelPurchase',
    late: at.paying,
    type: approvals.purchaseCancellation,
    sample: '车主改为自用',
  },
  sellCancelStatus: {
    move: 'cancelSale',
    late: at.selling,
    type: approvals.saleCancellation,
    sample: '客户贷款未获批',
  },
} as const
type Cancellation = keyof typeof cancellations

/** The approvals that are about a sale. */
const saleFlows: string[] = [
  approvals.saleTitle,
  approvals.sale,
  approvals.consignment,
  approvals.saleRemark,
  approvals.partnerSettlement,
]

/** What settles a purchase that is over: fees, work that was done, money that goes back, contracts that are ended. */
const settles = ({ type, record }: Flow) =>
  [approvals.fees, approvals.workOrder, '280', '520'].includes(type) ||
  (record.contract as Partial<Agreement> | undefined)?.contractBusiType === contractFor.ending

/** Carries a cancellation out. Other approvals of what is cancelled go with it. */
export function carryOut(order: Order, field: Cancellation, changes: Partial<Order>) {
  const { move: name, type: own } = cancellations[field]
  move(order, name, changes)
  if (name === 'cancelSale') {
    endOfSale(order)
    endSettlements(order)
  } else {
    endOfPurchase(order)
    dropWaiting(payments.filter(({ carOrderNo }) => carOrderNo === order.carOrderNo))
    endDeposits(order)
    order.partnership?.partners.forEach(endShare)
    endResigning(order)
  }
  const isOver = (flow: Flow) =>
    name === 'cancelSale' ? saleFlows.includes(flow.type) : flow.type !== own && !settles(flow)
  const over = flows.filter((flow) => flow.record.carOrderNo === order.carOrderNo && isOver(flow))
  endOpen(over.filter(({ record }) => record.contract))
  dropFlows((flow) => over.includes(flow))
}

for (const [field, { type, sample }] of Object.entries(cancellations))
  flowType({
    code: type,
    effect(flow, result) {
      const order = orderOfFlow(flow)
      delete order[field as Cancellation]
      const { cancelReason, cancelOperatorName } = flow.record as Partial<Order>
      if (result === 'S') carryOut(order, field as Cancellation, { cancelReason, cancelOperatorName })
      else goOn(order)
    },
    samples: {
      state: (car) => (car[field as Cancellation] === 'P' ? 'TO_AUDIT' : undefined),
      record: ({ carOrderNo, purcerNickNm }) =>
        submission(orders.get(carOrderNo)!, field as Cancellation, {
          cancelReason: sample,
          cancelOperatorName: purcerNickNm,
        }),
    },
  })

/** What whoever approves a cancellation should know of the money that the seller has got. */
export const toRecover = (paid: number) => (paid > 0 ? `已付购车款${money(paid)}元，取消后需追回` : undefined)

/** The money that has to go back. */
function moneyIn(order: Order, field: Cancellation) {
  if (field === 'purcCancelStatus') return toRecover(paidToSeller(order))
  const received = cashOf(order.sale!)
  return received > 0 && `已收${money(received)}元，取消后需退还付款人`
}

/** What an exchange has taken off both cars, and is owed again without it. */
function deductionIn({ exchange, sale }: Order, field: Cancellation) {
  const deduction = tradedIn(field === 'purcCancelStatus' ? exchange?.deduction : sale!.replaceCarSellDdtAmt)
  return deduction && `${deduction}，取消后不再抵扣`
}

/** What whoever approves a cancellation is told, its reason first. */
const submission = (
  order: Order,
  field: Cancellation,
  changes: Pick<Order, 'cancelReason' | 'cancelOperatorName'>,
) => ({
  ...cardOf(order),
  ...changes,
  taskSummarize: summary(changes.cancelReason || '未填写取消原因', moneyIn(order, field), deductionIn(order, field)),
})

/** Cancels the purchase or the sale of a car. Answers what its user should be told, if anything. */
export function cancel(order: Order, field: Cancellation, caller: Caller, cancelReason?: string) {
  const { move: name, late, type } = cancellations[field]
  const changes = { cancelReason, cancelOperatorName: caller.user.name }
  if (!reached(order, late)) {
    carryOut(order, field, changes)
    return null
  }
  nextOf(order, name)
  order[field] = 'P'
  startFlow(type, caller, submission(order, field, changes))
  return '取消申请已提交，请等待审核'
}
