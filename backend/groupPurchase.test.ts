/*
 * Follows group purchases through their whole life: approval, signing, payment in parts, change,
 * cancellation and a second purchase after it. Most steps go through the same calls that the pages
 * use, while approvals, signatures and the paying itself are carried out directly by helpers. A
 * purchase made by bought is the usual start, and payFor takes it on from there. The records are
 * shared by all calls within a test and made fresh before the next, so the order of the steps
 * inside a test matters.
 */
import { beforeEach, expect, test } from 'vitest'
import { decideAll } from '@tests/approvals'
import { callAs } from '@tests/backend'
import {
  carCtrlPurc,
  carCtrlPurcCancel,
  carCtrlPurcDetail,
  carCtrlPurcList,
  carCtrlPurcSign,
  carInfoHandle,
  editCarCtrl,
  editVin,
  type GroupPurchaseForm,
  payApplyFlow,
  payCarList,
  type PayScene,
  recList,
} from '@/api/groupPurchase'
import { addRecInfo, deleteRecInfo, feeRecDetailQuery, modifyRecInfo } from '@/api/feePayee'
import { toSale } from '@/api/orderChange'
import { payApplyDetail, platPayList } from '@/api/orderPayment'
import { detailQuery } from '@/api/orderRecord'
import { mobilePayInfo } from '@/api/paymentManagement'
import { approvals } from '@/dict/approval'
import { storedGroups } from './core/files'
import { freshRecords } from './core/records'
import { callerOf } from './core/sessions'
import { sign } from './core/signing'
import { newestFlow } from './core/workflow'
import { signed } from './groupPurchases/life'
import { spread, summaryOf } from './groupPurchases/money'
import { groupPurchases, ordersOf } from './groupPurchases/store'
import { payablesOf, paymentOf } from './payments/payables'
import { pay } from './payments/payment'
import { payments, stateOf } from './payments/purchasePayments'

beforeEach(() => {
  freshRecords()
  callAs('U1')
})

/**
 * Two lines stand for four cars: one with its own VIN, and three alike at 50000 each. The price is
 * therefore 100000.5 + 3 × 50000 = 250000.5, and the service fee 3 × 300 = 900. Many of the
 * amounts below rest on these two sums.
 */
const form: GroupPurchaseForm = {
  bizNo: 'key',
  purchaser: 'U1',
  purcPerson: '陈立',
  ownerAccProperty: 'PUBLIC',
  traderId: 'T101',
  signMod: '02',
  templateCode: 'M1901',
  sellerInfo: { sellerTyp: '01', sellerName: '魏志远' },
  carInfoList: [
    { carInputMethod: 'SG', uuid: 'one', vinNo: 'LSVJC000000000001', carBrand: '宝马 3系', purcPrice: '100000.5' },
    {
      carInputMethod: 'BT',
      uuid: 'more',
      carNum: '3',
      carBrand: '大众 迈腾',
      purcPrice: '50000',
      purcServicePrice: 300,
    },
  ],
}

/** A purchase that has been approved, with its payee. */
async function bought(more: Partial<GroupPurchaseForm> = {}) {
  // The payee is stored before there is a purchase, so it can only refer to the form's bizNo.
  // Later payFor finds it under the number of the purchase, which means that sending the form has
  // to hand it over.
  await addRecInfo({
    level: 'SIMPLE',
    name: '魏志远',
    accountNo: '1',
    bank: '',
    type: 'CTRL_PURC',
    bizNo: 'key',
  })
  await carCtrlPurc({ ...form, ...more })
  // The new purchase is taken from the end of the store, so nothing else may be added between the
  // call and this line.
  const purchase = [...groupPurchases.values()].at(-1)!
  const { carCtrlOrdNo } = purchase
  decideAll(approvals.groupPurchase, carCtrlOrdNo, 'S')
  // A function, because the states are read afresh at each check: first that of the purchase, then
  // one for each order in turn.
  const states = () => [purchase.carCtrlSts, ...ordersOf(purchase).map(({ ordSts }) => ordSts)]
  return { purchase, carCtrlOrdNo, states }
}

/**
 * What follows the last signature is left to the test: signed(purchase) takes the real step, while
 * a test that needs only the mark can set it alone.
 */
