/*
 * Checks what becomes of a draft when its form is sent or saved. The tests call the client's own
 * API functions and then look into the backend's stores. Each starts from fresh records as user
 * U1, since the tests delete drafts and change their owners.
 */
import { beforeEach, expect, test } from 'vitest'
import { callAs } from '@tests/backend'
import { saveDraft } from '@/api/draft'
import { expenseItemsPay, ordFeeApplyDetail } from '@/api/feeApplication'
import { carCtrlPurc, carCtrlPurcDetail, type GroupPurchaseForm } from '@/api/groupPurchase'
import { loanApply, type PurchaseApplication } from '@/api/purchase'
import { type SaleApplication, sellAmtQuery } from '@/api/sale'
import { carsOnSale } from './cars/store'
import { freshRecords } from './core/records'
import { applications } from './fees/applications'
import { groupPurchases } from './groupPurchases/store'
import { drafts } from './sample/drafts'

beforeEach(() => {
  freshRecords()
  callAs('U1')
})

const fees = {
  traderName: '安行名车',
  recInfoId: 'CY1001',
  feeApplyInfoList: [{ expFeeItemVos: [{ feeItem: '181', feeName: '场地租金', feeAmount: '36000' }] }],
}
/**
 * The cast lets the form leave out fields that its type demands.
 */
const purchase = {
  vinNo: 'LSVAA49J132047371',
  carBrand: '宝马3系',
  purcPrice: '98000',
  traderName: '安行名车',
  signSaleVo: { sellerName: '顾晓雯' },
} as PurchaseApplication
const sale = { salesperson: 'U1', sellType: 'P', perName: '顾晓雯', sellAmt: '98000', sellSignMethod: 'OFFLINE' }
const groupPurchase: GroupPurchaseForm = {
  bizNo: 'key',
  purchaser: 'U1',
  purcPerson: '陈立',
  traderId: 'T101',
  carInfoList: [{ carInputMethod: 'SG', vinNo: 'LSVJC000000000001', purcPrice: '98000' }],
}

// Each row sends another kind of form through its own function, with the draftId added last. The
// sale also takes over the fields of a car on sale.
test.each<[string, (sent: { draftId: string }) => Promise<unknown>]>([
  ['fees', (sent) => expenseItemsPay({ ...fees, ...sent })],
  ['a purchase', (sent) => loanApply({ ...purchase, ...sent })],
  ['a sale', (sent) => sellAmtQuery({ ...sale, ...carsOnSale('C1001').at(-1), ...sent } as unknown as SaleApplication)],
  ['a group purchase', (sent) => carCtrlPurc({ ...groupPurchase, ...sent })],
])('the draft of %s goes once it is sent, and nobody else’s', async (_, send) => {
  // Needs at least two drafts in the samples, the first of them belonging to U1.
  const [own, other] = [...drafts.values()]
  other!.userId = 'U2'
  await send({ draftId: own!.id })
  expect(drafts.has(own!.id)).toBe(false)
  // The second sending starts from fresh records, so the first can't get in its way. The change of
  // owner has to be made again on the new record.
  freshRecords()
  drafts.get(other!.id)!.userId = 'U2'
  await send({ draftId: other!.id })
  expect(drafts.has(other!.id)).toBe(true)
})

// Saving under an id that no longer exists must neither fail nor lose the form: the count goes up
// by one.
test('a form whose draft has gone is kept anew', async () => {
  const [draftId] = drafts.keys()
  drafts.delete(draftId!)
  const count = drafts.size
  await saveDraft({ draftId, draftTyp: '01', jsonStr: '{}' })
  expect(drafts.size).toBe(count + 1)
})

test('what is stored knows no draft any more', async () => {
  const draftId = [...drafts.keys()][0]
  await expenseItemsPay({ ...fees, draftId })
  // The record added last comes last, so this is the application just sent.
  const { taskBatchNo: feeBatchNo } = [...applications.values()].at(-1)!
  expect(await ordFeeApplyDetail({ feeBatchNo })).not.toHaveProperty('draftId')
  await carCtrlPurc({ ...groupPurchase, draftId })
  // The same holds for group purchases, whose key is enough to ask for the detail.
  expect(await carCtrlPurcDetail([...groupPurchases.keys()].at(-1)!)).not.toHaveProperty('draftId')
})
