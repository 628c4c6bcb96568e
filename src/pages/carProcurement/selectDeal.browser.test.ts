/*
 * Uses the party picker as a form would. open() puts a plain view underneath and asks for a party;
 * the tests then tap, search and switch tabs, and read the answer from the promise or check which
 * parties are listed.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import { opens } from '@tests/form'
import { ask } from '@/platform/pages'

type Choice = Parameters<typeof ask<'pages/carProcurement/selectDeal'>>[1]

/** Opens the picker above a form; `chosen` is what that gets. */
async function open(query: Choice) {
  await openView(() => '采购表单')
  const chosen = ask('/pages/carProcurement/selectDeal', query)
  await opens('pages/carProcurement/selectDeal')
  // Wrapped in an object, since an async function that returned the promise itself would wait for
  // a choice that no test could make yet.
  return { chosen }
}

test('two quick taps answer one party, and who trades already is left out', async () => {
  const traderName = '安行名车（上海）有限公司'
  const { chosen } = await open({ type: 'PRIVATE', traderName })
  await expect.element(page.getByRole('button', { name: '周敏' })).toBeVisible()
  await expect.element(page.getByRole('button', { name: traderName })).not.toBeInTheDocument()
  // The second tap must not close one page more, so the form has to be visible afterwards.
  await page.getByRole('button', { name: '周敏' }).dblClick()
  expect(await chosen).toMatchObject({ id: 'T112', name: '周敏', traderTyp: 'P' })
  await expect.element(page.getByText('采购表单')).toBeVisible()
})

test('tabs and search narrow the list, and a new tab starts without a search', async () => {
  await open({ type: 'PRIVATE' })
  const search = page.getByPlaceholder('请输入交易方名称')
  await search.fill('经纪')
  await expect.element(page.getByRole('button', { name: '陈立' })).not.toBeInTheDocument()
  await page.getByRole('tab', { name: '交易人' }).click()
  await expect.element(search).toHaveValue('')
  await expect.element(page.getByRole('button', { name: '陈立' })).toBeVisible()
  await search.fill('经纪')
  await expect.element(page.getByText('暂无可选择的交易方')).toBeVisible()
})
