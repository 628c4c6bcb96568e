/*
 * Plays fee applications through the API from submission over approval to payment, and on to a
 * second submission after a refusal. callAs sets the caller and decideAll settles the approval.
 * The state of a payment is written straight into the stored payment order, so no paying call is
 * involved. Further tests cover the rules for deposits, closed accounts, group purchases and work
 * done by several companies.
 */
import { expect, test } from 'vitest'
import { decideAll } from '@tests/approvals'
import { callAs } from '@tests/backend'
import {
  detailByBatchNo,
  expenseItemsPay,
  type FeeApplication,
  type FeeItem,
  feeItemApplyWarn,
  ordFeeApplyDelete,
  ordFeeApplyDetail,
  ordFeeApplyPageList,
} from '@/api/feeApplication'
import { qurIncExpDetails } from '@/api/order'
import { carMaintenceApply } from '@/api/reconditioningFee'
import { invoiceFeeOcr, qryInvoiceDetail } from '@/api/recognition'
import { approvals } from '@/dict/approval'
import { at } from '@/dict/orderStatus'
import { carryOut } from './cars/cancel'
import { orders } from './cars/store'
import { decide } from './core/decisions'
import { callerOf } from './core/sessions'
import { flows, startFlow } from './core/workflow'
import { applications } from './fees/applications'
import { cardsOf } from './fees/workRecords'
import { paymentOrders } from './payments/paymentOrders'
import { prePurchases } from './sample/prePurchases'

/**
 * Looks the car up anew at each call, so a test that changes the state of this order would get
 * another car from then on.
 */
const car = () => orders.find(({ compId, ordSts }) => compId === 'C1001' && ordSts === '09')!
/**
 * Amounts are strings here, as a form may send them; amountOf turns them into numbers.
 */
const fee = (feeAmount: string) => ({ feeItem: '130', feeName: '停车费', feeAmount, carOrderNo: car().carOrderNo })
/**
 * Its two fees come to 80 + 20.5 = 100.5, the sum that later expectations name. A field in `more`
 * replaces the whole default, so a test that passes feeApplyInfoList loses both fees.
 */
const form = (more: Partial<FeeApplication> = {}): FeeApplication => ({
  feeTyp: 'CAR_EXPENSES',
  traderName: '安行名车',
  recInfoId: 'CY1001',
  feeApplyInfoList: [{ carOrderNo: car().carOrderNo, expFeeItemVos: [fee('80'), fee('20.5')] }],
  ...more,
})
/**
 * Takes the last record for the one added last. Read it right after the submission that is meant,
 * because the next one moves it on.
 */
const newest = () => [...applications.values()].at(-1)!
const newestOrder = () => [...paymentOrders.values()].at(-1)!

