/*
 * Checks where a task leads: pageOfTask for the page it opens from a list, the LinkOf functions
 * for the pages that tell more. Each case changes only a few fields of one common task.
 */
import { expect, test } from 'vitest'
import type { AuditTask, TaskStatus } from '@/api/workflow'
import { buyInTransfer, orderOfTask, pageOfTask, preSaleOfTask, type LinkOf } from './taskTargets'

const approval = '/pages/procurementPayment/index'
const application = '/pages/feeApplyMent/detail'
const task = { ordTaskId: 'OT1', flowTaskId: 'FT1', carOrderNo: 'CO1' } as AuditTask

// Only a fee that no longer waits leaves the approval page, unless it is about a contract. The
// number 90 must work like the text, as the kind is compared as a string.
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

test.each<[string, LinkOf, Partial<AuditTask>, object | undefined]>([
  ['a sale', orderOfTask, {}, { route: '/pages/orderDetail/index', query: { carOrderNo: 'CO1' } }],
  ['a payment', orderOfTask, { carOrderNo: 'JC1' }, { query: { carCtrlOrdNo: 'JC1' } }],
  ['a batch sale', orderOfTask, { carOrderNo: 'BS1' }, { query: { carBatchSellNo: 'BS1' } }],
  ['a task without an order', orderOfTask, { carOrderNo: undefined }, undefined],
  ['daily expenses', orderOfTask, { feeTyp: 'DAILY_EXPENSES' }, undefined],
  ['a pre-sale', preSaleOfTask, { carBookOrdNo: 'YS1' }, { query: { carBookOrdNo: 'YS1' } }],
  ['a pre-sale that is not named', preSaleOfTask, {}, undefined],
  ['a transfer', buyInTransfer, {}, { query: { carOrderNo: 'CO1', carEndorseSts: 'TO_AUDIT' } }],
])('%s leads to what it is about', (_, linkOf, fields, link) => {
  // An undefined in the fields overrides the common value, which is how a case gets a task without
  // CO1.
  const found = linkOf({ ...task, ...fields })
  // No link at all is an answer of its own, which a partial match can't express.
  if (link) expect(found).toMatchObject(link)
  else expect(found).toBeUndefined()
})
