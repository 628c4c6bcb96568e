/*
 * Drives the role form in a browser against the sample roles of the back end. The first test edits
 * a role from within an operator's form, then checks what is stored and what the operator's pages
 * show; the second makes the reading fail and expects a way to load again instead of a form.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { roles } from '@backend/sample/roles'
import { answerInstead, openApp } from '@tests/app'
import { open, opens, row, tap, type } from '@tests/form'
import { roleQueryDetail } from '@/api/role'

const folder = 'pages/pagesStandard/personCenter'
const box = (name: string) => page.getByRole('checkbox', { name })
const payments = '/pages/pagesStandard/payMent/payList/index'

test('a menu is taken from a role while it is being chosen for an operator', async () => {
  await openApp(`/${folder}/operatorMng/operatorEdit?back=view&carUsrId=U32`, { as: 'standard' })
  await tap('去编辑')
  open('角色权限')
  await page.getByRole('button', { name: '编辑' }).first().click()
  await opens(`${folder}/roleMent/addrole`)
  await type('角色名称', '门店顾问')

  // Copied before the form is submitted, as the comparison below needs the former menus even if
  // the stored role is changed in place.
  const { menuIds } = structuredClone(roles.get('202')!)
  await tap('设置')
  // Unticking and then cancelling must not count: the box has to be ticked again when the choice
  // is opened anew.
  await box('付款管理').click()
  await tap('取消')
  await tap('设置')
  await expect.element(box('付款管理')).toBeChecked()
  await box('付款管理').click()
  await tap('确定')
  await tap('提交')

  await opens(`${folder}/operatorMng/roleList`)
  await expect.element(box('门店顾问')).toBeChecked()
  expect(roles.get('202')).toMatchObject({ roleName: '门店顾问', status: '0' })
  // Compared as sets, so the order of the menus plays no part.
  expect(new Set(roles.get('202')!.menuIds)).toEqual(new Set(menuIds.filter((id) => id !== payments)))
  await tap('确定')
  await expect.element(row('角色权限')).toHaveTextContent('门店顾问、财务专员')
})

test('a role that could not be read is no new one', async () => {
  answerInstead(roleQueryDetail, () => refuse('系统繁忙'))
  await openApp(`/${folder}/roleMent/addrole?roleId=202`, { as: 'standard' })
  await expect.element(page.getByRole('button', { name: '重新加载' })).toBeVisible()
  await expect.element(page.getByRole('button', { name: '提交' })).not.toBeInTheDocument()
})
