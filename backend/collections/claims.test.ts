/*
 * Follows one car from pre-sale to sale, refusal and cancelled sale, and checks after each step
 * how much of the deposit and the service fee can still be collected.
 */
import { beforeEach, expect, test } from 'vitest'
import { decideAll } from '@tests/approvals'
import { callAs } from '@tests/backend'
import { addPreSell, carBookRecInfoAdd, preSellDetail } from '@/api/preSale'
import { offSell, type SaleApplication, sellAmtQuery } from '@/api/sale'
import { approvals } from '@/dict/approval'
import { orders } from '../cars/store'
import { freshRecords } from '../core/records'
import { callerOf } from '../core/sessions'
import { claimOf } from './claims'
import { leftToTake } from './taking'

beforeEach(() => {
  freshRecords()
  callAs('U1')
})

test('once the sale is sent, its buyer pays the pre-sale only for services', async () => {
  // Needs a sample order of this company that has no pre-sale yet; without one the test fails
  // here.
  const { carOrderNo, vinNo } = orders.find(
    ({ ordSts, compId, carBookOrdNo, purcTyp }) =>
      ordSts === '09' && compId === 'C1001' && !carBookOrdNo && purcTyp === '03',
  )!
  const { carBookOrdNo } = await addPreSell({ name: '顾晓雯', phone: '13800138000', crtType: 'NEW_CRT', vinNo })
  for (const recTyp of ['DEPOSIT', 'SERVICE'] as const)
    await carBookRecInfoAdd({ recTyp, recAmount: '5000', payeeId: 'T101', carBookOrdNo })
  // Looks the claims up afresh on each call, because a claim is a snapshot whose end and amounts
  // don't follow later changes.
  const left = async () =>
    (await preSellDetail({ carBookOrdNo })).recInfoRspVoList!.map(({ cnlOrdNo }) =>
      leftToTake(claimOf(cnlOrdNo!, callerOf('U1'))),
    )
  expect(await left()).toEqual([5000, 5000])
  await sellAmtQuery({
    carOrderNo,
    salesperson: 'U1',
    sellAmt: '98000',
    sellSignMethod: 'OFFLINE',
    kvrsFileDtoList: [],
  } as unknown as SaleApplication)
  // The sent sale closes the unpaid deposit claim, and a claim with an end has nothing left to
  // take; services are exempt from that closing.
  expect(await left()).toEqual([0, 5000])
  decideAll(approvals.sale, carOrderNo, 'BACK')
  // Sending the application back reopens the deposit, and cancelling the sale afterwards must
  // leave it open.
  expect(await left()).toEqual([5000, 5000])
  await offSell({ carOrderNo, cancelReason: '客户改期' })
  expect(await left()).toEqual([5000, 5000])
})
