/*
 * Enters, edits and deletes an operator through the pages and checks the result in the sample
 * staff. Roles are picked on a page of their own, so the form has to keep its other values while
 * that page is open.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { staff } from '@backend/sample/staff'
import { loseReply, openApp } from '@tests/app'
import { nextTap, open, opens, row, tap, type } from '@tests/form'
import { modifyOper } from '@/api/operator'

const folder = 'pages/pagesStandard/personCenter/operatorMng'
const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
const card = (name: string) => page.getByRole('button', { name })

/**
 * The click toggles one role and leaves the others alone, so picking a second role adds to the
 * first.
 */
async function pickRole(name: string) {
  open('角色权限')
  await opens(`${folder}/roleList`)
  await page.getByRole('checkbox', { name }).click()
  await tap('确定')
  await opens(`${folder}/operatorEdit`)
}

test('an operator is entered, gets another role and is deleted', async () => {
  await openApp(`/${folder}/index`, { as: 'standard' })
  await tap('新增')
  await opens(`${folder}/operatorEdit`)
  await tap('确 定')
  await says('请选择角色权限')
  await pickRole('店员')
  await type('姓名', '潘晓明')
  await type('身份证号', '310115199001011234')
  await type('手机号', '13800000003')
  await tap('确 定')
  // The number belongs to somebody else, so the backend's refusal must leave the form open for a
  // correction.
  await says('该手机号已注册')
  await type('手机号', '13900000088')
  await nextTap()
  // Two quick clicks must enter him only once, which the list with a single record below confirms.
  await page.getByRole('button', { name: '确 定' }).dblClick()
  await expect.element(card('潘晓明')).toHaveTextContent('潘晓明店员13900000088')
  const added = staff.filter(({ name }) => name === '潘晓明')
  expect(added).toMatchObject([{ roleIds: ['202'] }])

  await card('潘晓明').click()
  await opens(`${folder}/operatorEdit`)
  await expect.element(row('角色权限')).toHaveTextContent('店员')
  await tap('去编辑')
  await expect.element(row('姓名').getByRole('textbox')).toBeDisabled()
  await pickRole('财务专员')
  await expect.element(row('角色权限')).toHaveTextContent('店员、财务专员')
  await tap('确 定')
  await expect.element(card('潘晓明')).toHaveTextContent('潘晓明店员财务专员13900000088')

  await card('潘晓明').click()
  await tap('去编辑')
  await tap('删 除')
  await says('删除后将无法恢复，请确认是否删除潘晓明的账号？')
  await tap('确定')
  await expect.element(card('顾婷')).toBeVisible()
  await expect.element(card('潘晓明')).not.toBeInTheDocument()
})

test('who has no phone number can still get a role', async () => {
  await openApp(`/${folder}/operatorEdit?back=view&carUsrId=U27`)
  await tap('去编辑')
  await pickRole('销售员')
  // After a lost reply nobody knows whether the change arrived. The page asks to check first, and
  // a second confirmation must go through and leave exactly the one role.
  loseReply(modifyOper)
  await tap('确 定')
  await says(/请先核对/)
  await tap('确 定')
  await says('提交成功')
  expect(staff.get('U27')!.roleIds).toEqual(['103'])
})
