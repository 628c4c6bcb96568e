/*
 * Follows the expenses of one car through the pages, from the order by way of two fees, an invoice
 * and a payee to the approval. After the first page everything is reached by tapping, so each step
 * needs the one before it. What the pages don't show, the state of the invoice and the payment
 * made of the fees, is read from the backend's stores.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { paymentOrders } from '@backend/payments/paymentOrders'
import { invoices } from '@backend/fees/invoices'
import { openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { addPhoto, enter, nextTap, open, opens, row, tap } from '@tests/form'
import { approvals } from '@/dict/approval'

const folder = 'pages/orderDetail/otherFee'
const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()

/**
 * Begins on the page of a new fee and ends there unconfirmed, so that the caller can still add an
 * invoice.
 */
async function enterFee(name: string, amount: string) {
  await opens(`${folder}/addChargeItem`)
  await expect.element(row('费用项')).toBeVisible()
  open('费用项')
  await page.getByRole('button', { name, exact: true }).click()
  // The item is chosen on a page of its own, so the form has to be back on top before the amount
  // is typed.
  await opens(`${folder}/addChargeItem`)
  await enter('费用项金额', amount)
}

test('fees of a car go from its page to the finance department', async () => {
  const { carOrderNo } = orders.find(({ compId, ordSts }) => compId === 'C1001' && ordSts === '09')!
  await openApp(`/pages/orderDetail/index?carOrderNo=${carOrderNo}`)
  await tap('更多')
  await nextTap()
  await page.getByText('费用报销').click()
  await opens(`${folder}/index`)
  await tap('下一步')
  await opens(`${folder}/addFeeApply`)
  await expect.element(row('费用归属方')).toBeVisible()
  open('费用归属方')
  await opens('pages/carProcurement/selectDeal')
  await page.getByText('安行名车（上海）有限公司').click()
  await opens(`${folder}/addFeeApply`)

  await tap('添加费用项')
  await enterFee('停车费', '120')
  await tap('添加发票')
  await opens(`${folder}/addInvoice`)
  await addPhoto('上传发票信息')
  await tap('确认')
  await opens(`${folder}/addChargeItem`)
  await tap('确定')
  await says('停车费')
  await tap('添加费用项')
  await enterFee('加油充电费', '35.5')
  await tap('确定')
  await says('加油充电费')

  // The application already names a payee; tapping him opens the list to choose another.
  await page.getByText('顾晓雯').click()
  await opens(`${folder}/collList`)
  await page
    .getByRole('article')
    .filter({ hasText: '上海申捷汽车维修厂' })
    .getByRole('button', { name: '选择' })
    .click()
  await says('上海申捷汽车维修厂')
  await tap('提交')
  await opens('pages/orderDetail/index')
  // A Map keeps the order of insertion, so the last value is the newest invoice. It is being
  // processed from the submission on and counts as used only after the approval.
  expect([...invoices.values()].at(-1)!.invoiceStatus).toBe('PROCESSING')

  decideAll(approvals.fees, carOrderNo, 'S')
  // Both fees are paid in one sum to the chosen payee: 120 + 35.5 = 155.5.
  expect([...paymentOrders.values()].at(-1)).toMatchObject({
    carOrderNo,
    jrnType: '04',
    feeAttributeName: expect.any(String),
    children: [{ payAmount: 155.5, paySts: 'OU', receNm: '上海申捷汽车维修厂' }],
  })
  expect([...invoices.values()].at(-1)!.invoiceStatus).toBe('USED')
})
