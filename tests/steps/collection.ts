import { expect } from 'vitest'
import { page } from 'vitest/browser'
import { dues, pay } from '@backend/core/paying'
import { navigateBack, navigateTo } from '@/platform/pages'
import { choose, enter, row, tap } from '../form'

/** The buyer scans the code on the order's page and pays so much of it. */
export async function payByScan(amount: number) {
  await page.getByRole('tab', { name: '扫码支付' }).click()
  await expect.element(page.getByAltText('收款二维码')).toBeVisible()
  expect(pay([...dues.values()].at(-1)!, amount)).toBe(true)
  await navigateTo('/pages/mine/mine')
  await navigateBack()
}

/** Enters on the order's page what the buyer has transferred. */
export async function enterReceipt(amount: string) {
  await page.getByRole('tab', { name: '线下支付' }).click()
  await expect.element(row('收款金额')).toBeVisible()
  await enter('收款金额', amount)
  await choose('人工收款类型', '银行转账')
  await choose('款项类型', '尾款')
  await choose('账户名称', '中国建设银行（尾号1827）')
  await tap('确定')
  await expect.element(page.getByText('新增成功')).toBeVisible()
}
