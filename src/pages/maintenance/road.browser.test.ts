/*
 * Walks one car through a whole purchase of a history report: order, pay, read the report, go
 * back, and read it again from the car's own page. All steps share one page stack, so each
 * `userBack` depends on which pages were opened before it.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '@tests/app'
import { opens, tap } from '@tests/form'
import { userBack } from '@/platform/pages'
import { weixin } from '@/platform/weixin'

const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
const reports = page.getByRole('article')

test('the history of a car in stock is ordered, paid and read, and stays with the car', async () => {
  // The payment resolves at once with an empty answer, so the order goes on without WeChat.
  vi.spyOn(weixin, 'pay').mockResolvedValue({})
  await openApp('/pages/carMent/detail?carId=CAR1032')
  await tap('维保记录')
  await tap('立即下单查询')
  await opens('pages/maintenance/index')
  await page.getByRole('radio', { name: 'XINGJI' }).click()
  await says('¥19.90')
  await page.getByText('已阅读并同意').click()
  await tap('立即下单')

  await expect.element(reports.first()).toHaveTextContent(/维保查询.*LHGAB421177901403.*¥19.90/)
  await expect.element(reports.first()).toHaveTextContent(/查询中|查询成功/)
  await page.getByRole('tab', { name: '出险查询' }).click()
  await page.getByRole('tab', { name: '查询记录' }).click()
  await expect.element(reports.first()).toHaveTextContent('查询成功')
  await reports.first().click()
  await opens('pages/agreement/index')
  await userBack()
  await opens('pages/maintenance/index')
  await userBack()

  await opens('pages/carMent/detail')
  await says('点击查看')
  await tap('维保记录')
  await opens('pages/carMent/reportList')
  // There is no `first()` here: the locator has to match a single article, so a second report on
  // this car would fail the step.
  await expect.element(reports).toHaveTextContent(/通道查询.*维保查询/)
  await reports.click()
  await opens('pages/agreement/index')
})