const signAll = ({ signers }: Awaited<ReturnType<typeof bought>>['purchase'], onSigned: () => void) => {
  for (const signer of signers) sign({ signing: { contractName: '', signers, onSigned }, signer })
}

/** Applies for a payment, has it approved and pays it. */
async function payFor(
  carCtrlOrdNo: string,
  payAmt: number,
  chosen?: string[],
  bizScene: PayScene = '02',
  beforePaid: () => unknown = () => undefined,
) {
  const [payee] = await recList({ bizNo: carCtrlOrdNo, type: 'CTRL_PURC' })
  // The scene is not sent by itself but shows in the main order number: FK before the purchase
  // number for '02', FW for the other one. Naming cars turns the payment into one for part of
  // them.
  await payApplyFlow({
    carCtrlOrdNo,
    payMainOrdNo: `${bizScene === '02' ? 'FK' : 'FW'}${carCtrlOrdNo}`,
    carPayMode: chosen ? 'PART_CAR' : 'ALL_CAR',
    payOrdList: chosen,
    recId: payee!.id,
    receNm: payee!.name,
    payAmt,
    paymentType: 'CAR_PAY',
  })
  decideAll(approvals.payment, carCtrlOrdNo, 'S')
  const payment = [...payments.values()].at(-1)!
  // Runs when the payment is approved but not yet paid, so that a test can change the purchase in
  // between.
  await beforePaid()
  pay(payment, paymentOf(payment.ordNo, callerOf('U1'))!.done)
}

test('a contract on paper that came with the form is not asked for again', async () => {
  const paper = storedGroups({ 400: 'sample/04.jpg' })
  const { purchase, states } = await bought({ signMod: '01', kvrsFileDtoList: paper })
  // The set drops repeats, which leaves one state for the purchase and one that all its orders
  // share. PURC_SIGN is skipped, since the paper came with the form.
  expect(new Set(states())).toEqual(new Set(['PURC_PAY', '07']))
  const { contractOfflineFiles } = await detailQuery(ordersOf(purchase)[0]!)
  expect(contractOfflineFiles).toMatchObject([{ fileType: '113' }])
})

test('cars are bought together: approved, signed, and paid for one after the other', async () => {
  const { purchase, carCtrlOrdNo, states } = await bought()
  // Approval has given out the orders: one for the first line of the form and three for the
  // second.
  expect(states()).toEqual(['PURC_SIGN', '061', '061', '061', '061'])
  const { contractInfo, carInfoList, bizNo } = await carCtrlPurcDetail(carCtrlOrdNo)
  expect(contractInfo![0]!.signerUrlList.map(({ smsFlag = false }) => smsFlag)).toEqual([true, false])
  // The detail keeps the two lines of the form although there are four orders by now, and its
  // bizNo has become the number of the purchase.
  expect([carInfoList!.length, bizNo]).toEqual([2, carCtrlOrdNo])

  await carCtrlPurcSign({
    carOrderNo: carCtrlOrdNo,
    contractTyp: '19',
    kvrsFileDtoList: storedGroups({ 400: 'sample/04.jpg' }),
  })
  expect(states()).toEqual(['PURC_PAY', '07', '07', '07', '07'])
  const [car] = ordersOf(purchase)
  const { contractInfoList, contractOfflineFiles } = await detailQuery(car!)
  // A contract signed on paper is still listed, but without the address of an electronic document;
  // the stored paper is shown beside it.
  expect(contractInfoList).toEqual([expect.not.objectContaining({ contractOssUrl: expect.anything() })])
  expect(contractOfflineFiles).toMatchObject([{ fileType: '113', filePathVoList: [{ filePath: 'sample/04.jpg' }] }])

  const [, second, third] = ordersOf(purchase).map(({ carOrderNo }) => carOrderNo)
  // The two chosen cars cost 50000 each, so 100000 is the most that can be paid for them, and a
  // single cent more is refused.
  await expect(payFor(carCtrlOrdNo, 100_000.01, [second!, third!])).rejects.toThrow('超过未付款金额')
  await payFor(carCtrlOrdNo, 100_000, [second!, third!])
  expect(newestFlow('100', { carOrderNo: carCtrlOrdNo })!.record).toMatchObject({
    carModel: expect.stringMatching(/等2台$/),
    carNum: 2,
  })
  expect(states()).toEqual(['PURC_PAY', '07', '09', '09', '07'])
  const unpaid = { carCtrlOrdNo, carBrandVinNo: '', filterCompleteFlag: 'Y', pageNum: 1, pageSize: 50 } as const
  // What is left is the first car at 100000.5 and the fourth at 50000.
  expect((await payCarList(unpaid)).content.map(({ toPayPrice }) => toPayPrice)).toEqual([100_000.5, 50_000])

  // 100000.5 + 50000 = 150000.5 settles the remaining cars. The purchase itself stays in PURC_PAY,
  // because its service fee is still open.
  await payFor(carCtrlOrdNo, 150_000.5)
  expect(states()).toEqual(['PURC_PAY', '09', '09', '09', '09'])
  const paidForFirst = await platPayList({ ...car!, pageNum: 1, pageSize: 100 })
  // The second payment covered two cars, but the first car is shown only with its own share of it.
  expect(paidForFirst.content.map(({ payAmount }) => payAmount)).toEqual([100_000.5])
  // The fee of 300 for each of the three cars makes 900, and with it nothing is left to pay.
  await payFor(carCtrlOrdNo, 900, undefined, 'BPSP')
  expect(states()[0]).toBe('PURC_COMPLETE')
  const listed = await mobilePayInfo({
    carInfo: carCtrlOrdNo,
    jrnBigType: '01',
    paySts: 'S',
    pageNum: 1,
    pageSize: 10,
  } as never)
  // Three payments make two rows, because the two for the cars belong to the same main order:
  // 100000 + 150000.5 = 250000.5.
  expect(listed.content.map(({ feeCollectStr, totalPayAmount }) => [feeCollectStr, totalPayAmount])).toEqual([
    ['集采服务费', 900],
    ['集采车款', 250_000.5],
  ])
})

