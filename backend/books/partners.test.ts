import { beforeEach, expect, test } from 'vitest'
import { callAs } from '@tests/backend'
import { carDetail } from '@/api/bookkeeping'
import { copartnerCancel } from '@/api/orderPartner'
import { sumOf } from '@/utils/format'
import { carsOf } from '../cars/shown'
import { orders } from '../cars/store'
import { freshRecords } from '../core/records'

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
  const gain = sumOf([outsider.settlements[0]!.settleAmt, -outsider.recvDoneAmt])
  expect(gain).toBeGreaterThan(0)
  expect(balAmt).toBe(sumOf([estGroProfitInfo!.saleGroProfit!, -gain]))
})

test('who leaves gets back what he had put in', async () => {
  const { outsider, read } = sharedCar('IN_COPARTNER')
  const before = Number((await read()).balAmt)
  expect(outsider.recvDoneAmt).toBeGreaterThan(0)
  await copartnerCancel(outsider)
  expect((await read()).balAmt).toBe(before - outsider.recvDoneAmt)
})
