/*
 * Follows an application from opening through storing to being made again, and checks what each
 * step keeps, drops or moves to another key. Most tests pass hand-made records straight to the
 * functions; one sends an application through the test back end and reads it back. Stored records
 * go through applicationAgain before applicationOf shapes them for sending, and several
 * expectations cover that whole path.
 */
import { expect, test } from 'vitest'
import { orders } from '@backend/cars/store'
import { applications } from '@backend/fees/applications'
import { decideAll } from '@tests/approvals'
import { callAs } from '@tests/backend'
import {
  expenseItemsPay,
  type FeeEntry,
  type FeeItem,
  ordFeeApplyDetail,
  type StoredFeeApplication,
} from '@/api/feeApplication'
import { filesOf } from '@/api/files'
import { approvals } from '@/dict/approval'
import { invoicesBeside } from './contents'
import { isFormItemShow } from './fields'
import { feeOfEntry, feeOfGroup, newFee } from './openedFee'
import { applicationAgain, applicationOf, begunFor, enteredItem, newApplication, openedFor } from './record'

const car = { carOrderNo: 'OD1', carBrand: '宝马3系' }
const proof = (filePath: string) => ({ fileType: '1041', filePathVoList: [{ filePath, ossFilePathList: [] }] })
/**
 * Only the number is filled in, since invoicesBeside compares nothing else; the cast lets it pass
 * as a full invoice.
 */
const invoice = (applyNo: string) => ({ applyNo }) as never

test('a fee is opened with what its entry settles, and over that with all that it holds', () => {
  // It is the feeCode that makes openedFor create an entry here; a car alone would leave
  // feeApplyInfoList unset.
  const [payout] = openedFor({ ...car, feeCode: 'HC_PAY_31', feeAmount: '800' }).feeApplyInfoList!
  expect(feeOfEntry([payout!], 0)).toMatchObject({ ...car, feeCode: 'HC_PAY_31', feeAmount: '800', mtCompNm: null })

  const item = { feeName: '停车费', feeAmount: '45.5', showExpenseGroupId: '1', showExpenseGroupName: '未分组' }
  const entry: FeeEntry = { ...car, feeAmount: '10', expenseGroupId: '3', expFeeItemVos: [item] }
  // Without a feeCode the entry's amount of 10 isn't offered for a new fee, which starts with an
  // empty amount.
  expect(feeOfEntry([entry], 0)).toMatchObject({ ...car, feeAmount: '', expenseGroupId: '3' })
  // With an index the fee's own values win: amount 45.5 over the empty one, and group 1, read from
  // showExpenseGroupId, over the entry's 3.
  expect(feeOfEntry([entry], 0, 0)).toMatchObject({ ...car, ...item, expenseGroupId: '1', carIndex: 0, feeIndex: 0 })

  const group = { feeItemGroupCarReqVoList: [car, car, car], feeItemGroupFeeReqVoList: [item] }
  // Here the shared facts are laid over the fee, the reverse of a fee of an entry; the three cars
  // give 共3辆.
  expect(feeOfGroup(group, 0)).toEqual({
    ...item,
    carBrand: '共3辆',
    feeIndex: 0,
    feeTyp: 'CAR_EXPENSES',
    sceneTyp: 'CAR_CTRL',
  })
})

test('a new fee takes nothing of the application but what the first entry shares', () => {
  // The order of the spreads matters: begunFor has to come last, or the empty entries of
  // newApplication would replace its car.
  const application = { ...newApplication(), ...begunFor({ ...car, expenseGroup: 'PURC_RELATE', contractId: 'C1' }) }
  application.feeApplyInfoList[0]!.mtCompNm = '甲厂'
  // newFee also changes the application it is given: it deletes the car and group fields, then
  // writes back the company of the first entry. That is why the next two expectations look at the
  // application itself.
  expect(newFee(application)).toEqual({ feeTyp: 'CAR_EXPENSES', mtCompNm: '甲厂' })
  expect(application).toMatchObject({ replContractId: 'C1', mtCompNm: '甲厂' })
  expect(application).not.toHaveProperty('carOrderNo')
})

// The amount of 800 stands on the application, and a partner settlement needs it on its first
// entry, along with the feeCode that is derived from the kind of application.
test('a stored application keeps its payee, its proofs and its settled amount when it is made again', () => {
  const file = proof('a.jpg')
  const item = { feeName: '合车结算款', feeAmount: 800, kvrsFileRespVos: [file] }
  const stored = {
    taskBatchNo: 'FY1',
    draftId: 'DR1',
    sceneTyp: 'COP_SETTLE',
    feeAmount: 800,
    recInfoId: 'CY1',
    recName: '顾晓雯',
    applyFileRespVos: [file],
    feeApplyInfoList: [{ ...car, expFeeItemVos: [item] }],
  } as Partial<StoredFeeApplication> as StoredFeeApplication
  const again = applicationAgain(stored)
  const fee = { kvrsFileDtoList: [file] }
  const sent = {
    lastBatchNo: 'FY1',
    recInfoId: 'CY1',
    feeApplyInfoList: [{ feeCode: 'HC_PAY_31', feeAmount: 800, expFeeItemVos: [fee] }],
  }
  expect(again.draftId).toBeUndefined()
  expect(again.payee).toMatchObject({ id: 'CY1', name: '顾晓雯' })
  // The flag governs only the proofs of the application as a whole. The files of the single fee
  // are sent in both cases.
  expect(applicationOf(again, true)).toMatchObject({ ...sent, applyFileDtoList: [file] })
  expect(applicationOf(again, false)).toMatchObject({ ...sent, applyFileDtoList: undefined })
})

