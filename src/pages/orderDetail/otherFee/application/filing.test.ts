/*
 * Files small in-memory applications with fees and checks the entries, the order and the totals
 * that result. Each test starts from an application without entries and lets the filing functions
 * change it in place, so later expectations depend on the calls before them.
 */
import { expect, test } from 'vitest'
import type { FeeApplication, FeeCar, FeeItem } from '@/api/feeApplication'
import { changeCar, fileForCars, fileItem, removeCar } from './filing'
import { totalOf } from './totals'

const item = (feeName: string, more: Partial<FeeItem> = {}): FeeItem => ({ feeName, feeAmount: '0.1', ...more })
const application = (more: Partial<FeeApplication> = {}): FeeApplication => ({ feeApplyInfoList: [], ...more })
/**
 * Gives one string per entry, so a single comparison shows both how the fees were grouped and
 * their order within an entry.
 */
const namesIn = ({ feeApplyInfoList }: FeeApplication) =>
  feeApplyInfoList.map(({ expFeeItemVos }) => expFeeItemVos.map(({ feeName }) => feeName).join())

test('fees of one car stand together, each other car has an entry, and an edited fee keeps its place', () => {
  const form = application({ feeTyp: 'CAR_EXPENSES' })
  fileItem(form, item('停车', { carOrderNo: 'OD1', expenseGroup: 'NOT_GROUP' }))
  fileItem(form, item('拖车', { carOrderNo: 'OD2' }))
  fileItem(form, item('加油', { carOrderNo: 'OD1', feeAmount: '0.2', expenseGroup: 'PURC_RELATE' }))
  // Index 0 counts as a place, so this replaces 停车 instead of being added. The entry's own facts
  // stay as 加油 left them, hence PURC_RELATE below.
  fileItem(form, item('洗车', { carOrderNo: 'OD1', carIndex: 0, feeIndex: 0 }))
  expect(namesIn(form)).toEqual(['洗车,加油', '拖车'])
  expect(form.feeApplyInfoList[0]).toMatchObject({ expenseGroup: 'PURC_RELATE' })
  // 0.1 for 洗车, 0.2 for 加油 and 0.1 for 拖车; the replaced 停车 no longer counts.
  expect(totalOf(form)).toBe(0.4)
})

// Both cases file for OD1 and OD2, yet the car decides nothing: daily fees join the first entry,
// and those of a group purchase never reach the entries.
test.each<[string, Partial<FeeApplication>, string[], string[]]>([
  ['daily fees', { feeTyp: 'DAILY_EXPENSES' }, ['甲,乙'], []],
  ['fees of a group purchase', { sceneTyp: 'CAR_CTRL', feeItemGroupFeeReqVoList: [] }, [], ['甲', '乙']],
])('%s stand together without a car', (_, kind, entries, ofGroup) => {
  const form = application(kind)
  fileItem(form, item('甲', { carOrderNo: 'OD1' }))
  fileItem(form, item('乙', { carOrderNo: 'OD2' }))
  expect(namesIn(form)).toEqual(entries)
  expect(form.feeItemGroupFeeReqVoList?.map(({ feeName }) => feeName) ?? []).toEqual(ofGroup)
  expect(totalOf(form)).toBe(0.2)
})

test('work on a car is filed by the company that did it', () => {
  const form = application()
  for (const mtCompNm of ['甲厂', '乙厂', '甲厂']) fileItem(form, item(mtCompNm, { mtCompNm }), 'mtCompNm')
  expect(namesIn(form)).toEqual(['甲厂,甲厂', '乙厂'])
})

const car = (carOrderNo: string, traderId?: string) => ({ carOrderNo, traderId }) as FeeCar

test('each of several cars has a fee of its own; another car takes the fees of an entry along', () => {
  const form = application()
  fileForCars(form, [car('OD1', 'T1'), car('OD2')], item('保险'))
  // Copies are needed because fees are changed in place: with a shared object, a new car for one
  // entry would show in the other.
  expect(form.feeApplyInfoList[0]!.expFeeItemVos[0]).not.toBe(form.feeApplyInfoList[1]!.expFeeItemVos[0])

  // The application names OD1 as its first entry does, so changing that entry's car must rename
  // the application too.
  const opened = { ...form, carOrderNo: 'OD1' }
  changeCar(opened, 0, car('OD3', 'T3'))
  expect(opened.feeApplyInfoList[0]).toMatchObject({
    carOrderNo: 'OD3',
    payeeId: 'T3',
    expFeeItemVos: [expect.objectContaining({ carOrderNo: 'OD3' })],
  })
  expect(opened.feeApplyInfoList[0]).not.toHaveProperty('traderId')
  expect(opened.carOrderNo).toBe('OD3')
  removeCar(opened, 0)
  // Both named OD3 by now, so removing the entry also blanks the application's car.
  expect(opened).toMatchObject({ carOrderNo: '', feeApplyInfoList: [{ carOrderNo: 'OD2' }] })
})
