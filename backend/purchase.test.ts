/*
 * Runs purchases and cancellations through the API against the sample records, and lets decideAll
 * settle the approvals in between. Most tests pick an order by its status, act on it and read the
 * status again. Orders taken from the store are the live objects, so a later expect sees what a
 * call has changed.
 */
import { beforeEach, expect, test } from 'vitest'
import { decideAll } from '@tests/approvals'
import { callAs } from '@tests/backend'
import { applyUpdate, qryPrePurcList, qryReplaceCarInfo, qryRepurchaseCar } from '@/api/orderForm'
import { detailQuery } from '@/api/orderRecord'
import { insertPayee, receListPayee } from '@/api/payee'
import { applyAgain, carDetailQuery, loanApply, type PurchaseApplication, purchaseCancel } from '@/api/purchase'
import { offSell } from '@/api/sale'
import { approvals } from '@/dict/approval'
import type { Order } from './cars/record'
import { orders } from './cars/store'
import { freshRecords } from './core/records'
import { runningFlow } from './core/workflow'
import { paper, photos } from './sample/photos'

// The tests move stored orders, so each one starts from fresh records, with U1 as the caller.
beforeEach(() => {
  freshRecords()
  callAs('U1')
})

/**
 * Gives the first match, so two calls with the same status return the same order as long as
 * nothing moves it. A status that no sample has would give undefined in spite of the assertion.
 */
const orderAt = (status: string) => orders.find(({ ordSts, compId }) => ordSts === status && compId === 'C1001')!

// Each row holds the kind of approval, the status that waits for it, the decision and the status
// expected next. BACK returns a purchase to 042, while F takes a sale to 092.
test.each([
  [approvals.purchase, '041', 'S', '061'],
  [approvals.purchase, '041', 'BACK', '042'],
  [approvals.sale, '091', 'S', '10'],
  [approvals.sale, '091', 'F', '092'],
] as const)('approval %s moves the order that waits at %s: %s leads to %s', (type, waits, result, next) => {
  const order = orderAt(waits)
  decideAll(type, order.carOrderNo, result)
  expect(order.ordSts).toBe(next)
})

// The three statuses are one that cancels at once, one that needs an approval, and the one where
// both end. For a sale that end is 09, so the car's order goes on; for a purchase it is 16.
test.each([
  ['purchase', purchaseCancel, approvals.purchaseCancellation, { early: '061', late: '09', after: '16' }],
  ['sale', offSell, approvals.saleCancellation, { early: '091', late: '10', after: '09' }],
] as const)('an early cancellation of the %s holds at once, a late one when approved', async (_, cancel, type, at) => {
  const [early, late] = [orderAt(at.early), orderAt(at.late)]
  const cancelReason = '客户改变主意'
  expect(await cancel({ carOrderNo: early.carOrderNo, cancelReason })).toBeNull()
  expect(early).toMatchObject({ ordSts: at.after, cancelReason, cancelOperatorName: '陈立' })
  expect(runningFlow('80', { carOrderNo: early.carOrderNo })).toBeUndefined()

  const { carOrderNo } = late
  // The first request starts an approval and answers with a text instead of null; while that runs,
  // a second one is refused.
  expect(await cancel({ carOrderNo, cancelReason })).toContain('等待审核')
  await expect(cancel({ carOrderNo, cancelReason })).rejects.toThrow('订单正在取消审核中')
  decideAll(type, carOrderNo, 'F')
  // A failed approval leaves the order where it was and no longer blocks, so the next request is
  // accepted.
  expect(late.ordSts).toBe(at.late)
  await cancel({ carOrderNo, cancelReason })
  decideAll(type, carOrderNo, 'S')
  expect(late.ordSts).toBe(at.after)
})

/**
 * The INT group is empty on purpose: it isn't given back when the form is read again.
 */
const carPhotos = [photos('OUT', '04'), { fileType: 'INT', filePathVoList: [] }]
/**
 * A partial form, hence the cast. Tests spread their changes over it, and its recInfo names the
 * key under which a payee can be stored before the order exists.
 */
