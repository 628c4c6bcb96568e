/*
 * Walks through the settings of the books in a browser: fee items and ways to pay share one form,
 * which is reached from two lists. The first test lets the test back end keep what is saved; the
 * second replaces the insert call to see what is sent and how a refusal shows.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { answerInstead, openApp } from '@tests/app'
import { choose, opens, row, tap, type } from '@tests/form'
import { accountSetInsert, type BookkeepingFeeItem } from '@/api/bookkeeping'
import { topPage } from '@/platform/pages'

const folder = 'pages/accountMent/accSet'
const form = `${folder}/carFeeAdd/feeAdd`
const says = (text: string) => expect.element(page.getByText(text, { exact: true }).last()).toBeVisible()
const isGone = (text: string) => expect.element(page.getByText(text, { exact: true })).not.toBeInTheDocument()

test('a fee item is added, renamed and deleted', async () => {
  await openApp(`/${folder}/index`)
  await tap('日常费用项')
  await tap('新增')
  await opens(form)
  // A new item has nothing to delete yet.
  expect(page.getByRole('button', { name: '删除' }).query()).toBeNull()
  await tap('确 定')
  await says('请选择费用项')
  await choose('收入/支出', '支出')
  await tap('确 定')
  await says('请输入名称')
  await type('费用项名称', '绿植')
  await tap('确 定')
  await opens(`${folder}/carFeeAdd/feeMent`)
  // The list opens on another tab, so the new expense shows only once its own tab is chosen.
  await isGone('绿植')
  await page.getByRole('tab', { name: '支出' }).click()
  await tap('绿植')

  await opens(form)
  await type('费用项名称', '绿植租摆')
  await tap('确 定')
  await tap('绿植租摆')
  await opens(form)
  await tap('删除')
  // Waiting for a remaining item first proves that the list is there; an empty page would pass the
  // next check too.
  await says('办公用品')
  await isGone('绿植租摆')
})

test('a way to pay has no direction, and a refusal leaves the form as it is', async () => {
  const sent: Omit<BookkeepingFeeItem, 'id'>[] = []
  // The comma records the item, then answers with the refusal.
  answerInstead(accountSetInsert, (item) => (sent.push(item), refuse('名称重复')))
  await openApp(`/${folder}/index`)
  await tap('付款方式')
  await expect.poll(() => topPage.value!.title).toBe('付款方式')
  await tap('新增')
  await opens(form)
  expect(topPage.value!.title).toBe('新增/编辑付款方式')
  await type('支付方式名称', '转账支票')
  await tap('确 定')
  await says('名称重复')
  await expect.element(row('支付方式名称').getByRole('textbox')).toHaveValue('转账支票')
  expect(sent).toEqual([{ feeNm: '转账支票', feeTyp: null, catalogTyp: 'PAY_FEE' }])
})
