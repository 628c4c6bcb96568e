/*
 * Checks how the signing list narrows its results, and how a new signing is started from it. The
 * counts depend on the sample signings, so adding samples can change them.
 */
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { openApp } from '@tests/app'
import { nextTap, opens, tap } from '@tests/form'
import { topPage, userBack } from '@/platform/pages'

const list = 'pages/pagesStandard/signMent/signList/index'
const found = (count: number) => expect.element(page.getByText(`共找到${count}个`)).toBeVisible()
const chip = (name: string) => page.getByRole('checkbox', { name })

test('search, menus and filter page narrow the signings together, an abandoned filter does not', async () => {
  await openApp(`/${list}`, { as: 'standard' })
  await found(10)
  await page.getByRole('searchbox').fill('奔驰')
  await userEvent.keyboard('{Enter}')
  await found(2)
  await page.getByRole('button', { name: '签约状态' }).click()
  await page.getByText('签约成功', { exact: true }).first().click()
  await found(1)

  await tap('筛选')
  await opens('pages/pagesStandard/signMent/signList/queryPages')
  await expect.element(chip('签约成功')).toBeChecked()
  // Unticked and then left by going back: the list must keep its one result, since only the
  // confirm button applies a change.
  await chip('签约成功').click()
  await userBack()
  await opens(list)
  await found(1)

  await tap('筛选')
  await opens('pages/pagesStandard/signMent/signList/queryPages')
  await chip('签约中').click()
  await chip('高级电子签约').click()
  await tap('确定')
  await opens(list)
  // One was found before and one is found now, so the count alone wouldn't show that the filter
  // took effect.
  await expect.element(page.getByText('车辆销售合同｜高级电子签约')).toBeVisible()
  await found(1)
})

test('a new signing begins with its method', async () => {
  await openApp(`/${list}`, { as: 'standard' })
  await tap('新增签约')
  await nextTap()
  await page.getByRole('menuitem', { name: '合同照片上传' }).click()
  await opens('pages/pagesStandard/signMent/signAdd/index')
  // The chosen method travels as `type`, from which the form sets its `modTyp`.
  expect(topPage.value!.query).toEqual({ type: 'C02' })
})
