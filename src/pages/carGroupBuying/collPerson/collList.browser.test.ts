/*
 * Edits the payees that localPayees keeps in the phone's storage, through the list and form pages.
 * Each test first hands over a purchase with keepForPayees, then opens the list. After a change
 * the test reads localPayees directly, so a change that showed on the page but wasn't stored would
 * fail.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '@tests/app'
import { choose, nextTap, opens, row, tap, type } from '@tests/form'
import { navigateTo, userBack } from '@/platform/pages'
import { keepForPayees, localPayees } from './localPayees'

const folder = 'pages/carGroupBuying/collPerson'
const says = (text: string) => expect.element(page.getByText(text, { exact: true }).last()).toBeVisible()
const card = (text: string) => page.getByRole('article').filter({ hasText: text })

async function tapOn(text: string, name: string) {
  await nextTap()
  await card(text).getByRole('button', { name, exact: true }).click()
}

test('every change of the payees is kept', async () => {
  await openApp('/pages/index/index')
  // As older purchases hold them: copies of frequent payees that can't be told apart.
  const record = { sellerRecAcctType: '04' }
  // Neither record has a uuid. Without the ones that keepForPayees adds, both would compare equal,
  // and changing or dropping one would hit the other too.
  keepForPayees({ recInfoList: [{ ...record, sellerRecName: '周敏' }, record] })
  await navigateTo(`/${folder}/collList`)

  await tap('常用收款人')
  await tapOn('沈国强', '选择')
  await expect.element(card('沈国强（招商银行 6225880212345678)')).toBeVisible()
  expect(localPayees()).toMatchObject([{ kind: '04', name: '周敏' }, { kind: '04' }, { kind: '01', expires: '' }])
  await tap('新增')
  await says('最多支持3个收款人')

  await page.getByRole('article').nth(1).getByRole('button', { name: '线下收款' }).click()
  await opens(`${folder}/index`)
  await type('收款人姓名', '顾晓雯')
  await tap('提交')
  await opens(`${folder}/collList`)
  // The changed payee stays second, because keepPayee replaces by uuid and appends only payees it
  // doesn't know.
  expect(localPayees()).toMatchObject([{ name: '周敏' }, { name: '顾晓雯' }, { name: '沈国强' }])

  await tapOn('沈国强', '删除')
  expect(localPayees()).toHaveLength(2)
  // The list is read once, before the first removal, so the loop still runs twice while the stored
  // list shrinks.
  for (const _ of localPayees()) {
    await nextTap()
    await page.getByRole('button', { name: '删除' }).first().click()
  }
  expect(localPayees()).toEqual([])
  await tap('确定')
  await says('请添加收款人')
})

test('a person needs papers unless he is paid by hand; a company needs none', async () => {
  await openApp('/pages/index/index')
  keepForPayees({})
  await navigateTo(`/${folder}/collList`)
  await tap('新增')
  await tap('提交')
  await says('收款人身份证人像面不能为空')
  // This is kind 04, which isByTransfer turns down, so the identity fields go away.
  await choose('收款人类型', '线下收款')
  await expect.element(row('收款人身份证号')).not.toBeInTheDocument()
  await userBack()

  // Seller type 02 makes isSoldByCompany true, and adding a payee then leads to the company form.
  keepForPayees({ sellerInfo: { sellerTyp: '02' } })
  await tap('新增')
  await opens(`${folder}/collComp`)
  await tap('提交')
  await opens(`${folder}/collList`)
  await expect.element(card('线下收款')).toBeVisible()
})
