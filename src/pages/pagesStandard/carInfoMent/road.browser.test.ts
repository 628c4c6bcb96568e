/*
 * Walks one car through the standard edition, from its licence photo to its sale, and compares the
 * counts on the overview before and after. The steps build on each other: the car added first is
 * the one that is opened, priced and sold later. Counts are compared with those read at the start,
 * so the test does not depend on how many cars the sample data holds.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { vinOfSeveral } from '@backend/sample/carModels'
import { openApp } from '@tests/app'
import { choose, enter, open, opens, photograph, row, tap } from '@tests/form'
import { userBack } from '@/platform/pages'

const cars = 'pages/pagesStandard/carInfoMent'

/**
 * The number comes first in the button, as in "3 未标记", so the name is matched by its end.
 */
const figure = (status: string) => page.getByRole('button', { name: new RegExp(`${status}$`) })

/** How many cars the overview counts in a status. */
async function countOf(status: string) {
  await expect.element(figure(status)).toBeVisible()
  // parseInt stops at the first character that is no digit, which leaves the count without the
  // status.
  return Number.parseInt(figure(status).element().textContent!)
}
const counts = (status: string, cars: number) => expect.element(figure(status)).toHaveTextContent(`${cars} ${status}`)

test('a car is added from its licence, priced and sold, and the overview follows', async () => {
  await openApp('/pages/index/index', { as: 'standard' })
  await tap('车辆管理')
  await opens(`${cars}/home/index`)
  const [unmarked, sold] = [await countOf('未标记'), await countOf('车辆出库')]

  await tap('新增车辆')
  await opens(`${cars}/carAdd/index`)
  await photograph('行驶证照片')
  // Waits until the licence has been read and the VIN filled in, before anything else is entered.
  await expect.element(row('VIN码').getByRole('textbox')).toHaveValue(vinOfSeveral)
  await enter('采购价', '86000')
  await tap('提交')
  await opens(`${cars}/carList/index`)
  await userBack()
  await counts('未标记', unmarked + 1)

  await tap(/未标记$/)
  await opens(`${cars}/carList/index`)
  await page.getByRole('article').first().click()
  await opens(`${cars}/carDetail/index`)
  await expect.element(page.getByText('未标价').last()).toBeVisible()
  await tap('价格标记')
  await opens(`${cars}/carDetail/priceSign`)
  await enter('销售标价(万元)', '10.98')
  await tap('确定')
  await opens(`${cars}/carDetail/index`)
  await expect.element(page.getByText(/10\.98 ?万元/).last()).toBeVisible()

  await tap('库存状态')
  await opens(`${cars}/carDetail/inventSts`)
  // The wheel shows a few at a time.
  for (const status of ['车辆借出', '车辆出库']) await choose('库存状态', status)
  // The unit changes here: the asking price was 10.98万元, or 109,800 yuan, while this one is
  // entered in whole yuan.
  await enter('销售价(元)', '99800')
  open('销售时间')
  await page.getByRole('button', { name: '确定' }).click()
  await tap('提交')
  await opens(`${cars}/carDetail/index`)
  // The first step back leads to the list, the second to the overview.
  await userBack()
  await userBack()
  await counts('车辆出库', sold + 1)
  // The new car had raised this count by one; its sale brings it back to where it began.
  await counts('未标记', unmarked)
})
