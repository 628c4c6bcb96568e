import { brokerOf } from '@/dict/general'
import { formOf } from '../cars/applications'
import { costOf } from '../cars/owed'
import type { Order } from '../cars/record'
import { brokerIn } from '../cars/sales'
import { orders } from '../cars/store'
import { sumOf } from '../core/amounts'
import { allOwn } from '../core/records'
import type { OfCompany } from '../core/sessions'
import { saleOf } from './cars'
import type { Entry } from './entries'

interface Told extends Pick<Entry, 'id' | 'dealTime' | 'feeAmt'> {
  /** that of the purchase when absent */
  brokerId?: string
}

/** What one body pays another for a car stands in the books of both. A negative amount goes the other way. */
export function settled(order: Order, { id, dealTime, feeAmt, brokerId = formOf(order).brokerId }: Told): Entry[] {
  const { compId, carOrderNo, traderId } = order
  const isToBroker = feeAmt > 0
  const both = {
    compId,
    catalogId: 'CAR_FEE',
    feeAmt: Math.abs(feeAmt),
    dealTime,
    carOrderNo,
    payMod: '内部结算',
    notInProfit: 'Y',
  } as const
  const sideOf = (isTrader: boolean) => {
    const pays = isTrader === isToBroker
    const [own, other] = isTrader ? ['T', 'B'] : ['B', 'T']
    return {
      ...both,
      id: `${id}${own}`,
      relatedNo: `${id}${other}`,
      feeTyp: pays ? 'PAY' : 'INCOME',
      feeCode: `${isTrader ? 'TRANSFER' : 'BROKER'}_SE_${pays ? 'PAY' : 'IN'}`,
      feeNm: `${isTrader ? '交易方' : '经纪方'}结算${pays ? '支出' : '收入'}`,
      feeAttribute: isTrader ? traderId : brokerId,
    } as const
  }
  return [sideOf(true), sideOf(false)]
}

/** Who trades a car for a broker hands on to him what the sale has brought beyond the purchase. */
export const settledSales = (caller: OfCompany) =>
  allOwn(orders, caller).flatMap((order) => {
    const brokerId = brokerOf({ ...order, brokerId: brokerIn(order) })
    const sale = brokerId && brokerId !== order.traderId && saleOf(order)
    if (!sale) return []
    const feeAmt = sumOf([sale.price, -costOf(order)])
    return feeAmt ? settled(order, { id: `JS${order.carOrderNo.slice(2)}`, dealTime: sale.time, feeAmt, brokerId }) : []
  })
