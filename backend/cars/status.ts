import type { Order } from './record'

/** The statuses of an order as they follow each other. Those of a cancelled one aren't among them. */
export const life = '00 01 02 03 04 041 042 05 06 061 07 071 072 073 09 091 092 10 11 12 13 15 101 14'.split(' ')

/** Whether an order has come as far as a status. */
export const reached = ({ ordSts }: Pick<Order, 'ordSts'>, status: string) =>
  life.indexOf(ordSts) >= life.indexOf(status)

/** Its purchase has been cancelled, or never came about. */
export const isOver = ({ ordSts }: Pick<Order, 'ordSts'>) => !life.includes(ordSts)

export const isConsigned = ({ ownerAccProperty }: Order) => ownerAccProperty === 'DELETGATE_SELL'

/** The number under which money for a car comes in: from its buyer, or from the dealer himself before a loan is paid out. */
export const claimNumber = ({ carOrderNo, sale }: Order) => sale?.ordCnlMainNo ?? selfPaymentNumber(carOrderNo)
export const selfPaymentNumber = (carOrderNo: string) => `ZF${carOrderNo.slice(2)}`