test('a change keeps the orders of cars that stay, and the signed contract if it says so', async () => {
  const { purchase, carCtrlOrdNo, states } = await bought()
  const [own, another] = ordersOf(purchase)
  await editVin({ carCtrlOrdNo, carInfoList: [{ ...own!, newVinNo: 'LSVJC000000000002' } as never] })
  // Sets the mark without going on to PURC_PAY, since editCarCtrl takes a purchase only while it
  // is in PURC_SIGN.
  signAll(purchase, () => (purchase.isSigned = true))
  const stored = await carCtrlPurcDetail(carCtrlOrdNo)
  const [single, several] = stored.carInfoList!
  expect(single!.vinNo).toBe('LSVJC000000000002')

  // The second line shrinks from three cars to one, so two of the four orders must go.
  const carInfoList = [single!, { ...several!, carNum: '1' }]
  await editCarCtrl({ ...stored, carInfoList, reSignContractFlg: 'N' })
  expect(states()[0]).toBe('PURC_AUDIT')
  decideAll(approvals.groupPurchase, carCtrlOrdNo, 'S')
  // With 'N' the signature still counts, and approval leads past PURC_SIGN straight to PURC_PAY.
  expect(states()).toEqual(['PURC_PAY', '07', '07'])
  // The orders that stay are the earlier ones, the first of the three alike among them, and not
  // new ones for the same cars.
  expect(ordersOf(purchase)).toEqual([own, another])
})

// An approved cancellation takes the orders away, so only the state of the purchase is left in the
// list. A refused one brings back the states from before.
test.each([
  ['S', ['PURC_CANCEL']],
  ['F', ['PURC_SIGN', '061', '061', '061', '061']],
] as const)('a cancellation that ends with %s', async (result, after) => {
  const { carCtrlOrdNo, states } = await bought()
  await carCtrlPurcCancel({ carCtrlOrdNo, cancelReason: '售车方改为自行拍卖' })
  expect(states()[0]).toBe('PURC_C_AUDIT')
  decideAll(approvals.groupPurchaseCancellation, carCtrlOrdNo, result)
  expect(states()).toEqual(after)
})

test('whoever approves a cancellation is told what the seller has got', async () => {
  await carCtrlPurcCancel({ carCtrlOrdNo: 'JC1005', cancelReason: '售车方反悔' })
  const { taskSummarize } = newestFlow('230', { carOrderNo: 'JC1005' })!.record
  expect(taskSummarize).toBe('售车方反悔，已付购车款198,000.00元，取消后需追回')
})

