import { expect, test } from 'vitest'
import type { AuditTask, TaskStatus } from '@/api/workflow'
import { pageOfTask, subjectOfTask } from './taskTargets'

const approval = '/pages/procurementPayment/index'
const application = '/pages/feeApplyMent/detail'
const task = { ordTaskId: 'OT1', flowTaskId: 'FT1', carOrderNo: 'CO1' } as AuditTask

test.each<[string, TaskStatus, Partial<AuditTask>, string]>([
  ['a waiting purchase', 'P', { ordTaskType: '70' }, approval],
  ['a waiting fee', 'P', { ordTaskType: '90' }, approval],
  ['a decided fee', 'F', { ordTaskType: '90' }, application],
  ['a copied fee', 'C', { ordTaskType: 90 as never }, application],
  ['a contract for a fee', 'F', { ordTaskType: '90', replContFlag: 'Y' }, approval],
])('%s opens on the right page', (_, status, fields, route) => {
  expect(pageOfTask({ ...task, ...fields }, status)).toMatchObject({
    route,
    query: { type: status, flowTaskId: 'FT1' },
  })
})

test.each<[string, Partial<AuditTask>, object | undefined]>([
  ['a sale', { ordTaskType: '80' }, { route: '/pages/orderDetail/index', query: { carOrderNo: 'CO1' } }],
  ['a fee', { ordTaskType: '90' }, { route: application, query: { ordTaskId: 'OT1' } }],
  ['a group purchase', { ordTaskType: '100', carOrderNo: 'JC1' }, { query: { carCtrlOrdNo: 'JC1' } }],
  ['a batch sale', { ordTaskType: '470', carOrderNo: 'BS1' }, { query: { carBatchSellNo: 'BS1' } }],
  ['a task without an order', { ordTaskType: '80', carOrderNo: undefined }, undefined],
])('%s leads to what it is about', (_, fields, subject) => {
  const found = subjectOfTask({ ...task, ...fields })
  if (subject) expect(found).toMatchObject(subject)
  else expect(found).toBeUndefined()
})
