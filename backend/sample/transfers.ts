import type { Order } from '../cars/record'
import type { ShownOrder } from '../cars/shown'
import { dayIn } from '../core/time'
import { paper, photos } from './photos'

/** Gives the titles of cars whose status doesn't tell it every state that a transfer has. */
export function addTransfers(orders: Order[]) {
  const states = [undefined, 'TO_AUDIT', 'BACK', 'PASS'] as const
  const at = (status: string) => orders.filter(({ ordSts }) => ordSts === status)
  at('07').forEach((order, place) => (order.carEndorseSts = states[place % 4]))
  at('10').forEach((order, place) => (order.sale!.carTransSts = states[place % 4]))
}

/** What was handed in for the titles of sold cars. */
export function addSaleTransfers(orders: Order[]) {
  for (const order of orders) if (order.sale?.carTransSts) order.sale.transfer = saleTransferOf(order)
}

const licensedTo = (owner = '', { carOrderNo, carNo, vinNo }: Pick<Order, 'carOrderNo' | 'carNo' | 'vinNo'>) => ({
  carOrderNo,
  carNo: carNo || '沪A0T318',
  carVehicleType: '小型轿车',
  vehicleLicenseOwner: owner,
  registrationNo: `3100${vinNo.slice(-8)}`,
})

/** What was submitted with a buy-in transfer. */
export const endorsementOf = (car: ShownOrder) => ({
  ...licensedTo(car.traderName, car),
  endorseCdtDesc: '已过户至我司名下，证件齐全，无违章未处理。',
  endorseTime: dayIn(-30),
  kvrsFileDtoList: [photos('114', '04'), photos('122', '19', '03'), photos('140', '06')],
})

const saleTransferOf = (order: Order) => ({
  ...licensedTo(order.sale!.carBuyerName, order),
  transferOwnerDesc: '客户手机号13917820034，已过户至买方名下。',
  transOwnerAddr: '上海市',
  transOwnerFee: '300',
  kvrsFileDtoList: [
    photos('116', '05'),
    photos('117', '02', '14'),
    { ...paper('143'), fileType: '193' },
    { ...paper('144'), fileType: '194' },
  ],
})
