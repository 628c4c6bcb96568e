/*
 * Checks how the money of partners from outside the company moves the balance of a shared car, and
 * how payments among the company's own people are booked. The two balance tests pick a sample car
 * by the state of its partnership and compare what `carDetail` reports with the outsider's own
 * amounts. Records are renewed before each test, so a cancelled partnership doesn't reach the next
 * one.
 */
import { beforeEach, expect, test } from 'vitest'
import { callAs } from '@tests/backend'
import { carDetail } from '@/api/bookkeeping'
import { copartnerCancel } from '@/api/orderPartner'
import { sumOf } from '@/utils/format'
import { carsOf } from '../cars/shown'
import { orders } from '../cars/store'
import { freshRecords } from '../core/records'
import { callerOf } from '../core/sessions'
import { entriesOf } from './ledger'

beforeEach(() => {
  freshRecords()
  callAs('U1')
})

/** A car in which one partner is of the company and the other isn't. */
function sharedCar(state: string) {
  const { carOrderNo } = carsOf('C1001').find(({ copartnerSts }) => copartnerSts === state)!
  const outsider = orders.get(carOrderNo)!.partnership!.partners.find(({ copartnerTyp }) => copartnerTyp === 'OUTER')!
  return { outsider, read: () => carDetail({ carOrderNo }) }
}

test('of what a car has brought only others take their part', async () => {
  const { outsider, read } = sharedCar('COPARTNER_DONE')
  const { balAmt, estGroProfitInfo } = await read()
  // His gain is the settlement less what he had put in: 130 settled on 100 paid in makes 30, and
  // the balance must be 30 below the gross profit.
  const gain = sumOf([outsider.settlements[0]!.settleAmt, -outsider.recvDoneAmt])
  expect(gain).toBeGreaterThan(0)
  expect(balAmt).toBe(sumOf([estGroProfitInfo!.saleGroProfit!, -gain]))
})

test('what the company’s own people pay each other comes in as settled inside', () => {
  const received = entriesOf(callerOf('U1')).filter(({ feeTyp, relatedNo }) => feeTyp === 'INCOME' && relatedNo)
  expect(received.some(({ feeNm }) => feeNm === '合车结算款')).toBe(true)
  expect(new Set(received.map(({ payMod }) => payMod))).toEqual(new Set(['内部结算']))
})

test('who leaves gets back what he had put in', async () => {
  const { outsider, read } = sharedCar('IN_COPARTNER')
  const before = Number((await read()).balAmt)
  // With nothing paid in, the last check would hold even if cancelling moved no money.
  expect(outsider.recvDoneAmt).toBeGreaterThan(0)
  await copartnerCancel(outsider)
  expect((await read()).balAmt).toBe(before - outsider.recvDoneAmt)
})
