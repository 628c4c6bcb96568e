/*
 * Follows a pre-sale that was marked as finished without a sale, and shows that its money isn't
 * lost. It first checks that the wish linked to it offers another car, then moves the collections
 * to a new pre-sale. The seeded stores are changed directly, and the pages have to follow them.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { intentions } from '@backend/intentions/store'
import { preSales } from '@backend/preSales/store'
import { openApp } from '@tests/app'
import { opens, tap, tapMore } from '@tests/form'
import { navigateTo, userBack } from '@/platform/pages'

const button = (name: string) => page.getByRole('button', { name, exact: true })

test('what was paid for a pre-sale that ended without a sale goes on to another car', async () => {
  const preSale = preSales.get('YS1004')!
  // Kept from before the change, to be compared with what the new pre-sale holds at the end.
  const { recInfoRspVoList } = preSale
  intentions.get('YX1001')!.wish.carBookOrdNo = 'YS1004'
  await openApp('/pages/preSellAdd/preSellAdd?carBookOrdNo=YS1004')
  await tapMore('标为已完成')
  await tap('确定')
  await expect.element(button('新增收款')).not.toBeInTheDocument()

  await navigateTo('/pages/purcSellMatch/add/index', { id: 'YX1001' })
  await expect.element(button('更换意向车辆')).toBeVisible()
  await userBack()

  await tap('换车预售')
  await opens('pages/preSellChange/preSellChange')
  await tap('选择车辆')
  await opens('pages/carFastEnter/list')
  // In the company's stock and held by no pre-sale, so it can be chosen as the replacement.
  const car = orders.find(({ ordSts, compId, carBookOrdNo }) => ordSts === '09' && compId === 'C1001' && !carBookOrdNo)!
  await page.getByText(car.vinNo).click()
  await opens('pages/preSellChange/preSellChange')
  await tap('提交')
  await opens('pages/preSellAdd/preSellAdd')
  expect(preSale.status).toBe('REPLACED')
  // The car had no carBookOrdNo when it was picked; submitting the change writes the new
  // pre-sale's number to this same stored object.
  expect(preSales.get(car.carBookOrdNo!)).toMatchObject({ status: 'BOOKED', recInfoRspVoList })
})
