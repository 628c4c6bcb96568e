/*
 * Tests the list of fee applications: its tabs, filter, unit and order, and how it catches up with
 * what happened while another page lay on top. Changes are made in the backend's flows or through
 * the pages, and answerInstead puts another answer in the place of an API call until the function
 * it returns is called.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { withdraw } from '@backend/core/decisions'
import { callerOf } from '@backend/core/sessions'
import { flows } from '@backend/core/workflow'
import { answerInstead, openApp } from '@tests/app'
import { opens, tap } from '@tests/form'
import { ordFeeApplyPageList, qryFeeApplySumInfo } from '@/api/feeApplication'
import { navigateBack } from '@/platform/pages'

const folder = 'pages/feeApplyMent'
const tab = (name: string) => page.getByRole('tab', { name, exact: true })
const card = (text: string) => page.getByRole('article').filter({ hasText: text })
const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()

/**
 * Waits for a heading of the detail, so that a test does not go on before the page has something
 * to show.
 */
async function openCard(text: string) {
  await card(text).click()
  await opens(`${folder}/detail`)
  await says('费用信息')
}

test('what happens to an opened application shows on the way back', async () => {
  await openApp(`/${folder}/list`)
  await tab('审核中').click()
  // Waits until the rows of the first tab are gone; otherwise the next tap could hit a card that
  // is about to vanish.
  await expect.element(card('付款失败').first()).not.toBeInTheDocument()
  await openCard('车辆检测费')
  const { procInsId } = flows.find(({ record, state }) => record.feeName === '车辆检测费' && state === 'TO_AUDIT')!
  // Done in the backend while the detail is open, so the list can learn of it only by reading
  // again on the way back.
  withdraw(procInsId, callerOf('U1'))
  await navigateBack()
  await expect.element(card('车辆检测费')).not.toBeInTheDocument()
  // Another row is still there, so the card is not missing merely because the list is empty.
  await expect.element(card('拖车运输费').first()).toBeVisible()

  await tab('已拒绝/取消').click()
  await expect.element(card('车辆检测费')).toHaveTextContent('已取消')
  await openCard('车辆检测费')
  await tap('删除')
  await tap('确定')
  await opens(`${folder}/list`)
  await expect.element(card('车辆检测费')).not.toBeInTheDocument()
})

test('rows that could not be read again stay, and a filter holds in every tab', async () => {
  await openApp(`/${folder}/list`)
  await tab('审核中').click()
  await openCard('停车费')
  // Makes the reading on the way back fail; the rows from before must survive it.
  const answerAgain = answerInstead(ordFeeApplyPageList, () => refuse('系统繁忙'))
  await navigateBack()
  await says('系统繁忙')
  answerAgain()
  await expect.element(card('停车费')).toBeVisible()
  await tap('筛选')
  await opens('pages/queryPages/index')
  await page.getByText('月结').click()
  await tap('确认')
  // The filter was set in another tab and still holds here: one fee matches it, the parking fee
  // does not.
  await tab('全部').click()
  await expect.element(card('场地租金')).toHaveTextContent('打款成功')
  await expect.element(card('停车费')).not.toBeInTheDocument()
})

test('the sum belongs to the tab, in either unit and any order', async () => {
  const asked: unknown[] = []
  // Notes the category of each request and answers with both units at once.
  answerInstead(qryFeeApplySumInfo, ({ category }) => {
    asked.push(category)
    return { feeApplySumAmtWan: '12.35', feeApplySumAmt: '123456.7' }
  })
  await openApp(`/${folder}/list`)
  await says('12.35万元')
  await tab('元').click()
  await says('123,456.70元')

  const first = page.getByRole('article').first()
  // Kept to see that the other order brings a different card to the top.
  const newest = first.element().textContent!
  await tap('排序')
  await page.getByText('递增').click()
  await expect.element(first).not.toHaveTextContent(newest)
  // One request so far: neither the unit nor the order asks for the sum again.
  expect(asked).toEqual([''])

  await tab('待打款').click()
  await says('待打款总额:123,456.70元')
  expect(asked).toEqual(['', 'TO_PAY'])

  // A text that was typed counts with the next order, and its sum is another one.
  answerInstead(qryFeeApplySumInfo, () => refuse('系统繁忙'))
  await page.getByRole('searchbox').fill('停车费')
  await tap('排序')
  await page.getByText('递减').click()
  // Without an answer the label stands alone. The anchors matter, as the old sum behind the label
  // would otherwise pass.
  await says(/^待打款总额:$/)
})
