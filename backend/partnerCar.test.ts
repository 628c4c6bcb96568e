import { beforeEach, expect, test } from 'vitest'
import { decideAll } from '@tests/approvals'
import { callAs } from '@tests/backend'
import { calculateSettleAmt, copartnerCancel, qryOrdCopartnerDetail, settleApply } from '@/api/orderPartner'
import { copartnerComplete, copartnerInfoDelete } from '@/api/partnerCar'
import { carsOf } from './cars/shown'
import { freshRecords } from './core/records'
import { runningFlow } from './core/workflow'

beforeEach(() => {
  freshRecords()
  callAs('U1')
})

async function partnersAt(state: string) {
  const { carOrderNo } = carsOf('C1001').find(({ copartnerSts }) => copartnerSts === state)!
  const read = () => qryOrdCopartnerDetail({ carOrderNo })
  const keys = (await read()).copartnerInfoVoList!.map(({ ordCopartnerNo }) => ({ ordCopartnerNo }))
  const [first, second] = keys as [(typeof keys)[0], (typeof keys)[0]]
  return { carOrderNo, first, second, read }
}

test.each([
  ['310', 'COPARTNER_AUDIT', 'S', 'IN_COPARTNER', 'IN_PARTNER'],
  ['310', 'COPARTNER_AUDIT', 'F', 'COPARTNER_CANCEL', 'PARTNER_CANCEL'],
  ['320', 'SETTLE_COPARTNER_AUDIT', 'S', 'IN_SETTLE_COPARTNER', 'IN_SETTLE'],
  ['320', 'SETTLE_COPARTNER_AUDIT', 'F', 'TO_SETTLE_COPARTNER', 'IN_PARTNER'],
] as const)(
  'approval %s of partners at %s: %s leads to %s',
  async (type, waits, result, copartnerStatus, copStatus) => {
    const { carOrderNo, read } = await partnersAt(waits)
    decideAll(type, carOrderNo, result)
    const after = await read()
    expect(after.copartnerStatus).toBe(copartnerStatus)
    expect(after.copartnerInfoVoList![0]!.copStatus).toBe(copStatus)
  },
)

test('a partnership ends with its last partner, and with it what waits for approval', async () => {
  const { carOrderNo, first, second, read } = await partnersAt('COPARTNER_AUDIT')
  await expect(copartnerInfoDelete(first)).rejects.toThrow('请先取消合车')
  await copartnerCancel(first)
  expect((await read()).copartnerStatus).toBe('COPARTNER_AUDIT')
  await copartnerCancel(second)
  expect((await read()).copartnerStatus).toBe('COPARTNER_CANCEL')
  expect(runningFlow('310', { carOrderNo })).toBeUndefined()
})

test('shares are settled one after the other, and none once all is complete', async () => {
  const { carOrderNo, first, second, read } = await partnersAt('TO_SETTLE_COPARTNER')
  await expect(copartnerComplete({ carOrderNo })).rejects.toThrow('不支持完成')
  const { partnerRspVoList } = await calculateSettleAmt({ carOrderNo, ...first })
  const settleAmt = partnerRspVoList[0]!.settleTypeTwoAmt
  await settleApply({ ...first, settleAmt })
  await expect(settleApply({ ...second, settleAmt: 0 })).rejects.toThrow('不支持结算')
  decideAll('320', carOrderNo, 'S')
  expect((await read()).copartnerInfoVoList![0]).toMatchObject({ settleAmt, waitPaySettleAmt: settleAmt })
  await copartnerComplete({ carOrderNo })
  await expect(settleApply({ ...second, settleAmt: 0 })).rejects.toThrow('不支持结算')
})
