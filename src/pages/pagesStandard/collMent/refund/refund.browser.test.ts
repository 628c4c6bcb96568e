/*
 * Pays money back from a collection and checks that a wrong password stops it. The first attempt
 * must leave the dialog open and no refund behind; the second creates one, which can be opened
 * from the collection's refunds.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { refunds } from '@backend/standard/refunds'
import { openApp } from '@tests/app'
import { confirmDialog, opens, photographOnPage, tap, type } from '@tests/form'
import { userBack } from '@/platform/pages'

const folder = 'pages/pagesStandard/collMent/refund'
const password = page.getByPlaceholder('请输入登录密码')

test('money goes back once the user has proved who he is', async () => {
  await openApp(`/${folder}/refundDetail?id=3001`, { as: 'standard' })
  // The count before the first attempt, to show later that the wrong password created nothing.
  const { length } = refunds.filter(() => true)
  await tap('发起退款')
  await opens(`${folder}/sponsorRefund`)
  await expect.element(page.getByText('退款凭证')).toBeVisible()
  await photographOnPage('退款凭证')
  await type('退款备注', '多收')

  await tap('确定')
  await password.fill('wrong')
  await confirmDialog()
  await expect.element(page.getByText('密码错误')).toBeVisible()
  await expect.element(password).toHaveValue('wrong')
  // Going back closes the dialog but stays on the form, whose voucher and remark are used by the
  // second attempt.
  await userBack()
  await expect.element(password).not.toBeVisible()
  expect(refunds.filter(() => true)).toHaveLength(length)

  await tap('确定')
  // The wrong password must not be kept when the dialog opens again.
  await expect.element(password).toHaveValue('')
  await password.fill('Trelvo123')
  await confirmDialog()
  await opens(`${folder}/refundDetail`)
  // The remark typed above tells this refund from those in the sample data.
  const made = refunds.filter(({ refundRemark }) => refundRemark === '多收')
  expect(made).toMatchObject([{ collectionId: '3001', amount: 18_000, files: [{ fileType: 'REFUND' }] }])
  await expect.element(page.getByRole('button', { name: '发起退款' })).not.toBeInTheDocument()
  await page.getByText(made[0]!.refundNo).click()
  await expect.element(page.getByRole('button', { name: '查看' })).toBeVisible()
})
