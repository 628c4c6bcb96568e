/*
 * Checks the life of a partner contract, from application over approval and signing to
 * cancellation, and who may have or see one. The contracts are applied for through the API on
 * sample cars in a chosen partnership state, and signing goes through the link that the contract's
 * details give.
 */
import { beforeEach, expect, test } from 'vitest'
import { decideAll } from '@tests/approvals'
import { callAs } from '@tests/backend'
import {
  bizContractApply,
  qryBizContractList,
  replContractCancelSign,
  replContractFielUpload,
  replContractQryDetail,
} from '@/api/partnerContract'
import { approvals } from '@/dict/approval'
import { backend } from '.'
import { carsOf } from './cars/shown'
import { orders } from './cars/store'
import { freshRecords } from './core/records'

const contractBusiType = '35' as const
const application = { contractBusiType, signMethod: 'ONLINE', templateCode: 'M3501', signerList: [] } as const

beforeEach(() => {
  freshRecords()
  callAs('U1')
})

const carIn = (state: string) => carsOf('C1001').find(({ copartnerSts }) => copartnerSts === state)!

/** Applies for a contract and answers its number. */
async function apply({ carOrderNo }: { carOrderNo: string }) {
  // The shared application is read-only because of `as const`, so a fresh empty list takes the
  // place of its signers.
  await bizContractApply({ ...application, carOrderNo, signerList: [] })
  // The list comes newest first, so its first entry is the contract just applied for.
  const [newest] = await qryBizContractList({ carOrderNo, contractBusiType })
  return newest!.ordTaskId
}

test('a contract is signed once it has been approved, and no longer after it was cancelled', async () => {
  const car = carIn('TO_SETTLE_COPARTNER')
  const ordTaskId = await apply(car)
  const { signerUrlList } = await replContractQryDetail({ ordTaskId })
  // Posts to the same link each time, so the changing status shows the state of the contract and
  // not of the address.
  const sign = () => backend.request(signerUrlList![0]!.signSealUrl!, { method: 'POST' })
  // Before the approval the link leads nowhere, and there is no signing yet that could be
  // cancelled.
  expect((await sign()).status).toBe(404)
  await expect(replContractCancelSign({ ordTaskId })).rejects.toThrow('合同当前状态不支持该操作')

  decideAll(approvals.partnerContract, car.carOrderNo, 'S')
  expect((await sign()).status).toBe(200)
  await replContractCancelSign({ ordTaskId })
  expect((await sign()).status).toBe(404)
  // Signing on paper is closed as well after the cancellation, not just the link.
  await expect(replContractFielUpload({ ordTaskId, kvrsFileDtoList: [] })).rejects.toThrow('合同当前状态不支持该操作')
})

test('only the partners of a car of the own company have contracts', async () => {
  await expect(apply(carIn('NO_COPARTNER'))).rejects.toThrow('该车辆没有合伙人')
  const car = carIn('IN_COPARTNER')
  const ordTaskId = await apply(car)
  // Ends the partnership directly in the store. The car then counts as one without partners,
  // although their record is still there.
  orders.get(car.carOrderNo)!.partnership!.cancelledAt = '2026-12-01 10:00:00'
  await expect(apply(car)).rejects.toThrow('该车辆没有合伙人')
  // Another caller gets the same answer as for a number that does not exist.
  callAs('U3')
  await expect(replContractQryDetail({ ordTaskId })).rejects.toThrow('合同不存在')
})
