/*
 * Holds the sales chart against the list of cars: for each month with sales, the list filtered by
 * its days must give as many cars and the same profit.
 */
import { beforeEach, expect, test } from 'vitest'
import { callAs } from '@tests/backend'
import { carList, type CarProfitFilter, iconDetails } from '@/api/bookkeeping'
import { sumOf } from '@/utils/format'
import { freshRecords } from '../core/records'

beforeEach(() => {
  freshRecords()
  callAs('U1')
})

test('the cars behind a month of sales add up to its bar', async () => {
  const year = new Date().getFullYear()
  // Last year is included because in January the present one has a single month to show.
  const charts = await Promise.all([year - 1, year].map((year) => iconDetails({ iconType: '03', year })))
  const months = charts.flatMap(({ feeList }) => feeList!).filter(({ salesNum }) => salesNum)
  expect(months.length).toBeGreaterThan(1)
  for (const { salesNum, balance, startDate, endDate } of months) {
    const [beginSellTimeDay, endSellTimeDay] = [startDate, endDate].map((moment) => moment!.slice(0, 10))
    const filter = { beginSellTimeDay, endSellTimeDay } as CarProfitFilter
    // The page must hold a whole month's cars, or count and sum would fall short.
    const { content } = await carList({ pageNum: 1, pageSize: 99, productCode: 'STD', carInfo: '', ...filter })
    expect(content).toHaveLength(Number(salesNum))
    expect(sumOf(content.map(({ estGroProfitInfo }) => estGroProfitInfo?.estGroProfit))).toBe(balance)
  }
})