const form = {
  vinNo: 'LSVAA49J132047371',
  carBrand: '宝马3系',
  appeColor: '04',
  engineNo: 'B48B20A',
  tagIdList: ['401'],
  purcTyp: '03',
  ownerAccProperty: 'PUBLIC',
  traderName: '安行名车',
  purchaser: 'U2',
  purcPerson: '王一帆',
  purcPrice: '158000.50',
  otherPurcFee: '800',
  purcSignMethod: 'ONLINE',
  templateCode: 'M0301',
  signSaleVo: { sellerTyp: '01', sellerName: '顾晓雯' },
  kvrsFileDtoList: carPhotos,
  recInfo: ['key'],
} as unknown as PurchaseApplication
/**
 * Spread over the form, this turns electronic signing into a paper contract, whose files carry the
 * type 113 that carDetailQuery looks for.
 */
const onPaper = { purcSignMethod: 'OFFLINE', templateCode: '', purcOfflineContractFileDtoList: [paper('113')] }

/** The form of a stored purchase, as the app sends it back. */
async function formOf(carOrderNo: string) {
  const { carId } = orders.get(carOrderNo)!
  // The answer names the file lists differently from the form, so they are taken out and put back
  // under the names that the form uses.
  const { carFiles, purcOfflineContractFileRspVo, ...stored } = await carDetailQuery({ carId })
  const files = { kvrsFileDtoList: carFiles!, purcOfflineContractFileDtoList: purcOfflineContractFileRspVo! }
  return { ...(stored as PurchaseApplication), ...files, carId, carOrderNo }
}

test('a purchase makes an order that shows what was entered, and is read again as it was sent', async () => {
  // Stored under the form's key first; after the purchase the same payee has to be found under the
  // new order number.
  await insertPayee({ orderNo: 'key', name: '顾晓雯' } as never)
  const { carOrderNo } = await loanApply(form)
  // Several fields change their names on the way: appeColor is read as carColor, purcPerson as
  // purcerNickNm. The price sent as "158000.50" comes back as the number 158000.5, while
  // otherPurcFee stays text.
  expect(await detailQuery({ carOrderNo })).toMatchObject({
    ordSts: '041',
    purcPrice: 158000.5,
    otherPurcFee: '800',
    purcerNickNm: '王一帆',
    carSellerName: '顾晓雯',
    sellerTyp: '01',
    carColor: '04',
    tagList: [{ tagId: '401' }],
  })
  expect((await receListPayee({ orderNo: carOrderNo })).content).toMatchObject([{ name: '顾晓雯' }])
  // recInfo isn't part of what carDetailQuery returns, so it is left out of the comparison.
  const { recInfo: _, ...sent } = form
  expect(await formOf(carOrderNo)).toMatchObject({ ...sent, purcPrice: 158000.5, kvrsFileDtoList: [carPhotos[0]] })
  // The order just made already holds this VIN.
  await expect(loanApply(form)).rejects.toThrow('该车辆已有采购订单')
})

// Signing online leads to 061 with a contract still at P, whereas a paper contract skips that step
// and stands at S in 07.
test.each([
  ['is signed electronically', {}, '061', 'P'],
  ['came with its contract on paper', onPaper, '07', 'S'],
])('an approved purchase that %s goes on', async (_, changes, next, contractStatus) => {
  const { carOrderNo } = await loanApply({ ...form, ...changes })
  decideAll(approvals.purchase, carOrderNo, 'S')
  expect(orders.get(carOrderNo)).toMatchObject({ ordSts: next, contractInfoList: [{ contractStatus }] })
})

