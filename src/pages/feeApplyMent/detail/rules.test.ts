/*
 * Checks with a table which of the three actions an application offers, given its approval, its
 * payment and where its fees come from.
 */
import { expect, test } from 'vitest'
import { feesFor } from '@/dict/feeKinds'
import { isDeletable, isRepeatable, isUnderApproval } from './rules'

/**
 * Refused and still valid; a row overrides just the fields its case is about.
 */
const refused = { carAssessResult: 'F', validFlg: '1' }

test.each([
  ['refused', refused, '删除 重新提交'],
  ['withdrawn', { ...refused, carAssessResult: 'C' }, '删除 重新提交'],
  ['refused by the payer', { ...refused, carAssessResult: 'S', payStatus: 'PAY_REFUSE' }, '删除 重新提交'],
  ['under approval', { ...refused, carAssessResult: 'TO_AUDIT' }, '撤销申请'],
  ['to be paid', { ...refused, carAssessResult: 'S', payStatus: 'TO_PAY' }, ''],
  ['paid', { ...refused, carAssessResult: 'S', payStatus: 'PAY_SUCC' }, ''],
  ['refused, of a work order', { ...refused, mtNo: 'MT1' }, '删除'],
  ['refused, for reconditioning', { ...refused, sceneTyp: feesFor.workOrder }, '删除'],
  ['refused and submitted again', { ...refused, validFlg: '0' }, ''],
])('what can be done with one that is %s', (_, application, actions) => {
  // In the order of the expected text. A rule that does not hold leaves false, which is filtered
  // out, so an application without actions gives an empty text.
  const offered = [
    isDeletable(application) && '删除',
    isUnderApproval(application) && '撤销申请',
    isRepeatable(application) && '重新提交',
  ]
  expect(offered.filter(Boolean).join(' ')).toBe(actions)
})