test('what was approved is to be paid; what was refused is applied for again with its invoice', async () => {
  callAs('U1')
  const invoice = await invoiceFeeOcr({ filePath: 'a.jpg' })
  // Asks again at each call, since the state of the invoice follows the application that holds it.
  const stateOfInvoice = async () => (await qryInvoiceDetail(invoice)).invoiceStatus
  await expenseItemsPay(form({ feeInvoiceInfoVos: [invoice] }))
  expect(await stateOfInvoice()).toBe('PROCESSING')
  await expect(expenseItemsPay(form({ feeInvoiceInfoVos: [invoice] }))).rejects.toThrow('发票已报销或正在报销中')
  const { warnMsgList } = await feeItemApplyWarn(form())
  // Warnings are counted by fee, not by car: both fees have item 130 and the same car, so each of
  // them matches the application just made.
  expect(warnMsgList).toHaveLength(2)

  const { taskBatchNo, procInsId } = newest()
  const { ordTaskId } = flows.get(procInsId)!
  // Only an application that has come to an end can be replaced, and this one still waits for its
  // approval.
  await expect(expenseItemsPay(form({ lastBatchNo: taskBatchNo }))).rejects.toThrow('该申请正在处理')
  decideAll(approvals.fees, car().carOrderNo, 'F')
  // The refusal sets the invoice free, without which the second submission below could not carry
  // it.
  expect(await stateOfInvoice()).toBe('INIT')
  const stored = await ordFeeApplyDetail({ ordTaskId })
  expect(stored).toMatchObject({ carAssessResult: 'F', recInfoId: 'CY1001', recName: '上海申捷汽车维修厂' })

  // The reply itself serves as the new form. It works only as long as the detail gives back payee,
  // fees and invoice under the names that the form uses.
  await expenseItemsPay({ ...stored, lastBatchNo: taskBatchNo })
  // An application can be replaced once; the next attempt has to name its successor.
  await expect(expenseItemsPay({ ...stored, lastBatchNo: taskBatchNo })).rejects.toThrow('该申请已重新提交')
  decideAll(approvals.fees, car().carOrderNo, 'S')
  // Both fees go to one payee, so there is a single payment for the whole sum.
  expect(newestOrder()).toMatchObject({
    jrnType: '04',
    children: [{ paySts: 'OU', payAmount: 100.5, recId: 'CY1001' }],
  })
  expect((await ordFeeApplyDetail({ ordTaskId: flows.get(newest().procInsId)!.ordTaskId })).payStatus).toBe('TO_PAY')
  const { unpaidFeeDetail = [] } = await qurIncExpDetails({ carOrderNo: car().carOrderNo })
  expect(unpaidFeeDetail).toEqual(expect.arrayContaining([expect.objectContaining({ feeNm: '停车费', feeAmt: 20.5 })]))

  // Sent back by the payer, an approved application may be submitted again as well, and its
  // invoice is then held by the new one.
  newestOrder().children[0]!.paySts = 'PR'
  await expenseItemsPay({ ...stored, lastBatchNo: newest().taskBatchNo })
  expect(await stateOfInvoice()).toBe('PROCESSING')
})

test('the fees of a work order that nobody has paid are claimed again with their invoice', async () => {
  callAs('U1')
  const invoice = await invoiceFeeOcr({ filePath: 'a.jpg' })
  // Wanted is work that is approved, not cancelled and still without a feeStsCategory.
  const { mtNo, carOrderNo } = orders
    .filter(({ compId }) => compId === 'C1001')
    .flatMap(cardsOf)
    .find((work) => work.auditStatus === 'S' && work.status !== 'MT_CANCEL' && !work.feeStsCategory)!
  const feeApplyInfoList = [{ carOrderNo, expFeeItemVos: [{ ...fee('80'), carOrderNo }] }]
  // The mere presence of mtNo makes this form a claim, whose fees feesOfClaim then works out.
  const claim = { ...form({ feeApplyInfoList, feeInvoiceInfoVos: [invoice] }), mtNo }
  await expenseItemsPay(claim)
  decideAll(approvals.fees, carOrderNo, 'S')
  newestOrder().children[0]!.paySts = 'PR'
  // Has to be taken before the next submission, after which newest() gives the successor. The
  // stored record is changed in place, so validFlg can be read from it below.
  const refused = newest()
  await expenseItemsPay({ ...claim, lastBatchNo: refused.taskBatchNo })
  expect(refused.validFlg).toBe('0')
})

test('a fee is still decided upon once the purchase of its car is cancelled; what was to be signed isn’t', async () => {
  callAs('U1')
  // Unlike car(), this asks for a purchase that has no cancellation yet, because carryOut is to
  // cancel it here.
  const order = orders.find(
    ({ compId, ordSts, purcCancelStatus }) => ordSts === '09' && compId === 'C1001' && !purcCancelStatus,
  )!
  const { carOrderNo } = order
  await expenseItemsPay(form({ feeApplyInfoList: [{ carOrderNo, expFeeItemVos: [{ ...fee('80'), carOrderNo }] }] }))
  const caller = callerOf('U1')
  // The two flows differ only in their contractBusiType: the cancellation ends the one with '31'
  // and leaves the one with '14' waiting.
  const agreed = startFlow('530', caller, {
    carOrderNo,
    taskSummarize: '',
    contract: { contractBusiType: '31', signers: [] },
  })
  const ending = startFlow('530', caller, {
    carOrderNo,
    taskSummarize: '',
    contract: { contractBusiType: '14', signers: [] },
  })
  carryOut(order, 'purcCancelStatus', {})
  expect([flows.get(newest().procInsId)!, agreed, ending].map(({ state }) => state)).toEqual([
    'TO_AUDIT',
    'C',
    'TO_AUDIT',
  ])
})

