/*
 * Tests the page for choosing a place in its two uses: opened from a car, where the place gets
 * stored for that car, and opened through ask, where the place is handed back to the caller.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { carsOf } from '@backend/cars/shown'
import { positions } from '@backend/sample/positions'
import { loseReply, openApp } from '@tests/app'
import { opens, tap } from '@tests/form'
import { positionUpdate } from '@/api/storePosition'
import { ask } from '@/platform/pages'

const route = 'pages/carMent/storeLocation'
const place = (name: string) => page.getByRole('radio', { name })

test('a new place of a car stays chosen until it is known to be stored', async () => {
  const { carId } = carsOf('C1001').find(({ inventoryLocation }) => inventoryLocation === 'A区12')!
  await openApp(`/pages/carMent/detail?carId=${carId}`)
  await tap(/^库位\s*A区12/)
  await opens(route)
  await page.getByPlaceholder('请输入库位名称').fill('D区09')
  // Without the reply the page can't tell whether the place was stored. The second 确定 has to get
  // through and still leave a single D区09, which the last expectation counts.
  loseReply(positionUpdate)
  await tap('确定')
  await expect.element(page.getByText(/可能已提交/)).toBeVisible()
  await expect.element(place('D区09')).toBeChecked()
  await tap('确定')
  await opens('pages/carMent/detail')
  await expect.element(page.getByRole('button', { name: /^库位\s*D区09/ })).toBeVisible()
  expect(positions.filter(({ positionNm }) => positionNm === 'D区09')).toHaveLength(1)
})

test('whoever only asks for a place is answered', async () => {
  await openApp('/pages/index/index')
  // Not awaited yet, as the answer comes only after the taps below.
  const answer = ask(`/${route}`)
  await place('B区07').click()
  await tap('提交')
  expect(await answer).toMatchObject({ positionNm: 'B区07' })
})
