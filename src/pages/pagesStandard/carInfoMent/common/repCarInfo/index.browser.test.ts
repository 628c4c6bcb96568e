/*
 * Opens the form for a car of one company, empties the engine number to see the form refuse, then
 * fills it in and checks what is sent before the app returns to its first page.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { answerInstead, openApp } from '@tests/app'
import { opens, tap, type } from '@tests/form'
import { carInfoUpdate } from '@/api/carInfo'

test('a car is complete once every field has been answered', async () => {
  const { carOrderNo, vinNo } = orders.find(({ compId }) => compId === 'C1002')!
  await openApp(`/pages/pagesStandard/carInfoMent/common/repCarInfo/index?carOrderNo=${carOrderNo}`, { as: 'standard' })
  const sent: unknown[] = []
  answerInstead(carInfoUpdate, (record) => void sent.push(record))
  await type('发动机号', '')
  await tap('提交')
  await expect.element(page.getByText('请选择发动机号').first()).toBeVisible()
  // Typed in small letters on purpose: the record sent below must hold B48-9021.
  await type('发动机号', 'b48-9021')
  await tap('提交')
  await expect.poll(() => sent).toMatchObject([{ vinNo, engineNo: 'B48-9021', carBizScene: 'CAR_SUP' }])
  await opens('pages/index/index')
})