// In the last case the empty list is a decision already made. It isn't nullish, so the files under
// the read keys don't come back after the user removed them.
test.each<[string, Partial<FeeItem>, string[]]>([
  ['either key', { kvrsFileRespVos: [proof('a.jpg')] }, ['a.jpg']],
  ['the other one', { kvrsFileRespVo: [proof('b.jpg')], kvrsFileRespVos: [] }, ['b.jpg']],
  ['neither, once they were removed', { kvrsFileDtoList: [], kvrsFileRespVo: [proof('b.jpg')] }, []],
])('the photos of a fee that is applied for again come from %s', (_, files, paths) => {
  const { kvrsFileDtoList, ...fee } = enteredItem({ feeName: '停车费', ...files })
  expect(kvrsFileDtoList!.flatMap(filesOf).map(({ filePath }) => filePath)).toEqual(paths)
  expect(fee).toEqual({ feeName: '停车费' })
})

test('whoever is chosen when it is made again is the payee that its approver sees', async () => {
  callAs('U1')
  const { carOrderNo } = orders.find(({ compId, ordSts }) => compId === 'C1001' && ordSts === '09')!
  const expFeeItemVos = [{ feeItem: '130', feeName: '停车费', feeAmount: '50', carOrderNo }]
  // A function rather than a value, because it is called once after each sending and must find the
  // batch that was added last.
  const stored = () => ordFeeApplyDetail({ feeBatchNo: [...applications.keys()].at(-1) })
  await expenseItemsPay({ traderName: '安行', recInfoId: 'CY1001', feeApplyInfoList: [{ carOrderNo, expFeeItemVos }] })
  decideAll(approvals.fees, carOrderNo, 'F')

  const again = { ...applicationAgain(await stored()), payee: { id: 'CY1003' } }
  // Searching the whole text finds facts of the former payee at any depth, in the entries as well
  // as at the top.
  expect(JSON.stringify(applicationOf(again, true))).not.toMatch(/申捷|31050161360000001827|105290071027/)
  await expenseItemsPay(applicationOf(again, true))
  // Only the id was sent, so the name and card number must have been filled in by the back end
  // from CY1003.
  expect(await stored()).toMatchObject({ recInfoId: 'CY1003', recName: '沈国强', recCardNo: '6225880212345678' })
})

test('who was paid for single entries gives way to one payee for all', () => {
  const entry = { ...car, recInfoId: 'CY1', expFeeItemVos: [{ feeName: '停车费', feeAmount: 50 }] }
  const several = { ...newApplication(), feeApplyInfoList: [entry] }
  // With no payee for the whole application, each entry keeps its own. The paySubOrdNo that
  // applicationOf sets to undefined doesn't matter to toEqual.
  expect(applicationOf(several, true).feeApplyInfoList).toEqual([entry])
  const [sent] = applicationOf({ ...several, payee: { id: 'CY2' } }, true).feeApplyInfoList
  expect(sent).not.toHaveProperty('recInfoId')
})

// The stored record holds the same 99.99 twice, once for the group and once as a car's share.
// Keeping both would count the fee double, so the entries are emptied.
test('a group purchase has each fee once when its application is made again', () => {
  const items = [{ feeName: '停车费', feeAmount: '99.99' }]
  const stored = {
    sceneTyp: 'CAR_CTRL',
    feeItemGroupFeeReqVoList: items,
    feeApplyInfoList: [{ ...car, expFeeItemVos: items }],
  } as Partial<StoredFeeApplication> as StoredFeeApplication
  expect(applicationAgain(stored)).toMatchObject({ feeApplyInfoList: [], feeItemGroupFeeReqVoList: items })
})

test('an invoice is taken wherever else it is attached', () => {
  const own = [invoice('A')]
  const others = { ...newApplication(), feeInvoiceInfoVos: own }
  others.feeApplyInfoList = [
    { expFeeItemVos: [{ feeName: '', feeAmount: '', feeApplyInvoiceInfoVoList: [invoice('B')] }] },
  ]
  expect(invoicesBeside(others, own)).toEqual(['B'])
  // Without a list of its own to leave out, the caller gets every number, those of the application
  // before those of its fees.
  expect(invoicesBeside(others)).toEqual(['A', 'B'])
})

// The first entry of that name decides, so a later one can't show again what it hides; a missing
// isShow or a missing entry means shown.
test.each([
  [[{ name: 'feeInvoice', isShow: false }, { name: 'feeInvoice' }], false],
  [[{ name: 'feeInvoice' }], true],
  [[], true],
])('%j shows the invoices: %s', (configs, shown) => expect(isFormItemShow(configs, 'feeInvoice')).toBe(shown))
