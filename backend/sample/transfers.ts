import type { Order } from '../cars/record'
import type { ShownOrder } from '../cars/shown'
import { photos } from './photos'

/** Gives the titles of cars whose status doesn't tell it every state that a transfer has. */
export function addTransfers(orders: Order[]) {
  const states = [undefined, 'TO_AUDIT', 'BACK', 'PASS'] as const
  const at = (status: string) => orders.filter(({ ordSts }) => ordSts === status)
  at('07').forEach((order, place) => (order.carEndorseSts = states[place % 4]))
  at('10').forEach((order, place) => (order.sale!.carTransSts = states[place % 4]))
}

/** What was submitted with a buy-in transfer. */
export const endorsementOf = ({ carOrderNo, carNo, vinNo, traderName }: ShownOrder) => ({
  carOrderNo,
  endorseCdtDesc: '已过户至我司名下，证件齐全，无违章未处理。',
  carNo: carNo || '沪A0T318',
  carVehicleType: '小型轿车',
  vehicleLicenseOwner: traderName ?? '',
  endorseTime: '2026-11-18',
  registrationNo: `3100${vinNo.slice(-8)}`,
  kvrsFileDtoList: [photos('114', '04'), photos('122', '19', '03'), photos('140', '06')],
})