test('a returned purchase is sent again, with what it now is', async () => {
  const { carOrderNo } = await loanApply({ ...form, ...onPaper })
  const again = await formOf(carOrderNo)
  // Still in approval, so it can't be sent again before it is returned.
  await expect(applyAgain(again)).rejects.toThrow('订单当前状态不支持该操作')
  decideAll(approvals.purchase, carOrderNo, 'BACK')
  // Switches from paper to online signing. Ending at 061 instead of 07 shows that the values sent
  // again count, not the first ones.
  await applyAgain({ ...again, purcSignMethod: 'ONLINE', templateCode: 'M0301', purcOfflineContractFileDtoList: [] })
  decideAll(approvals.purchase, carOrderNo, 'S')
  expect(orders.get(carOrderNo)!.ordSts).toBe('061')
})

// Unlike loanApply, which takes over an order that was merely entered, applyAgain already has an
// order and refuses the VIN of one at 00 as well as at 09.
test('a returned purchase takes no car that has an order of its own', async () => {
  const form = await formOf(orderAt('042').carOrderNo)
  for (const { vinNo } of [orderAt('00'), orderAt('09')])
    await expect(applyAgain({ ...form, vinNo })).rejects.toThrow('该车辆已有采购订单')
})

// The plain form passes without a signerList under M0301; M0302 asks for one that isn't empty.
test('whoever else signs the contract of a purchase has to be named', () =>
  expect(loanApply({ ...form, templateCode: 'M0302', signerList: [] })).rejects.toThrow('请完善签约人信息'))

test.each([
  ['holds', 'N', '07'],
  ['is signed once more', 'Y', '061'],
])('a purchase changes with an approval, and its signed contract %s', async (_, resignPurcContractFlg, next) => {
  // Looks for a purchase with a partnership, because the form doesn't decide about it and the
  // update must leave it in place.
  const isShared = ({ ordSts, partnership, purcSignMethod }: Order) =>
    ordSts === '09' && Boolean(partnership) && !purcSignMethod
  const order = orders.find(isShared)!
  // Read before the update, since order itself is changed by it.
  const { carOrderNo, purcPrice, partnership } = order
  const changed = { ...(await formOf(carOrderNo)), purcPrice: purcPrice + 1000, resignPurcContractFlg }
  await applyUpdate(changed)
  expect(order).toMatchObject({ ordSts: '041', partnership })
  // Approval brings the order to 07 when the signed contract holds and back to 061 when it has to
  // be signed again; the raised price stays in both cases.
  decideAll(approvals.purchase, carOrderNo, 'S')
  expect(order).toMatchObject({ ordSts: next, purcPrice: purcPrice + 1000 })
})

test('an entered car is bought with its deposit deducted, a sold one can be bought back', async () => {
  const { carOrderNo, vinNo } = orderAt('00')
  // These deposits belong to the entered car and add up to the 5000 expected as paidAmt.
  const purcDepositOrdNoList = (await qryPrePurcList({ vinNo })).map(({ ordNo }) => ordNo)
  await loanApply({ ...form, vinNo, purcDepositOrdNoList })
  expect(orders.get(carOrderNo)).toMatchObject({ ordSts: '041', paidAmt: 5000 })
  // The same deposit numbers, sent once more with the form's own VIN, are refused.
  await expect(loanApply({ ...form, purcDepositOrdNoList })).rejects.toThrow('预采抵扣信息有更新')

  const sold = orderAt('14')
  expect(await qryRepurchaseCar({ vinNo: sold.vinNo })).toEqual({ buyBackCarFlg: 'Y' })
  const exchange = { carReplaceFlg: 'Y', replaceCarOrderNo: sold.carOrderNo }
  const again = await loanApply({ ...form, ...exchange, vinNo: sold.vinNo })
  // Buying back makes a second order for the same VIN and leaves the sold one alone.
  expect(again.carOrderNo).not.toBe(sold.carOrderNo)
  expect(await qryReplaceCarInfo(again)).toMatchObject({ purcReplaceVinNo: sold.vinNo })
})

test("another company's order can't be touched", async () => {
  const { carOrderNo } = orders.find(({ compId }) => compId === 'C1002')!
  // The refusal reads as if there were no such order.
  await expect(purchaseCancel({ carOrderNo })).rejects.toThrow('订单不存在')
})
