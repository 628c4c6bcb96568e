/*
 * Opens the filter page with ask and checks the filter that it answers with, first after choosing
 * a person and then after a reset.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import type { AuditTaskFilter } from '@/api/workflow'
import { ask } from '@/platform/pages'

const openFilter = (filter: AuditTaskFilter) => ask('/pages/procurementPayment/queryPages', {}, { filter })
const confirm = () => page.getByRole('button', { name: '确定' }).last().click()

test('a trade party is sent by both of its fields, and a reset drops the kind of task too', async () => {
  await openView(() => '审批')
  // Not awaited yet, because the answer comes only when the page is confirmed.
  const answer = openFilter({ ordTaskTypeList: ['50'], feeTypList: [] })
  const person = page.getByRole('region', { name: '交易方-交易人' })
  await person.getByText('请选择').click()
  // The first 确定 belongs to the picker, the last one to the page.
  await page.getByRole('button', { name: '确定' }).first().click()
  await expect.element(person.getByText('请选择')).not.toBeInTheDocument()
  await confirm()
  const { personId, ...chosen } = (await answer)!
  expect(personId).toBeTruthy()
  expect(chosen).toMatchObject({ ordTaskTypeList: ['50'], tradePersonIdList: [personId] })

  // Starts from the filter just chosen, so that the reset has something to clear.
  const next = openFilter({ ...chosen, personId })
  await page.getByText('重置').click()
  await confirm()
  expect(await next).toMatchObject({ personId: '', tradePersonIdList: [], ordTaskTypeList: [] })
})
