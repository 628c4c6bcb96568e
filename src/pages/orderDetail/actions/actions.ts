import { isCancelling } from '../order/facts'
import { changeActions } from './changeActions'
import { loanActions } from './loanActions'
import type { OrderState } from './orderAction'
import { sideActions } from './sideActions'
import { stockActions } from './stockActions'

/** Every action of an order, in the order of the bar. */
const actions = [...stockActions, ...loanActions, ...changeActions, ...sideActions]

/** What can be done with an order now. A car that is sold together with others only takes agreements. */
export const actionsOf = (state: OrderState) =>
  actions.filter(
    ({ id, shown, needs = [], goesOn }) =>
      (state.order.sellTyp !== 'BATCH' || id === 'suppleAgree') &&
      (goesOn || !isCancelling(state.order)) &&
      needs.every((name) => state.records[name] !== undefined) &&
      shown(state),
  )