test('money that is paid during a cancellation is kept in sight, and counts when the cars are bought after all', async () => {
  const { purchase, carCtrlOrdNo, states } = await bought()
  signAll(purchase, () => signed(purchase))
  const { price, paid } = { price: 250_000.5, paid: 100_000 }
  // Reads the total and the paid amount of the car money afresh each time, so the same check can
  // be made before, during and after the cancellation.
  const shownMoney = () =>
    payablesOf(callerOf('U1'))
      .filter(({ ordNo }) => ordNo === `FK${carCtrlOrdNo}`)
      .map(({ totalPayAmount, paidAmount }) => [totalPayAmount, paidAmount])
  // The cancellation is asked for after the payment was approved, and the money goes out all the
  // same. That leaves 100000 of 250000.5 paid on a purchase that may be about to end.
  await payFor(carCtrlOrdNo, paid, undefined, '02', () =>
    carCtrlPurcCancel({ carCtrlOrdNo, cancelReason: '售车方改为自行拍卖' }),
  )
  expect(states()[0]).toBe('PURC_C_AUDIT')
  expect(shownMoney()).toEqual([[price, paid]])
  const [order] = ordersOf(purchase)
  await expect(toSale({ carOrderNo: order!.carOrderNo })).rejects.toThrow('正在取消')

  decideAll(approvals.groupPurchaseCancellation, carCtrlOrdNo, 'S')
  expect(states()).toEqual(['PURC_CANCEL'])
  // With the cars gone the total falls to what was paid, so nothing more is owed, yet the row
  // stays to show the 100000.
  expect(shownMoney()).toEqual([[paid, paid]])
  // The orders are gone, but that alone must not let new ones be given out: the purchase no longer
  // counts as approved.
  await expect(carInfoHandle({ carCtrlOrdNo })).rejects.toThrow('不支持该操作')

  await carCtrlPurc({ ...(await carCtrlPurcDetail(carCtrlOrdNo)), reSignContractFlg: 'N' })
  decideAll(approvals.groupPurchase, carCtrlOrdNo, 'S')
  // The form said 'N', but after a cancellation the contract has to be signed again all the same.
  expect(states()).toEqual(['PURC_SIGN', '061', '061', '061', '061'])
  signAll(purchase, () => signed(purchase))
  expect(shownMoney()).toEqual([[price, paid]])
  // Who has got it owes the same cars for it.
  await payFor(carCtrlOrdNo, price - paid)
  await payFor(carCtrlOrdNo, 900, undefined, 'BPSP')
  expect(states()).toEqual(['PURC_COMPLETE', '09', '09', '09', '09'])
})

test('a car is bought only once', async () => {
  const [single, several] = form.carInfoList!
  const twice = [single!, { ...single!, uuid: 'two' }]
  // One VIN on two lines is refused within the form itself; the next refusal comes from an order
  // that already has the VIN.
  await expect(carCtrlPurc({ ...form, carInfoList: twice })).rejects.toThrow('重复')
  const { purchase, carCtrlOrdNo } = await bought()
  await expect(carCtrlPurc(form)).rejects.toThrow('已有采购订单')

  const [first, second] = ordersOf(purchase)
  const change = (...vins: string[]) =>
    editVin({ carCtrlOrdNo, carInfoList: [first!, second!].map((car, i) => ({ ...car, newVinNo: vins[i] }) as never) })
  await expect(change('LSVJC000000000009', 'LSVJC000000000009')).rejects.toThrow('重复')
  // The two cars swap their VINs. Each new one still belongs to the other order when the change is
  // asked for, so the changes have to be judged together and not one by one.
  const vins = [second!.vinNo, first!.vinNo]
  await change(...vins)
  expect([first!.vinNo, second!.vinNo]).toEqual(vins)

  // Two may wait for their approval at the same time.
  const other = { ...form, carInfoList: [{ ...single!, vinNo: 'LSVJC000000000008' }, several!] }
  await carCtrlPurc(other)
  await carCtrlPurc(other)
  const [earlier, later] = [...groupPurchases.keys()].slice(-2)
  // Sending both forms was allowed; the first approval takes the car, and only then does the
  // second one fail. It can still be sent back.
  decideAll(approvals.groupPurchase, earlier!, 'S')
  expect(() => decideAll(approvals.groupPurchase, later!, 'S')).toThrow('已有采购订单')
  decideAll(approvals.groupPurchase, later!, 'BACK')
})

