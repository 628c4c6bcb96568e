import { orders } from '@backend/cars/store'

/** The number of a sample order by its end, since it begins with the day of the order. */
export const orderNumber = (end: string) => orders.find(({ carOrderNo }) => carOrderNo.endsWith(end))!.carOrderNo
