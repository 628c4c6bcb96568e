/*
 * Plays whole lives of cars through move, goOn and afterReading and compares the status after each
 * step with the expected one. Further tests check that a refused move leaves the order alone, that
 * the samples rest in a status they wouldn't leave by themselves, and that their amounts agree
 * with their receipts and payments. The tests change orders in place, so fresh records are set up
 * before each.
 */
import { beforeEach, expect, test } from 'vitest'
import type { ContractType } from '@/dict/contractTypes'
import '..'
import { claimsOf } from '../collections/claims'
import { receiptsOf } from '../collections/receipts'
import { sumOf } from '../core/amounts'
import { freshRecords } from '../core/records'
import { callerOf } from '../core/sessions'
import { payableNumberOf, sumOfPayments } from '../payments/purchasePayments'
import { afterReading, goOn, move, type Move } from './moves'
import type { Order, Sale } from './record'
import { shown } from './shown'
import { orders } from './store'

beforeEach(freshRecords)

const sign = (contractBusiType: ContractType) => (order: Order) => {
  order.contractInfoList.push({ contractBusiType, contractStatus: 'S' })
}
const paySeller = (order: Order) => void (order.paidAmt = order.purcPrice)
/**
 * Nothing has been collected yet, which keeps the order at 10 after approval and signing until
 * collect runs.
 */
const sell = (order: Order) => {
  order.sale = { buyerPrice: 9e4, sellRecTotalAmt: 9e4, totalCarAmt: 0 } as Sale
}
const collect = (order: Order) => void (order.sale!.totalCarAmt = order.sale!.sellRecTotalAmt)
/**
 * A consigned car leaves 101 only with this flag and its seller paid.
 */
const settle = (order: Order) => void (order.sale!.delegateSigned = true)

type Event = Move | ((order: Order) => void)
/**
 * Includes a return and a second application, so the way back is covered too.
 */
const bought: [Event, string][] = [
  ['applyPurchase', '041'],
  ['returnPurchase', '042'],
  ['reapplyPurchase', '041'],
  ['approvePurchase', '061'],
]
/**
 * Attaching a sale is no move, so the status stays 09. Signing leaves it at 10, since the buyer
 * still owes 90000.
 */
const sold: [Event, string][] = [
  [sell, '09'],
  ['applySale', '091'],
  ['returnSale', '092'],
  ['applySale', '091'],
  ['approveSale', '10'],
  [sign('04'), '10'],
]

// Each row has a name, the fields that make the kind of car, and its steps with the status
// expected once goOn has run. So approvePurchase can end at 07 instead of 061 when the contract is
// signed already, and a consigned car goes from 061 straight to 09, as its owner is paid only
// after the sale.
test.each<[string, Partial<Order>, [Event, string][]]>([
  [
    'own purchase',
    {},
    [
      ...bought,
      [sign('03'), '07'],
      ['offerForSale', '09'],
      // What has been signed and paid already isn't waited for again.
      ['changePurchase', '041'],
      ['approvePurchase', '07'],
      [paySeller, '09'],
      ...sold,
      [collect, '14'],
      ['changeSale', '091'],
      ['approveSale', '14'],
      ['cancelSale', '09'],
      ...sold,
      ['cancelSale', '09'],
      [(order) => (sell(order), (order.sale!.fastSellFlag = true)), '09'],
      ['sellQuickly', '10'],
      ['changeSale', '10'],
      [collect, '14'],
    ],
  ],
  [
    'consignment',
    { ownerAccProperty: 'DELETGATE_SELL' },
    [...bought, [sign('03'), '09'], ...sold, [collect, '101'], [paySeller, '101'], [settle, '14']],
  ],
  [
    'loan',
    { purcTyp: '01', selfPayAmt: 5e4 },
    [
      ['applyPurchase', '01'],
      [afterReading, '02'],
      [afterReading, '04'],
      ['confirmLoan', '05'],
      [sign('01'), '06'],
      [(order) => void (order.totalSelfAmt = 5e4), '07'],
      [paySeller, '09'],
      ...sold,
      [collect, '13'],
      [afterReading, '14'],
    ],
  ],
])('the life of a car: %s', (_, kind, life) => {
  const order = Object.assign(
    orders.find(({ ordSts }) => ordSts === '00')!,
    kind,
  )
  const gone = life.map(([event]) => {
    if (typeof event === 'string') move(order, event)
    else event(order)
    // A move has done this itself, and a second call changes nothing. Steps that only edit the
    // record need it to bring the order on.
    goOn(order)
    return order.ordSts
  })
  expect(gone).toEqual(life.map(([, status]) => status))
})

test('what is out of turn is refused and changes nothing', () => {
  const order = orders.find(({ ordSts }) => ordSts === '09')!
  // A deep copy, so that changes inside nested objects would show as well.
  const before = structuredClone(order)
  // The price is passed along to prove that the refusal comes before any change is written.
  expect(() => move(order, 'approveSale', { purcPrice: 1 })).toThrow('订单当前状态不支持该操作')
  expect(order).toEqual(before)
})

test('every sample has come as far as its status says', () => {
  for (const order of orders.values()) {
    const { ordSts } = order
    // A sample that already meets the condition for leaving its status would move on here and fail
    // below.
    goOn(order)
    expect(order.ordSts, order.carOrderNo).toBe(ordSts)
    const { ordStage, inventoryDays, notPayAmount, collectedAmt } = shown(order)
    expect([ordStage, (inventoryDays ?? 0) >= 0, notPayAmount >= 0, collectedAmt >= 0]).toEqual([
      ordStage,
      true,
      true,
      true,
    ])
  }
})

test('all money of the samples has its receipts and payments', () => {
  for (const { bizNo, category, car, received } of claimsOf(callerOf('U1'))) {
    const receipts = receiptsOf(bizNo).filter(({ paySts }) => paySts === 'S')
    // What a sale deducts has come in for the pre-sale.
    const deducted = category === 'CAR_SELL' ? (car?.sale?.deductionAmt ?? 0) : 0
    // With 5000 deducted and confirmed receipts of 85000, the claim must show 90000 received.
    expect(sumOf([deducted, ...receipts.map(({ receAmount }) => receAmount)]), bizNo).toBe(received)
  }
  for (const order of orders.filter(({ carCtrlOrdNo }) => !carCtrlOrdNo))
    expect(sumOfPayments(payableNumberOf(order), 'S'), order.carOrderNo).toBe(order.paidAmt)
})
