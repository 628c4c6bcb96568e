/*
 * Checks that the report page recovers from a refused query by its reload button, and that the
 * original report opens with the right address and title.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openApp, answerInstead } from '@tests/app'
import { opens, tap } from '@tests/form'
import { refuse } from '@backend/core/answer'
import { stsQuery } from '@/api/historyReport'
import { topPage } from '@/platform/pages'

test('a report that could not be had is read again, and leads to the original', async () => {
  // The answer reads this flag at each call, so flipping it mends the service without replacing
  // the answer again.
  let isDown = true
  const report = { model: '大众 帕萨特', webUrl: 'https://reports.example/1?a=b', records: [] }
  answerInstead(stsQuery, () => (isDown ? refuse('系统繁忙') : (report as never)))
  await openApp('/pages/mainQuery/index?carQryOrdNo=CX10306')
  await expect.element(page.getByText('重新加载')).toBeVisible()
  isDown = false
  await tap('重新加载')
  await expect.element(page.getByText('大众 帕萨特')).toBeVisible()
  await tap('查看原版报告')
  await opens('pages/sign/index')
  // The address contains '?' and '=', so equality here shows that it survived being passed as a
  // query parameter.
  expect(topPage.value!.query).toEqual({ src: report.webUrl, title: '检测报告' })
})
