import { expect } from 'vitest'
import { page } from 'vitest/browser'
import type { OrderKey } from '@/api/order'
import { reLaunch } from '@/platform/pages'
import { changeUser } from '../app'
import { choose, opens, photograph, photographOnPage, row, tap, type } from '../form'

/** The title of the shown page. */
export const titled = (name: string) =>
  expect.element(page.getByRole('heading', { name, exact: true, level: 1 })).toBeVisible()

/** Pays by hand what the form asks for. */
export async function payByHand(button: string, addProof = () => photographOnPage('付款凭证')) {
  await expect.element(row('付款方式')).toBeVisible()
  await choose('付款方式', '人工付款')
  await choose('账户名称', '门店现金')
  await choose('人工付款方式', '现金')
  await type('处理备注', '当面付清')
  await addProof()
  await tap(button)
}

/** Pays the seller of a car, whose payment order is open. */
export async function paySeller() {
  await tap('发起付款')
  await opens('pages/paymentManagement/launchPay')
  await expect.element(row('款项类型')).toBeVisible()
  await choose('款项类型', '购车款')
  await payByHand('确定')
  await opens('pages/paymentManagement/basicInfo')
}

/** Passes the payment that is open. */
export async function passPayment() {
  await tap('复核通过')
  await opens('pages/paymentManagement/payCheck')
  await page.getByRole('textbox').fill('同意')
  await tap('确定')
  await titled('付款成功')
}

/** The manager pays the seller, and a colleague passes the payment. */
export async function payForCar({ carOrderNo }: OrderKey) {
  const card = () => page.getByRole('article').filter({ hasText: carOrderNo }).first()
  await reLaunch('/pages/index/index')
  await tap('付款管理')
  await card().click()
  await opens('pages/paymentManagement/basicInfo')
  await paySeller()
  await changeUser('buyer')
  await tap('付款管理')
  await page.getByRole('tab', { name: '付款处理中' }).click()
  await card().click()
  await page.getByText('付款待审核').click()
  await passPayment()
  await changeUser('manager')
}

/** Pays from home on what has been approved of the fees of a car. */
export async function payFee({ carOrderNo }: OrderKey) {
  await reLaunch('/pages/index/index')
  await tap('付款管理')
  await page.getByRole('tab', { name: '费用付款' }).click()
  await page.getByRole('article').filter({ hasText: carOrderNo }).first().click()
  await opens('pages/paymentManagement/basicInfo')
  await tap('付款处理')
  await opens('pages/paymentManagement/payDispose')
  await payByHand('付款提交', () => photograph('付款凭证'))
  await passPayment()
}
