/*
 * Tests the recheck answers through the API functions: a refused recheck is read, sent again and
 * withdrawn, and a company's rechecks stay hidden from another company. callAs sets who is
 * calling, so it comes before the requests it is meant for. Records are made fresh before each
 * test because the first one changes an order and its approvals.
 */
import { beforeEach, expect, test } from 'vitest'
import { callAs } from '@tests/backend'
import { loanApplyList } from '@/api/carOrder'
import { qurIncExpDetailsListQry } from '@/api/order'
import { recheckDetailQry, revokeFlow } from '@/api/orderAudit'
import { recheckCommit } from '@/api/recheck'
import { orders } from './cars/store'
import { freshRecords } from './core/records'

beforeEach(freshRecords)

test('a refused recheck is sent again in its own place, with its photos, and once only', async () => {
  callAs('U1')
  const order = orders.find(({ recheckSts }) => recheckSts === 'RECHECK_REFUESE')!
  const { carOrderNo } = order
  const [refused] = await qurIncExpDetailsListQry({ carOrderNo })
  const { kvrsFileRespVos, ...read } = await recheckDetailQry(refused!)
  // The photos are read as kvrsFileRespVos but handed in as kvrsFileDtoList; ordTaskId, still
  // inside read, marks this as a resend.
  const sent = { ...read, formId: 1, kvrsFileDtoList: kvrsFileRespVos }
  await recheckCommit(sent)

  const rechecks = await qurIncExpDetailsListQry({ carOrderNo })
  expect(rechecks).toMatchObject([{ recheckAuditSts: 'RECHECK_AUDIT' }])
  const { flowInsId, kvrsFileRespVos: photos } = await recheckDetailQry(rechecks[0]!)
  expect(photos).toEqual(kvrsFileRespVos)
  await expect(recheckCommit(sent)).rejects.toThrow('车辆复检审核中')

  await revokeFlow({ instanceId: flowInsId })
  // Withdrawing ends the audit status that blocked the last attempt, so this refusal comes from
  // the old recheck, which has already been sent again.
  await expect(recheckCommit(sent)).rejects.toThrow('该复检不能重新提交')
  const { content } = await loanApplyList({ recheckStsList: ['RECHECK_CANCEL'], pageNum: 1, pageSize: 99 } as never)
  expect(content.map((row) => row.carOrderNo)).toContain(carOrderNo)
})

test('the rechecks of a company are no business of another', async () => {
  const order = orders.find(({ recheckSts }) => recheckSts === 'RECHECK_SUC')!
  callAs('U1')
  const [recheck] = await qurIncExpDetailsListQry(order)
  callAs('U3')
  // The list is merely empty for the other company, while asking for the recheck by its number is
  // refused.
  expect(await qurIncExpDetailsListQry(order)).toEqual([])
  await expect(recheckDetailQry(recheck!)).rejects.toThrow('复检信息不存在')
})
