import type { OrderStatus } from '@/dict/orderStatus'
import { flowType, type RecordOf } from '../core/workflow'
import { move, type Move } from './moves'
import type { Order } from './record'
import { reached } from './status'
import { orderOfFlow, orders } from './store'

interface OrderApproval {
  code: string
  passed: Move
  returned: Move
  /** the statuses in which it waits, has been returned, and has passed */
  statuses: [waits: OrderStatus, returned: OrderStatus, passed: OrderStatus]
  submission: (order: Order) => RecordOf<string>
}

/** An approval on which an order goes on, or back. */
export function orderApproval({ code, passed, returned, statuses, submission }: OrderApproval) {
  const [waits, goneBack, goneOn] = statuses
  flowType({
    code,
    effect: (flow, result) => move(orderOfFlow(flow), result === 'S' ? passed : returned),
    samples: {
      state(car) {
        if (car.ordSts === waits) return 'TO_AUDIT'
        if (car.ordSts === goneBack) return 'BACK'
        return reached(car, goneOn) ? 'S' : undefined
      },
      record: ({ carOrderNo }) => submission(orders.get(carOrderNo)!),
    },
  })
}
