/*
 * Chooses a car model by brand, series and year from a replaced library answer, and checks what
 * the asking page gets back.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { answerInstead, openView } from '@tests/app'
import { opens, tap } from '@tests/form'
import { carModel } from '@/api/valuationLibrary'
import { ask } from '@/platform/pages'

test('a model is found in the appraisers’ library, whose years keep their order', async () => {
  await openView(() => '车况估值')
  const model = (id: string, y: string) => ({ id, y, fullname: `X3 ${y}款` })
  // The year 2019 comes twice with 2022 in between: it must get one heading, and the years must
  // not be turned round to show the newest first.
  answerInstead(carModel, () => [model('1', '2019'), model('2', '2022'), model('3', '2019')])
  const chosen = ask('/pages/assessVehicle/index')
  await opens('pages/assessVehicle/index')
  await tap('宝马')
  await tap('X3')
  await expect.element(page.getByText('X3 2022款')).toBeVisible()
  const years = page.getByRole('heading', { name: /^20/ })
  expect(years.elements().map((heading) => heading.textContent)).toEqual(['2019', '2022'])
  await tap('X3 2022款')
  expect(await chosen).toEqual({ VehicleId: '2', name: 'X3 2022款' })
})