test('the list tells how far an application has come, and shows the new one in place of the old', async () => {
  callAs('U1')
  await expenseItemsPay(form())
  const { taskBatchNo, procInsId } = newest()
  // Gives undefined when the application isn't in the category asked for, so each expectation
  // below checks category and status together.
  const stateIn = async (category: string) => {
    const { content } = await ordFeeApplyPageList({
      pageNum: 1,
      pageSize: 10,
      ordTaskType: '90',
      category,
      taskBatchNo,
    })
    return content[0]?.feeStatus
  }
  expect(await stateIn('P')).toBe('TO_AUDIT')
  // Deciding one step leaves others open, which is what tells AUDIT_PROCESS from TO_AUDIT.
  const [first] = flows.get(procInsId)!.steps
  decide(first!.flowTaskId, callerOf('U1'), { auditFlag: 'S' })
  expect(await stateIn('P')).toBe('AUDIT_PROCESS')
  decideAll(approvals.fees, car().carOrderNo, 'S')
  expect(await stateIn('TO_PAY')).toBe('PAYING')
  const [payment] = newestOrder().children
  payment!.paySts = 'OS'
  expect(await stateIn('S')).toBe('PAY_SUCC')
  // The remark of the payer comes back below as lastRefuseReason of the new application, as its
  // approval had not been refused.
  Object.assign(payment!, { paySts: 'PR', remarks: '账号有误' })
  expect(await stateIn('REFUSE')).toBe('PAY_REFUSE')

  await expenseItemsPay(form({ lastBatchNo: taskBatchNo }))
  // stateIn still asks for the first number. The list keeps only applications whose validFlg is
  // '1', while the detail finds the replaced one all the same.
  expect(await stateIn('')).toBeUndefined()
  expect((await ordFeeApplyDetail({ feeBatchNo: taskBatchNo })).validFlg).toBe('0')
  const again = await ordFeeApplyDetail({ feeBatchNo: newest().taskBatchNo })
  expect(again).toMatchObject({ lastBatchNo: taskBatchNo, lastRefuseReason: '账号有误' })
})

test('an application that was deleted has left its list, and still tells what its payment was for', async () => {
  callAs('U1')
  await expenseItemsPay(form())
  const { taskBatchNo } = newest()
  await expect(ordFeeApplyDelete({ taskBatchNo })).rejects.toThrow('该申请正在处理')
  decideAll(approvals.fees, car().carOrderNo, 'S')
  newestOrder().children[0]!.paySts = 'PR'
  // Deleting is possible once the payment was sent back. The record stays with validFlg '0', so
  // its amount can still be told from the payment's side.
  await ordFeeApplyDelete({ taskBatchNo })
  const query = { pageNum: 1, pageSize: 10, ordTaskType: '90', taskBatchNo } as const
  expect((await ordFeeApplyPageList(query)).content).toEqual([])
  expect(await detailByBatchNo({ feeBatchNo: taskBatchNo })).toMatchObject({ feeAmount: 100.5, validFlg: '0' })
})

test('the deposit of a pre-purchase is one fee of its own car', async () => {
  callAs('U1')
  const { carOrderNo } = [...prePurchases.values()].find((one) => orders.get(one.carOrderNo)!.ordSts === at.entered)!
  const deposit = { ...fee('5000'), feeItem: '129', carOrderNo }
  const apply = (...expFeeItemVos: FeeItem[]) => {
    const application = { ...form({ feeApplyInfoList: [{ carOrderNo, expFeeItemVos }] }), carOrderNo }
    return expenseItemsPay({ ...application, bizType: 'PREPURC_DEPOSIT' })
  }
  // Both lists fail the same check: the first holds a second fee, the other a single fee of the
  // wrong item.
  for (const fees of [[deposit, { ...fee('500'), carOrderNo }], [{ ...fee('500'), carOrderNo }]])
    await expect(apply(...fees)).rejects.toThrow('只能申请预采定金')
  // Item and number of fees are right here, and the entry names the right car, but the fee itself
  // names another.
  await expect(apply({ ...deposit, carOrderNo: car().carOrderNo })).rejects.toThrow('预采定金不能更换车辆')
  await apply(deposit)
})

