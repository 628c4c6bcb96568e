/*
 * Runs pre-purchases through the API functions as a signed-in user and checks how they follow the
 * order of their car. Steps that other people would take, such as approvals or moves of the order,
 * are made directly on the backend's records between calls. Since status is worked out on each
 * query, the tests ask again after each such step instead of keeping an earlier answer.
 */
import { beforeEach, expect, test } from 'vitest'
import { decideAll } from '@tests/approvals'
import { callAs } from '@tests/backend'
import { type AgreementForm, applyReplContract, queryReplContracrtRecords } from '@/api/agreement'
import { type DepositApplication, expenseItemsPay } from '@/api/feeApplication'
import { qryPrePurcList } from '@/api/orderForm'
import {
  addEnteredCar,
  carPrePurcOrdeCancelr,
  carPrePurcOrderDetail,
  type Deposit,
  qryCarPrePurcDepositList,
  queryForPage,
} from '@/api/prePurchase'
import { purchaseCancel } from '@/api/purchase'
import { approvals } from '@/dict/approval'
import { move } from './cars/moves'
import { orders } from './cars/store'
import { freshRecords } from './core/records'
import { endFlow, flows } from './core/workflow'
import { applications, paymentsOf } from './fees/applications'

beforeEach(() => {
  // The tests cancel pre-purchases and move orders in shared records, so without this one test's
  // changes would reach the next.
  freshRecords()
  callAs('U1')
})

const list = async (filter = {}) => (await queryForPage({ pageNum: 1, pageSize: 20, ...filter })).content
/**
 * Relies on the backend listing the latest pre-purchase first.
 */
const newest = async () => (await list())[0]!

test('a pre-purchase follows the order of its car, and its paid deposit can be deducted all the while', async () => {
  const { prePurcNo, carOrderNo, vinNo } = await newest()
  // This is the backend's own record, not an answer, so changing it below changes what the next
  // query reports.
  const order = orders.get(carOrderNo!)!
  const status = async () => (await carPrePurcOrderDetail({ prePurcNo })).status
  expect(await status()).toBe('ALRE_PRE_PURC')
  const paid = await qryPrePurcList({ vinNo })
  expect(paid).toEqual([{ ordNo: 'DJ1001', feeNm: '预采定金', payAmount: 5000 }])

  move(order, 'applyPurchase')
  expect(await status()).toBe('PURCING')
  expect(await qryPrePurcList({ vinNo })).toEqual(paid)
  await expect(carPrePurcOrdeCancelr({ prePurcNo })).rejects.toThrow('不能取消')
  // Sets the status by hand, skipping the steps between applying and having bought the car.
  order.ordSts = '09'
  expect(await status()).toBe('COMPLETE')
})

test('a car has one pre-purchase at a time, and none once it is being bought', async () => {
  const { prePurcNo, carOrderNo } = await newest()
  await expect(addEnteredCar({ carOrderNo })).rejects.toThrow('该车辆已有预采单')
  await carPrePurcOrdeCancelr({ prePurcNo })
  await addEnteredCar({ carOrderNo })
  // The cancelled pre-purchase has the same car, so it is the status that shows the new one to be
  // first.
  expect(await newest()).toMatchObject({ carOrderNo, status: 'ALRE_PRE_PURC' })

  // The order has to belong to the caller's company, or it would be refused before its status is
  // looked at.
  const bought = orders.find(({ compId, ordSts }) => compId === 'C1001' && ordSts === '09')!
  await expect(addEnteredCar({ carOrderNo: bought.carOrderNo })).rejects.toThrow('该车辆已有采购订单')
  await expect(addEnteredCar({})).rejects.toThrow('请选择车辆')
})

test.each(['pre-purchase', 'purchase'])('a deposit that waits ends with its %s', async (ended) => {
  const { prePurcNo, carOrderNo = '' } = await newest()
  const waiting = async () =>
    (await qryCarPrePurcDepositList({ carOrderNo })).filter(({ feeStatus }) => feeStatus === 'AUDIT_PROCESS')
  expect(await waiting()).toHaveLength(1)
  const fee = { feeItem: '129', feeCode: 'PAY_29', feeName: '预采定金', feeAmount: 3000, carOrderNo }
  const form = { carOrderNo, traderName: '安行', recInfoId: 'CY1002', feeTyp: 'CAR_EXPENSES' } as const
  const feeApplyInfoList = [{ carOrderNo, expFeeItemVos: [fee] }]
  await expenseItemsPay({ ...form, bizType: 'PREPURC_DEPOSIT', feeApplyInfoList } as DepositApplication)
  // The new application is last in the list. Approving it alone leaves two cases to end: the
  // sample deposit still under approval, and this one with a payment that waits.
  const [{ feeBatchNo: approved }] = (await waiting()).slice(-1) as [Deposit]
  const approvalOf = (number: string) => flows.get(applications.get(number)!.procInsId)!
  endFlow(approvalOf(approved), 'S')
  const agreement = { carOrderNo, contractBusiType: '39', signerList: [], replSignerList: [] } as const
  await applyReplContract(agreement as unknown as AgreementForm)
  decideAll(approvals.purchaseDeposit, carOrderNo, 'S')

  if (ended === 'pre-purchase') await carPrePurcOrdeCancelr({ prePurcNo })
  else {
    const order = orders.get(carOrderNo)!
    move(order, 'applyPurchase')
    // Cancelling is tried on a purchase that was applied for and then returned.
    move(order, 'returnPurchase')
    await purchaseCancel({ carOrderNo, cancelReason: '车主反悔' })
  }
  expect(await waiting()).toEqual([])
  // The approved deposit had already left the waiting list, so its end shows only in its payment,
  // which must be N.
  expect(paymentsOf(applications.get(approved)!)).toMatchObject([{ paySts: 'N' }])
  const { contractInfoList } = await queryReplContracrtRecords({ carOrderNo, ordTaskType: '510' })
  const open = contractInfoList!.filter(
    ({ carAssessResult, contractStatus }) => carAssessResult === 'TO_AUDIT' || contractStatus === 'P',
  )
  expect(open).toEqual([])
})

test('another company sees none of it', async () => {
  const { prePurcNo } = await newest()
  callAs('U3')
  expect(await list()).toEqual([])
  // The number is real, yet the refusal is the same as for one that doesn't exist.
  await expect(carPrePurcOrderDetail({ prePurcNo })).rejects.toThrow('预采单不存在')
})
