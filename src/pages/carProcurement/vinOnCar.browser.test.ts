/*
 * Picks one of several car models that share a VIN. Each test opens the page above a plain view,
 * checks how many models are left after each choice, and taps a card to get its model as the
 * answer.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { modelsOfVin, vinOfSeveral } from '@backend/sample/carModels'
import { openView } from '@tests/app'
import { opens } from '@tests/form'
import { ask } from '@/platform/pages'

const vinNo = vinOfSeveral
/**
 * One string with commas between the ids, which is what join() gives without an argument.
 */
const modelIdList = modelsOfVin[vinNo]!.map(({ carModelId }) => carModelId).join()

async function open(modelIdList: string) {
  await openView(() => '车辆录入')
  const chosen = ask('/pages/carProcurement/vinOnCar', { vinNo, modelIdList })
  await opens('pages/carProcurement/vinOnCar')
  return { chosen }
}
const group = (name: string) => page.getByRole('radiogroup', { name })
/**
 * The words around the number are part of the check, as a bare 1 would also be found in 10.
 */
const count = (models: number) => expect.element(page.getByText('筛选出')).toHaveTextContent(`筛选出${models}款车型`)
const card = (name: string) => page.getByRole('button', { name })

test('models are narrowed by their differences', async () => {
  const { chosen } = await open(modelIdList)
  await count(4)
  await group('年款').getByRole('radio', { name: '2021' }).click()
  await count(3)
  // The three models left are all of 2021, so there is no year to choose any more.
  await expect.element(group('年款')).not.toBeInTheDocument()
  await group('发动机').getByRole('radio', { name: '高功率' }).click()
  await count(1)
  await expect.element(group('发动机').getByRole('radio', { name: '高功率' })).toBeChecked()
  // Taking back one choice takes back the others too: all 4 models return, and the year stands at
  // 不限 again.
  await group('配置版本').getByRole('radio', { name: '不限' }).click()
  await count(4)
  await expect.element(group('年款').getByRole('radio', { name: '不限' })).toBeChecked()

  await card('320i').click()
  const modelName = '宝马 3系 2021款 320i M运动套装'
  expect(await chosen).toMatchObject({ modelName, carModelId: '10007', modelPrice: '30.39' })
})

test('without differences all models of the VIN are offered', async () => {
  const { chosen } = await open('')
  await count(4)
  await expect.element(page.getByRole('radiogroup')).not.toBeInTheDocument()
  await card('330Li').click()
  expect(await chosen).toMatchObject({ carModelId: '10009' })
})
