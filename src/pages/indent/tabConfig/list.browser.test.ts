/*
 * Checks the page where users set up the tabs of their order list. The first test takes one own
 * tab through its whole life, moving between the configuration, the form, the filter page and the
 * list. The second lets reading and saving fail by turns. Both compare the page with what the
 * backend has stored for user U1.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { users } from '@backend/sample/people'
import { answerInstead, openApp } from '@tests/app'
import { confirmDialog, opens, tap, type } from '@tests/form'
import { carUserConfigDetail, carUserConfigSubmit } from '@/api/userConfig'
import { userBack } from '@/platform/pages'
import { getStorage } from '@/platform/storage'

const route = '/pages/indent/tabConfig/list'
/**
 * Reads the backend's copy, so a change that was shown but not saved is noticed. Without a stored
 * text the list is empty.
 */
const stored = () => JSON.parse(users.get('U1')!.configs?.ORD_CUSTOM_TAB ?? '[]') as { name: string; isShow: boolean }[]
const names = () => stored().map(({ name }) => name)
const shown = (text: string) => expect.element(page.getByText(text, { exact: true }).last()).toBeVisible()
const toggle = (name: string) => page.getByRole('switch', { name }).click()

/**
 * Adding and editing share the same form, so this serves both.
 */
async function nameAndConfirm(name: string) {
  await opens('pages/indent/tabConfig/add')
  await type('列表名称', name)
  await tap('确定')
}

test('a tab is added, listed, changed and deleted', async () => {
  await openApp('/pages/indent/orderQuery/allOrderQuery')
  await tap('配置列表')
  await toggle('全部')
  // The tap on 全部 leaves it switched on.
  await expect.element(page.getByRole('switch', { name: '全部' })).toBeChecked()
  expect(names()).toEqual(['采购', '销售', '历史', '全部'])

  await tap('新增自定义订单列表')
  await nameAndConfirm('待售车')
  // A name alone isn't enough: the form stays open and asks for a filter, which is then chosen on
  // the filter page.
  await shown('请选择筛选条件')
  await page.getByRole('group', { name: '筛选条件' }).getByText('请输入').click()
  await page.getByRole('checkbox', { name: '车辆待出售' }).click()
  await page.getByRole('radio', { name: '展示', exact: true }).click()
  await tap('确定')
  await shown('已完善')
  // It is chosen for this list alone.
  expect(getStorage('abandonCarIsExistedFlg')).toBeUndefined()
  await tap('确定')
  await shown('新增成功')

  await toggle('待售车')
  await tap('编辑规则')
  await nameAndConfirm('可售')
  await shown('修改成功')
  // The own tab stands after the four built-in ones, so its index is 4. One tap has made it
  // visible, which means it was added hidden.
  expect(stored()[4]).toEqual(expect.objectContaining({ name: '可售', isShow: true, isDefault: 'N' }))

  await toggle('采购')
  await userBack()
  await expect.element(page.getByRole('tab', { name: '采购' })).not.toBeInTheDocument()
  await page.getByRole('tab', { name: '可售' }).click()
  await expect.element(page.getByText('车辆待出售').first()).toBeVisible()

  await tap('配置列表')
  await tap('删除')
  await confirmDialog()
  await expect.poll(names).toEqual(['采购', '销售', '历史', '全部'])
})

test('nothing can be changed before the tabs are there; a change that could not be saved goes out with the next', async () => {
  // Both answers below read this at each call, so one switch takes reading and saving down or up
  // together.
  let isDown = true
  answerInstead(carUserConfigDetail, () => (isDown ? refuse('读取失败') : null))
  answerInstead(carUserConfigSubmit, ({ configText }, { user }) => {
    if (isDown) refuse('保存失败')
    user.configs = { ORD_CUSTOM_TAB: configText }
  })
  await openApp(route)
  await expect.element(page.getByText('重新加载')).toBeVisible()
  await expect.element(page.getByRole('button', { name: '新增自定义订单列表' })).not.toBeInTheDocument()
  isDown = false
  await tap('重新加载')
  await shown('采购')

  isDown = true
  await toggle('采购')
  await shown('保存失败')
  isDown = false
  await toggle('历史')
  // 采购 was switched off while saving failed, 历史 afterwards. The second save carries the whole
  // list, so both are off.
  await expect.poll(() => stored().map(({ isShow }) => isShow)).toEqual([false, true, false, true])
})
