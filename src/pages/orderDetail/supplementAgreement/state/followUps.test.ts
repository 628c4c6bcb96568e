/*
 * Checks which buttons followUps shows for an agreement in different states. Each case changes a
 * few fields of one that is approved and signed online, and lists the expected names in order. The
 * label of the signing button is part of the check, as it carries the state.
 */
import { expect, test } from 'vitest'
import type { SupplementaryContract } from '@/api/agreement'
import { visibleActions } from '@/utils/bottomActions'
import { followUps } from './followUps'

const signed = { contractBusiType: '21', signMethod: 'ONLINE', carAssessResult: 'S', contractStatus: 'S' } as const

test.each<[string, Partial<SupplementaryContract>, string[]]>([
  ['signed by link', {}, ['发起费用申请', '查看签约(签约完成)']],
  ['signed on paper', { signMethod: 'OFFLINE' }, ['发起费用申请']],
  ['with an application for its fees', { feeTaskId: 'OT1' }, ['查看签约(签约完成)']],
  ['on the deposit of a pre-purchase', { contractBusiType: '39', signMethod: undefined }, ['预采定金申请']],
  ['whose signing was cancelled', { contractStatus: 'CANCEL' }, ['查看签约(签约取消)']],
  ['that another one has ended', { contractValidFlg: '0' }, ['查看签约(签约取消)']],
  ['approved without a state of signing', { contractStatus: undefined }, ['查看签约()']],
  ['refused', { carAssessResult: 'F', contractStatus: undefined }, []],
])('an agreement %s', (_, change, names) => {
  // The second argument accepts everything, so the show flags decide.
  const actions = followUps({ ...signed, ...change } as SupplementaryContract)
  expect(visibleActions(actions, () => true).map(({ name }) => name)).toEqual(names)
})
