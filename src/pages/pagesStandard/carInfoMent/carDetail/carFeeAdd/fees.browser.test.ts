/*
 * Takes one fee item through its whole life: added, renamed twice, deleted. Adding and deleting
 * lead back to the list, while renaming stays on the form, so there the test looks into the
 * backend's items to learn that the change has arrived.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { feeItems } from '@backend/sample/feeItems'
import { openApp } from '@tests/app'
import { choose, opens, tap, type } from '@tests/form'
import { topPage, userBack } from '@/platform/pages'

const folder = 'pages/pagesStandard/carInfoMent/carDetail/carFeeAdd'
const says = (text: string) => expect.element(page.getByText(text, { exact: true }).last()).toBeVisible()

test('a fee item is added, renamed and deleted', async () => {
  await openApp(`/${folder}/feeMent`, { as: 'standard' })
  await tap('新增')
  await opens(`${folder}/feeAdd`)
  // An item that is not stored yet cannot be deleted.
  expect(page.getByRole('button', { name: '删除' }).query()).toBeNull()
  await tap('确 定')
  await says('请选择费用项')
  await choose('费用项类型', '支出')
  await type('费用项名称', '停车费')
  await tap('确 定')

  await opens(`${folder}/feeMent`)
  await page.getByRole('tab', { name: '支出' }).click()
  await tap('停车费')
  await opens(`${folder}/feeAdd`)
  await type('费用项名称', '场地费')
  await tap('确 定')
  await expect.poll(() => feeItems.find(({ feeNm }) => feeNm === '场地费')).toBeTruthy()
  // The item can be stored while the page is still sending; the next change waits until the page
  // is free again.
  await expect.poll(() => topPage.value!.sending).toBe(false)
  await type('费用项名称', '场地租金')
  await tap('确 定')
  await expect.poll(() => feeItems.find(({ feeNm }) => feeNm === '场地租金')).toBeTruthy()
  await expect.poll(() => topPage.value!.sending).toBe(false)
  // The list must show the last name, though it was opened before the renaming.
  await userBack()
  await tap('场地租金')
  await opens(`${folder}/feeAdd`)
  await tap('删除')
  await opens(`${folder}/feeMent`)
  await expect.poll(() => page.getByText('场地租金').query()).toBeNull()
})
