import { at, beingBought, type OrderStatus } from '@/dict/orderStatus'
import type { Order } from './record'

/** The statuses of an order as they follow each other. Those of a cancelled one aren't among them. */
export const life: OrderStatus[] = [
  at.entered,
  ...beingBought,
  at.paying,
  at.buyTitleToSubmit,
  at.buyTitleInApproval,
  at.buyTitleReturned,
  at.toSell,
  at.saleInApproval,
  at.saleReturned,
  at.selling,
  at.saleTitleToSubmit,
  at.saleTitleInApproval,
  at.settling,
  at.saleTitleReturned,
  at.consignmentSettling,
  at.done,
]

/** Whether an order has come as far as a status. */
export const reached = ({ ordSts }: Pick<Order, 'ordSts'>, status: OrderStatus) =>
  life.indexOf(ordSts) >= life.indexOf(status)

/** Its purchase has been cancelled, or never came about. */
export const isOver = ({ ordSts }: Pick<Order, 'ordSts'>) => !life.includes(ordSts)

export const isConsigned = ({ ownerAccProperty }: Order) => ownerAccProperty === 'DELETGATE_SELL'

/** The number under which money for a car comes in: from its buyer, or from the dealer himself before a loan is paid out. */
export const claimNumber = ({ carOrderNo, sale }: Order) => sale?.ordCnlMainNo ?? selfPaymentNumber(carOrderNo)
export const selfPaymentNumber = (carOrderNo: string) => `ZF${carOrderNo.slice(2)}`
