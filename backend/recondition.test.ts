/*
 * Tests work orders for reconditioning through the API functions: their costs, the car's status,
 * removal, approval, fee claims and the checks on a new one. Each test starts from fresh records
 * as user U1 and picks its cars from the samples by the state it needs. The tests thus rely on the
 * sample data holding such cars; the non-null assertions hide a missing one until a property is
 * read.
 */
import { beforeEach, expect, test } from 'vitest'
import { decideAll } from '@tests/approvals'
import { callAs } from '@tests/backend'
import { loanApplyList, type CarOrderFilter } from '@/api/carOrder'
import { qurIncExpDetails } from '@/api/order'
import { detailQuery } from '@/api/orderRecord'
import {
  maintaiRemove,
  maintainAdd,
  maintainForListInOrd,
  maintainForPage,
  qryMaintainCarCount,
  updateStatus,
  type WorkOrderForm,
} from '@/api/recondition'
import { approvals } from '@/dict/approval'
import { orders } from './cars/store'
import { withdraw } from './core/decisions'
import { freshRecords } from './core/records'
import { callerOf } from './core/sessions'
import { flows, newestFlow } from './core/workflow'
import { applications } from './fees/applications'

beforeEach(() => {
  freshRecords()
  callAs('U1')
})

/** A car of the caller's company with such a work order. */
const carWith = (status: string, auditStatus = 'S') =>
  orders.find(
    ({ compId, workOrders = [] }) =>
      compId === 'C1001' && workOrders.some((work) => work.status === status && work.auditStatus === auditStatus),
  )!

test('what a car’s reconditioning costs is paid or still to be paid', async () => {
  const { carOrderNo } = carWith('MT_PROCESSING')
  const { payCarDetail = [], unpaidFeeDetail = [] } = await qurIncExpDetails({ carOrderNo })
  const ofWork = ['车辆整备费', '机电维修', '钣金喷漆', '轮胎更换', '精洗美容']
  // Paid and unpaid fees are put together and cut down to the reconditioning kinds, because the
  // total covers both.
  const fees = [...payCarDetail, ...unpaidFeeDetail].filter(({ feeNm = '' }) => ofWork.includes(feeNm))
  const { maintainTotalAmt } = await detailQuery({ carOrderNo })
  // toBeCloseTo allows for rounding in the sum; the next check rules out that both sides are
  // merely zero.
  expect(fees.reduce((sum, { feeAmt }) => sum + Number(feeAmt), 0)).toBeCloseTo(Number(maintainTotalAmt))
  expect(maintainTotalAmt).toBeGreaterThan(0)
})

test('the state of a car is set by hand until a work order tells it, and lists filter by it', async () => {
  // A car without work orders is needed, since updateStatus refuses one that has some, as the last
  // line of the test shows.
  const { carOrderNo } = orders.find(({ ordSts, workOrders }) => ordSts === '09' && !workOrders?.length)!
  const listed = async () => {
    const filter = { maintainStsList: ['MT_END'], pageNum: 1, pageSize: 100 } as Partial<CarOrderFilter>
    const { content } = await loanApplyList(filter as Parameters<typeof loanApplyList>[0])
    return content.map((order) => order.carOrderNo)
  }
  expect(await listed()).not.toContain(carOrderNo)
  await updateStatus({ carOrderNo, status: 'MT_END' })
  expect(await listed()).toContain(carOrderNo)
  await expect(updateStatus({ carOrderNo: carWith('TO_MT', 'P').carOrderNo, status: 'MT_END' })).rejects.toThrow()
})

test('only a cancelled work order is removed; the list of all cars still has it, unless it is left out', async () => {
  const { carOrderNo, vinNo } = carWith('MT_CANCEL')
  // Relies on the car having two work orders, the cancelled one second.
  const [done, cancelled] = await maintainForListInOrd({ carOrderNo })
  await expect(maintaiRemove({ mtNo: done!.mtNo })).rejects.toThrow()
  await maintaiRemove({ mtNo: cancelled!.mtNo })
  expect(await maintainForListInOrd({ carOrderNo })).toEqual([done])

  // An empty mtDeleteSts takes removed and remaining work orders alike, 'Y' the removed and 'N'
  // the remaining. Sorting by number makes the result independent of the page's order.
  const listed = async (mtDeleteSts: string) => {
    const { content } = await maintainForPage({ pageNum: 1, pageSize: 10, vinNo, mtDeleteSts })
    return content.map(({ mtNo }) => mtNo).toSorted()
  }
  expect(await listed('')).toEqual([done!.mtNo, cancelled!.mtNo])
  expect(await listed('Y')).toEqual([cancelled!.mtNo])
  expect(await listed('N')).toEqual([done!.mtNo])
  // Two work orders but one car: the count is of distinct cars.
  expect(await qryMaintainCarCount({ pageNum: 1, pageSize: 10, vinNo })).toEqual({ carCount: 1 })
})

test('the approval of a work order tells of it and decides on it', async () => {
  const { carOrderNo } = carWith('TO_MT', 'P')
  const [before] = await maintainForListInOrd({ carOrderNo })
  // The decision reaches the work order through the effect of its flow type, which turns
  // auditStatus from 'P' to 'S'.
  decideAll(approvals.workOrder, carOrderNo, 'S')
  const [after] = await maintainForListInOrd({ carOrderNo })
  expect([before!.auditStatus, after!.auditStatus]).toEqual(['P', 'S'])
})

test('a claim that is withdrawn leaves its work order as it was', async () => {
  const claimed = async () =>
    (await maintainForPage({ pageNum: 1, pageSize: 100, mtDeleteSts: '' })).content.filter(
      (work) => work.feeStsCategory,
    )
  const [work] = (await claimed()).filter(({ feeStsCategory }) => feeStsCategory === 'P')
  // The claim is found by the work order's number and withdrawn in the name of whoever started its
  // flow.
  const application = applications.find(({ mtNo }) => mtNo === work!.mtNo)!
  withdraw(application.procInsId, callerOf(flows.get(application.procInsId)!.starterId))
  expect((await claimed()).map(({ mtNo }) => mtNo)).not.toContain(work!.mtNo)
})

test('cars are reconditioned by staff of their own company, who end after they have begun', async () => {
  const { carOrderNo } = carWith('MT_PROCESSING')
  const lines = [{ itemId: 'I1', itemAmt: 300 }]
  const form = { carOrderNo, mtCompId: '1', status: 'TO_MT', mtStartTime: '2026-12-01', extMaintainDetailVos: lines }
  const add = (mtPersonId: string, times?: Partial<WorkOrderForm>) =>
    maintainAdd({ ...form, mtPersonId, ...times } as WorkOrderForm)
  // U3 is not on the staff of the caller's company, so the person is refused before the times are
  // looked at.
  await expect(add('U3')).rejects.toThrow('请选择整备专员')
  await expect(add('U11', { status: 'MT_END', actualEndTime: '2026-11-30' })).rejects.toThrow('不能早于')
  await add('U11')
  // New work is appended, so it is the last one in the list, and it waits for approval at once.
  expect((await maintainForListInOrd({ carOrderNo })).at(-1)).toMatchObject({ mtPersonNm: '周敏', auditStatus: 'P' })
  // The single line of 300 makes up the total, which is written with two decimals.
  expect(newestFlow('560', { carOrderNo })!.record.taskSummarize).toBe('整备金额300.00元')
})
