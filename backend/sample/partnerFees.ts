/*
 * Replays the fee applications of partnerships at set times in the past. payPartners picks its
 * cars by what their partnerships hold, so these must have been added to the orders first. For
 * each payment it has a form built and passes it through apply to applyWith, together with the
 * fate it is to meet.
 */
import { at } from '@/dict/orderStatus'
import type { Order } from '../cars/record'
import { orders } from '../cars/store'
import { only } from '../core/records'
import { hoursAgo } from '../core/time'
import { partnerFee } from '../fees/partnerFees'
import { applyWith, type Fate } from './appliedFees'
import { paper } from './photos'

/**
 * Their number decides which car can be settled: seven fates use the settlements at places 1 to 7,
 * so payPartners looks for a partner with at least eight.
 */
const fates: Fate[] = [[], ['S', 'D'], ['F'], ['C'], ['S', 'OS'], ['S', 'PR'], ['S', 'F']]

function apply(form: ReturnType<typeof partnerFee>, order: Order, fate: Fate) {
  for (const item of form.feeApplyInfoList[0]!.expFeeItemVos) item.kvrsFileRespVos = [paper('1041')]
  const isPaying = form.sceneTyp === 'INNER_COP'
  // Money that comes in names the partner as trader, under his id from the sample people; a
  // settlement keeps the trader of the order.
  const payer = isPaying ? { traderId: 'T112', traderName: '周敏' } : order
  applyWith({ ...form, ...only(payer, 'traderId', 'traderName'), recInfoId: 'CY1002' }, fate, order.purcPersonId)
}

const sharedCars = () => orders.filter(({ partnership }) => Boolean(partnership))
const settlementsOf = ({ partnership }: Order) => partnership!.partners.map(({ settlements }) => settlements)

/** One partner pays his share in parts, and another one is paid his settlements: each of them has come to its own end. */
export function payPartners() {
  const paying = sharedCars().find(({ ordSts }) => ordSts === at.paying)!
  const settled = sharedCars().find((order) => settlementsOf(order)[0]!.length > fates.length)!
  const [payer] = paying.partnership!.partners
  fates.forEach((fate, place) => {
    const { settleNo, settleAmt } = settlementsOf(settled)[0]![place + 1]!
    // Place 0 lies 190 hours back and place 6 lies 70.
    hoursAgo(190 - place * 20, () => {
      apply(partnerFee('INNER_COP', payer!.ordCopartnerNo, paying, 5000 + place * 1000), paying, fate)
      apply(partnerFee('COP_SETTLE', settleNo, settled, settleAmt), settled, fate)
    })
  })

  const complete = sharedCars().find(({ partnership }) => partnership!.copartEndTime)!
  for (const { settleNo, settleAmt } of settlementsOf(complete).flat())
    hoursAgo(500, () => apply(partnerFee('COP_SETTLE', settleNo, complete, settleAmt), complete, ['S', 'OS']))
}
