/*
 * Checks the list of tasks against the flows of the sample back end: that a chosen kind outlasts a
 * decision and the way back, and that the names of the kinds are read again after a failure.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { type Flow, flows, waitingStep } from '@backend/core/workflow'
import { refuse } from '@backend/core/answer'
import { answerInstead, openApp } from '@tests/app'
import { opens, tap } from '@tests/form'
import { processGroupList } from '@/api/workflow'
import { userBack } from '@/platform/pages'

const cards = () => page.getByRole('article').elements()
/**
 * A card of neither kind adds undefined to the set, so it would fail the comparison as well.
 */
const kinds = () => new Set(cards().map((card) => card.textContent!.match(/费用审核|车辆集采审核/)?.[0]))

test('the list is narrowed by kind, and stays so when a task has been dealt with', async () => {
  await openApp('/pages/procurementPayment/list')
  const category = page.getByRole('button', { name: '流程分类' })
  await category.click()
  await page.getByText('费用审核', { exact: true }).click()
  await vi.waitFor(() => expect([...kinds()]).toEqual(['费用审核']))
  // Evaluated anew for each count, since the decision below changes the flows and with them the
  // number expected.
  const isMine = (flow: Flow) => flow.type === '90' && waitingStep(flow)?.assigneeId === 'U1'
  await expect.element(page.getByText(`共找到${flows.filter(isMine).length}个`)).toBeVisible()
  await expect.element(page.getByText('车辆数量: 2')).toBeVisible()

  await page.getByRole('article').first().click()
  await tap('通过')
  await tap('确定')
  await opens('pages/procurementPayment/index')
  await userBack()
  await expect.element(page.getByText(`共找到${flows.filter(isMine).length}个`)).toBeVisible()
  expect([...kinds()]).toEqual(['费用审核'])

  await page.getByRole('tab', { name: '已完成' }).click()
  await expect.element(page.getByRole('heading', { name: '日常费用' }).first()).toBeVisible()
})

test('the kinds of approval come on return when they could not be read at first', async () => {
  // Refuses until restore is called, so the first showing of the list gets no names.
  const restore = answerInstead(processGroupList, () => refuse('系统繁忙'))
  await openApp('/pages/procurementPayment/list')
  await expect.element(page.getByText('系统繁忙')).toBeVisible()
  restore()
  // Any task will do: the names are read again when the list is shown once more, which takes
  // leaving it and coming back.
  await page.getByRole('article').first().click()
  await opens('pages/procurementPayment/index')
  await userBack()
  await page.getByRole('button', { name: '流程分类' }).click()
  await expect.element(page.getByText('费用审核', { exact: true })).toBeVisible()
})
