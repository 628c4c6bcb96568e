import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { defineComponent, h } from 'vue'
import { openView } from '@tests/app'
import type { AuditTaskFilter } from '@/api/workflow'
import { navigateTo, onAnswer } from '@/platform/pages'

const answers: AuditTaskFilter[] = []
const Tasks = defineComponent(() => {
  onAnswer<AuditTaskFilter>('queryParams', (filter) => answers.push({ ...filter }))
  return () => h('p', '审批')
})

const openFilter = (formData: AuditTaskFilter) =>
  navigateTo('/pages/procurementPayment/queryPages', {}, { someEvent: { formData } })
const confirm = () => page.getByRole('button', { name: '确定' }).last().click()

test('a trade party is sent by both of its fields, and a reset drops the kind of task too', async () => {
  await openView(Tasks)
  await openFilter({ ordTaskTypeList: ['50'], feeTypList: [] })
  const person = page.getByRole('region', { name: '交易方-交易人' })
  await person.getByText('请选择').click()
  await page.getByRole('button', { name: '确定' }).first().click()
  await expect.element(person.getByText('请选择')).not.toBeInTheDocument()
  await confirm()
  const [{ personId, ...chosen }] = answers as [AuditTaskFilter]
  expect(personId).toBeTruthy()
  expect(chosen).toMatchObject({ ordTaskTypeList: ['50'], tradePersonIdList: [personId] })

  await openFilter({ ...chosen, personId })
  await page.getByText('重置').click()
  await confirm()
  expect(answers[1]).toMatchObject({ personId: '', tradePersonIdList: [], ordTaskTypeList: [] })
})
