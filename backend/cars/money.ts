/*
 * Gathers into one flat list the money that a car has cost or brought, and works out its gross
 * profit from that list. Price, fixed fees, standing work orders and applied fees become entries
 * of the same shape, told apart by their kind, so profitOf can sum them without knowing where they
 * came from. Nothing is stored: each call builds the list again from the order.
 */
import { feesOfCar } from '../fees/applications'
import type { GrossProfit } from '@/api/inventory'
import type { IncomeAndExpense } from '@/api/order'
import { sumOf } from '../core/amounts'
import type { Order } from './record'
import { shown } from './shown'
import { amountOfWork, itemsOf, standingWork } from './workOrders'

interface Entry extends Omit<NonNullable<IncomeAndExpense['payCarDetail']>[number], 'id'> {
  kind: 'paid' | 'unpaid' | 'received'
  feeAmt: number
  /** money for the car itself, which is no fee */
  isPrice?: boolean
  payTime?: string
}

/** What was paid and received for a car, and what is still to be paid. */
export function moneyOf(order: Order) {
  const car = shown(order)
  const { carSellerName, carBuyerName, totalCarAmt = 0 } = car
  // The fixed fees below hang on these two flags. Until a flag holds, its fees are 0 and drop out
  // at the end.
  const isBought = car.carEndorseSts === 'PASS'
  const isSold = car.carTransSts === 'PASS'
  const entries: Entry[] = [
    { kind: 'paid', feeNm: '采购车款', feeAmt: car.paidAmt, remarks: carSellerName, isPrice: true },
    { kind: 'unpaid', feeNm: '采购车款', feeAmt: car.notPayAmount, remarks: carSellerName, isPrice: true },
    { kind: 'received', feeNm: '售车款', feeAmt: totalCarAmt, remarks: carBuyerName, isPrice: true },
    { kind: 'paid', feeNm: '采购过户费', feeAmt: isBought ? 300 : 0, payTime: car.enterTime },
    {
      kind: 'paid',
      feeNm: '停车费',
      feeAmt: isBought ? 120 : 0,
      remarks: '车展期间停放',
      notInProfit: 'Y',
      payTime: car.enterTime,
    },
    { kind: 'unpaid', feeNm: '销售过户费', feeAmt: isSold ? 300 : 0 },
    { kind: 'received', feeNm: '金融服务费', feeAmt: isSold ? 1800 : 0, remarks: '按揭手续费', notInProfit: 'Y' },
    ...standingWork(order).map((work): Entry => ({
      kind: work.feeStsCategory === 'S' ? 'paid' : 'unpaid',
      feeNm: '车辆整备费',
      feeAmt: amountOfWork(work),
      remarks: itemsOf(work),
      payTime: work.paySuccTime,
    })),
    ...feesOfCar(order).map(({ item, isPaid, payTime }): Entry => ({
      kind: isPaid ? 'paid' : 'unpaid',
      feeNm: item.feeName,
      feeAmt: Number(item.feeAmount),
      remarks: item.payApplyRemarks,
      payTime,
    })),
  ]
  // Numbering comes before filtering, so an entry keeps its id when one before it becomes zero.
  // For an order number ending in 123 after its first two characters, the entry at place 1 is
  // JZ1231 whether or not place 0 is shown.
  return entries
    .map((entry, place) => ({ ...entry, id: `JZ${order.carOrderNo.slice(2)}${place}` }))
    .filter(({ feeAmt }) => feeAmt)
}

/** What the car brings at its marked price, and what it has brought once it is sold. */
export function profitOf(order: Order): GrossProfit {
  const { networkPrice, sale } = order
  // Without a marked price there is no sale profit either, even if the car has a sale.
  if (!networkPrice) return { estGroProfitTyp: '05' }
  // Paid and unpaid entries count alike, so settling a fee leaves the profit as it was.
  const spent = sumOf(moneyOf(order).flatMap(({ kind, feeAmt }) => (kind === 'received' ? [] : feeAmt)))
  // The marked price is kept in units of ten thousand: 9.5 becomes 95000.
  const markPrice = sumOf([Number(networkPrice) * 10_000])
  return {
    estGroProfitTyp: '01',
    estGroProfitTypName: '销售标价',
    markPrice,
    estGroProfit: sumOf([markPrice, -spent]),
    saleGroProfit: sale && sumOf([sale.buyerPrice, -spent]),
  }
}
