/*
 * Decides whether an agreement may still take effect, and gives it that effect. isDue is asked at
 * approval and while signing is open; carryOut runs after the last signature and changes the order
 * itself.
 */
import { contractFor } from '@/dict/contractTypes'
import { at } from '@/dict/orderStatus'
import { endContract } from '../cars/contracts'
import { reckon } from '../cars/exchanges'
import { goOn } from '../cars/moves'
import { costOf } from '../cars/owed'
import { setPrice } from '../cars/prices'
import type { Order } from '../cars/record'
import { orderOfFlow } from '../cars/store'
import { now } from '../core/time'
import type { Flow } from '../core/workflow'
import { validContract } from './ending'
import { type Agreement, agreementOf } from './store'

/** Whether an agreement can still come about: its order, or the contract that it ends, may have gone meanwhile. */
export function isDue(flow: Flow) {
  const order = orderOfFlow(flow)
  const { ended } = agreementOf(flow)
  // An ending depends on its contract alone, so it may go on for a cancelled order; the others may
  // not.
  return ended ? Boolean(validContract(order, ended.contractId)) : order.ordSts !== at.cancelled
}

function changePrice(order: Order, { uptPurcPrice, uptPurcPayPriceFlg }: Agreement) {
  // Has to read the cost before the price changes: with N the old amount stays to be paid.
  // Otherwise the field is cleared, and the payment follows the new price.
  order.purcPayPrice = uptPurcPayPriceFlg === 'N' ? costOf(order) : undefined
  setPrice(order, 'purcPrice', String(uptPurcPrice), { name: '系统' })
  reckon(order)
  // The new price may leave nothing to pay, so the order gets the chance to move on.
  goOn(order)
}

/** Does what has been agreed, once everybody has signed. */
export function carryOut(flow: Flow) {
  const order = orderOfFlow(flow)
  const agreement = agreementOf(flow)
  const { contractBusiType, ended } = agreement
  const contract = ended && order.contractInfoList.find(({ contractId }) => contractId === ended.contractId)
  // A contract no longer on the order is passed over.
  if (contract) endContract(order, contract)
  if (contractBusiType === contractFor.newPrice) changePrice(order, agreement)
  agreement.signSuccTime = now()
}