test('a purchase whose cars have no orders yet is signed, but not complete', async () => {
  const key = { carCtrlOrdNo: 'JC1006' }
  const purchase = groupPurchases.get('JC1006')!
  signAll(purchase, () => signed(purchase))
  // No orders means no car left to pay for, and this must not be taken for a purchase that is
  // fully paid.
  expect(purchase.carCtrlSts).toBe('PURC_PAY')
  await carInfoHandle(key)
  // The contract is signed already, so the new orders start at 07 and skip 061.
  expect(ordersOf(purchase).map(({ ordSts }) => ordSts)).toEqual(['07', '07', '07'])
})

test('a refused payment can be sent again with all that its form needs', async () => {
  // In the samples a main order number marks a payment for a group purchase, and RF one that was
  // refused.
  const refused = payments.find((payment) => stateOf(payment) === 'RF' && Boolean(payment.payMainOrdNo))!
  const again = await payApplyDetail({ ordTaskId: refused.ordTaskId! })
  expect(again).toMatchObject({ carPayMode: 'ALL_CAR', payCarNum: '共4台', payMainOrdNo: refused.payMainOrdNo })
  const ofAnother = { ...again, carCtrlOrdNo: 'JC1001', payMainOrdNo: 'FKJC1001', ordTaskId: refused.ordTaskId }
  // The refused task cannot be used up by a payment for another purchase. This failed try must
  // leave it as it was, because the next call sends it for its own purchase; after that it is
  // spent.
  await expect(payApplyFlow(ofAnother as never)).rejects.toThrow('已重新提交')
  await payApplyFlow({ ...again, ordTaskId: refused.ordTaskId } as never)
  await expect(payApplyDetail({ ordTaskId: refused.ordTaskId! })).rejects.toThrow('已重新提交')
})

test('a refused payment ends with its purchase', async () => {
  const { carOrderNo: carCtrlOrdNo, ordTaskId = '' } = payments.find(
    (payment) => stateOf(payment) === 'RF' && Boolean(payment.payMainOrdNo),
  )!
  await carCtrlPurcCancel({ carCtrlOrdNo, cancelReason: '售车方改为自行拍卖' })
  decideAll(approvals.groupPurchaseCancellation, carCtrlOrdNo, 'S')
  // The 198000 already paid stays in the summary, while the refused amount drops to 0 because it
  // can't be sent again.
  expect(summaryOf(groupPurchases.get(carCtrlOrdNo)!, '02')).toMatchObject({ receivedAmt: 198_000, refuseAmt: 0 })
  await expect(payApplyDetail({ ordTaskId })).rejects.toThrow()
})

test('whoever is being paid stays the one whom the approvers have read', async () => {
  const { recId: id } = payments.find((payment) => stateOf(payment) === 'AP' && Boolean(payment.payMainOrdNo))!
  const payee = await feeRecDetailQuery({ id })
  const refusal = '正在向该收款人付款，不能删除或更换姓名'
  await expect(modifyRecInfo({ ...payee, name: '沈国强' })).rejects.toThrow(refusal)
  await expect(deleteRecInfo({ id })).rejects.toThrow(refusal)
  // Only the name is held fast while a payment is under way; the account number may still be put
  // right.
  await modifyRecInfo({ ...payee, accountNo: '6225880212345678' })
  expect(await feeRecDetailQuery({ id })).toMatchObject({ name: payee.name, accountNo: '6225880212345678' })
})

test('another company knows nothing of a purchase', async () => {
  callAs('U3')
  await expect(carCtrlPurcDetail('JC1001')).rejects.toThrow('集采单不存在')
  const all = await carCtrlPurcList({ carInfo: '', pageNum: 1, pageSize: 10 } as never)
  expect(all.totalElements).toBe(0)
})

test('an amount is shared out to the cent', () => {
  // The shares add up to exactly 100. They agree with rounding the running totals 33.33, 66.67 and
  // 100 and taking the differences.
  expect(spread(100, { A: 100, B: 100, C: 100 })).toEqual({ A: 33.33, B: 33.34, C: 33.33 })
  // In floating point 0.1 + 0.2 is slightly more than 0.3, so shares that were not rounded would
  // show here.
  expect(spread(0.3, { A: 0.1, B: 0.2 })).toEqual({ A: 0.1, B: 0.2 })
})
