import { flowType } from '../core/workflow'
import { move, type Move } from './moves'
import { reached } from './status'
import { orderOfFlow } from './store'

interface OrderApproval {
  code: string
  passed: Move
  returned: Move
  /** the statuses in which it waits, has been returned, and has passed */
  statuses: [waits: string, returned: string, passed: string]
}

/** An approval on which an order goes on, or back. */
export const orderApproval = ({ code, passed, returned, statuses: [waits, goneBack, goneOn] }: OrderApproval) =>
  flowType({
    code,
    effect: (flow, result) => move(orderOfFlow(flow), result === 'S' ? passed : returned),
    sampleState(car) {
      if (car.ordSts === waits) return 'TO_AUDIT'
      if (car.ordSts === goneBack) return 'BACK'
      return reached(car, goneOn) ? 'S' : undefined
    },
  })
