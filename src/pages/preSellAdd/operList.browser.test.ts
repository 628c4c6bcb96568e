/*
 * Tries the choice of a person and that of a department, both opened by `ask`, whose promise
 * brings back what was picked. The tests therefore keep the promise, work through the page, and
 * await it only after the last click. The departments used last are kept in storage, which the
 * second test fills beforehand and reads afterwards.
 */
import { beforeEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { staff } from '@backend/sample/staff'
import { openView } from '@tests/app'
import { opens } from '@tests/form'
import { ask } from '@/platform/pages'
import { setStorage } from '@/platform/storage'

const person = (name: string) => page.getByRole('button', { name })

// Gives `ask` a page to open from.
beforeEach(() => openView(() => '订单档案'))

test('the list starts with the department last chosen, takes another one, and a search looks everywhere', async () => {
  // Not awaited yet: it settles with the choice, which is made further down.
  const answer = ask('/pages/preSellAdd/operList', { title: '销售员' })
  await opens('pages/preSellAdd/operList')
  await expect.element(page.getByRole('heading', { name: '销售员' })).toBeVisible()
  await expect.element(person('陈立')).toBeVisible()
  await page.getByRole('button', { name: '选择部门' }).click()
  await page.getByRole('button', { name: '安行名车', exact: true }).click()
  // Counted from zero, so this is the second button of that name; the path expected next shows
  // that it belongs to 销售部.
  await page.getByRole('button', { name: '选择部门' }).nth(1).click()
  await expect.element(page.getByRole('button', { name: '安行名车/销售部', exact: true })).toBeVisible()
  await expect.element(person('陈立')).not.toBeInTheDocument()
  await expect.element(person('孙倩')).toBeVisible()

  // The number is that of U12, who is found though another department is chosen, while the person
  // listed for that department disappears.
  await page.getByPlaceholder('请输入手机号或姓名搜索').fill(staff.get('U12')!.phone!)
  await expect.element(person('刘志远'), { timeout: 3000 }).toBeVisible()
  await expect.element(person('孙倩')).not.toBeInTheDocument()
  await person('刘志远').click()
  expect(await answer).toMatchObject({ carUsrId: 'U12', name: '刘志远' })
})

test('the department tree opens at the department in use', async () => {
  // D11 stands second here on purpose: the tree must open by `selectedDeptId` and not by the first
  // entry.
  setStorage('lastSelectedList', [
    { id: 'D12', label: '销售部' },
    { id: 'D11', label: '采购一组' },
  ])
  const answer = ask('/pages/preSellAdd/selectDepartment', { selectedDeptId: 'D11' })
  await opens('pages/preSellAdd/selectDepartment')
  await expect.element(page.getByRole('navigation')).toHaveTextContent('全部 安行名车 采购部')
  await page.getByRole('button', { name: '全部' }).click()
  await expect.element(page.getByRole('article')).toHaveTextContent('安行名车')

  await page.getByRole('radio', { name: '采购一组' }).click()
  expect(await answer).toEqual({ id: 'D11', label: '采购一组' })
  // The chosen department moves to the front without being listed twice, so there are still two
  // entries.
  expect(JSON.parse(localStorage.getItem('trelvo:lastSelectedList')!)).toEqual([
    { id: 'D11', label: '采购一组' },
    { id: 'D12', label: '销售部' },
  ])
})
