/*
 * Follows keys and papers through the app's own API calls, from the application to the holder's
 * decision and what it leaves on the item. `callAs` decides who asks, so each test plays the
 * applicant first and then switches to the holder or to somebody of another company. The tests
 * lean on the sample people, cars and batch sale.
 */
import { beforeEach, expect, test } from 'vitest'
import { callAs } from '@tests/backend'
import {
  applicationOf,
  batchMaterialRecordsQryPage,
  batchSubmitApply,
  circulaRecordQuery,
  type DocumentQuery,
  type DocumentRequest,
  materialRecordsQryPage,
  ordMaterialDetailQry,
  ordMaterialSubmitApply,
  saveDocument,
} from '@/api/document'
import { orders } from './cars/store'
import { batchSales, ordersOf } from './batchSales/store'
import { freshRecords } from './core/records'

// Tests change who holds what and end as another user than they began with; without this the next
// one would start from there.
beforeEach(() => {
  freshRecords()
  callAs('U1')
})

/** A car whose first key the second user has; nobody has its second one. */
const inStock = () => orders.filter(({ ordSts, compId }) => ordSts === '09' && compId === 'C1001').at(-1)!

const itemOf = async (carOrderNo: string, type: string) =>
  (await ordMaterialDetailQry({ carOrderNo })).materialItems!.find(({ materialType }) => materialType === type)!

const asked = (queryType: DocumentQuery['queryType']) => ({ pageNum: 1, pageSize: 10, queryValue: '', queryType })
/**
 * Lists come newest first, so the first row is the application that was made last.
 */
const newest = async (queryType: DocumentQuery['queryType']) =>
  (await materialRecordsQryPage(asked(queryType))).content[0]!

const borrowing: DocumentRequest = {
  materialTypeList: ['KEY_1'],
  operType: 'CHECKED_OUT',
  targetResponUserId: 'U1',
  // Left over from an operation that was chosen before.
  materialLocation: 'KEY_CABINET',
}

test('a key changes hands once its holder agrees', async () => {
  const { carOrderNo } = inStock()
  await ordMaterialSubmitApply({ ...borrowing, carOrderNo })
  // While the first application waits, a second one for the same key is refused.
  await expect(ordMaterialSubmitApply({ ...borrowing, carOrderNo })).rejects.toThrow('请勿重复提交')
  const { materialApplyId: applyRecordId } = await newest('APPLY_ME')
  const { answer, revoke, remove } = applicationOf({ applyRecordId })
  // U1 has asked, but the key is with U2, who alone may answer.
  await expect(answer({ confirmType: 'CONFIRMED' })).rejects.toThrow('您不是当前确认人')
  await expect(remove!()).rejects.toThrow('仅可删除已拒绝的申请')

  callAs('U2')
  expect((await newest('TO_CONFIRM_ME')).materialApplyId).toBe(applyRecordId)
  await expect(revoke()).rejects.toThrow('仅申请人可操作')
  await expect(answer({ confirmType: 'REJECTED' })).rejects.toThrow('请输入拒绝原因')
  // The refused attempts above have changed nothing: U2 still has the key and the application
  // still waits.
  expect(await itemOf(carOrderNo, 'KEY_1')).toMatchObject({ responUserId: 'U2', status: 'PENDING' })
  await answer({ confirmType: 'CONFIRMED' })
  // A decision is final, even for the person who made it.
  await expect(answer({ confirmType: 'REJECTED', confirmDesc: '晚了' })).rejects.toThrow('该申请已处理')

  const { materialDetailId = '', ...key } = await itemOf(carOrderNo, 'KEY_1')
  expect(key).toMatchObject({ responUserName: '陈立', status: 'CONFIRMED' })
  // The key is with a person now, so the cabinet left over in `borrowing` must not have been taken
  // for its place.
  expect(key.materialLocation).toBeUndefined()
  const { circulationRecords } = await circulaRecordQuery({ materialDetailId })
  expect(circulationRecords).toMatchObject([{ applyRecordId, applyName: '陈立', confirmName: '王一帆' }])
})

test('only what one person holds is asked for together, and only within the company', async () => {
  const { carOrderNo, vinNo } = inStock()
  const both = { ...borrowing, materialTypeList: ['KEY_1', 'KEY_2'], carOrderNo }
  // KEY_1 is with U2 and KEY_2 with nobody, so no single person could confirm both.
  await expect(ordMaterialSubmitApply(both)).rejects.toThrow('责任人不一致')
  const entered = { vinCode: vinNo, docType: 'CD', location: 'CAR_OFFICE', remark: '', attachments: [] }
  // Entering a document sets its place at once, without anybody's consent.
  await saveDocument(entered)
  expect(await itemOf(carOrderNo, 'CD')).toMatchObject({ materialLocation: 'CAR_OFFICE' })

  // The only application this test made was refused, so this one comes from the samples.
  const { materialApplyId: applyRecordId } = await newest('APPLY_ME')
  // For somebody of another company the application, the order and the car are simply not there.
  callAs('U3')
  await expect(applicationOf({ applyRecordId }).read()).rejects.toThrow('申请记录不存在')
  await expect(ordMaterialSubmitApply({ ...borrowing, carOrderNo })).rejects.toThrow('订单不存在')
  await expect(saveDocument(entered)).rejects.toThrow('未找到该车架号对应的车辆')
})

test('the papers of a batch sale go to its customer, for every car', async () => {
  const carBatchSellNo = 'BS1024'
  const cars = ordersOf(batchSales.get(carBatchSellNo)!)
  // With a single car the loop below couldn't show that one decision reaches them all.
  expect(cars.length).toBeGreaterThan(1)
  // U1 is still named as the target from `borrowing`, yet after a delivery nobody of the company
  // may be left responsible, as the last expectation checks.
  const delivery = { ...borrowing, operType: 'DELIVER', materialLocation: 'CUSTOMER' }
  await batchSubmitApply({ ...delivery, carBatchSellNo })
  const { content } = await batchMaterialRecordsQryPage(asked('APPLY_ME'))

  callAs('U2')
  // Some fields hold either kind.
  const { answer, read } = applicationOf({ applyRecordId: `batch_${content[0]!.batchMaterialApplyId}` })
  await answer({ confirmType: 'CONFIRMED' })
  expect(await read()).toMatchObject({ status: 'CONFIRMED', confirmName: '王一帆' })
  for (const { carOrderNo } of cars) {
    const key = await itemOf(carOrderNo, 'KEY_1')
    expect(key).toMatchObject({ materialLocation: 'CUSTOMER', status: 'CONFIRMED' })
    expect(key.responUserId).toBeUndefined()
  }
})