test('a car whose accounts are closed takes no more fees', async () => {
  callAs('U1')
  const { carOrderNo } = orders.find(({ compId, sale }) => compId === 'C1001' && sale?.checkoutStatus === 'Y')!
  const feeApplyInfoList = [{ carOrderNo, recInfoId: 'CY1001', expFeeItemVos: [{ ...fee('731'), carOrderNo }] }]
  // The closed car stands second in the group, so the check has to go beyond the first car.
  const ofGroup = { feeItemGroupCarReqVoList: [car(), { carOrderNo }], feeItemGroupFeeReqVoList: [fee('731')] }
  // Cars reach an application in three ways: by its entries, by the list of a group purchase,
  // whose entries are empty when sent, and by work on cars. Each has to be checked.
  for (const apply of [
    () => expenseItemsPay(form({ feeApplyInfoList })),
    () => expenseItemsPay(form({ sceneTyp: 'CAR_CTRL', feeApplyInfoList: [], ...ofGroup })),
    () => carMaintenceApply({ feeApplyInfoList }),
  ])
    await expect(apply()).rejects.toThrow('已结账车辆不能发起车辆费用')
})

test('the cars of a group purchase share its fees to the cent', async () => {
  callAs('U1')
  const cars = orders.filter(({ compId }) => compId === 'C1001').slice(0, 3)
  await expenseItemsPay(
    form({
      sceneTyp: 'CAR_CTRL',
      feeApplyInfoList: [],
      feeItemGroupCarReqVoList: cars.map(({ carOrderNo }) => ({ carOrderNo })),
      feeItemGroupFeeReqVoList: [fee('100')],
    }),
  )
  // The empty number on the fee has to fall back to the car of its entry, or no warning would
  // appear.
  const warned = await feeItemApplyWarn({
    feeApplyInfoList: cars.map(({ carOrderNo }) => ({ carOrderNo, expFeeItemVos: [{ ...fee('1'), carOrderNo: '' }] })),
  })
  expect(warned.warnMsgList).toEqual(cars.map(({ vinNo }) => expect.stringContaining(vinNo)))
  const { feeApplyInfoList: entries } = await ordFeeApplyDetail({ feeBatchNo: newest().taskBatchNo })
  // 10000 cents by three cars, rounded down, are 3333, so two cars take 33.33 and the last takes
  // 100 − 66.66 = 33.34.
  expect(entries.map(({ expFeeItemVos }) => expFeeItemVos[0]!.feeAmount)).toEqual([33.33, 33.33, 33.34])
  // The form sent nothing but order numbers; the detail adds the rest of each car.
  expect(entries.map(({ vinNo }) => vinNo)).toEqual(cars.map(({ vinNo }) => vinNo))
})

test('each company that has worked on a car is paid by itself', async () => {
  callAs('U1')
  const { carOrderNo } = car()
  const entry = (recInfoId: string) => ({ carOrderNo, recInfoId, expFeeItemVos: [fee('50')] })
  // The payee stands on each entry here, which leads to one payment for each.
  await carMaintenceApply({ feeApplyInfoList: [entry('CY1001'), entry('CY1002')] })
  decideAll(approvals.fees, carOrderNo, 'S')
  expect(newestOrder()).toMatchObject({ jrnType: '05', children: [{ recId: 'CY1001' }, { recId: 'CY1002' }] })
  // Each entry keeps the number of its own payment, in the same order as the entries.
  expect(newest().feeApplyInfoList[1]!.paySubOrdNo).toBe(newestOrder().children[1]!.ordNo)
})
