/*
 * Tests partners and their payees, settlements, the consignment of a car and requests for cars, by
 * calling the API as one user or another. Before each test the records are made anew and U1 is
 * signed in, so no test may count on what another left behind. Orders are picked from the samples
 * by their state. Approvals are decided by decideAll, and payments go through by changing the
 * stored record, so a test has to take these steps in the order of the real course.
 */
import { beforeEach, expect, test } from 'vitest'
import { decideAll } from '@tests/approvals'
import { callAs } from '@tests/backend'
import { applyAgainReplFlow, type ConsignmentSettlement, deleContractSignApply } from '@/api/consignment'
import { expenseItemsPay, ordFeeApplyDelete } from '@/api/feeApplication'
import { queryDelegateContractInfo } from '@/api/orderContract'
import { calculateSettleAmt, qryOrdCopartnerDetail, settlePayApply, tempCopartnerApply } from '@/api/orderPartner'
import { add, copartnerRecInfoModify, list, qryListByRecIds, transCopOftenToOrdRecInfo } from '@/api/partner'
import { copDetail, copRecList, settleOrdList } from '@/api/partnerCar'
import { insertPayee } from '@/api/payee'
import { cancelSalesApply, completeSalesApply, salesApplyDetail, salesApplyList } from '@/api/salesRequest'
import { approvals } from '@/dict/approval'
import { money } from '@/utils/format'
import { backend } from '.'
import type { Order } from './cars/record'
import { shown } from './cars/shown'
import { orders } from './cars/store'
import { freshRecords } from './core/records'
import { applications } from './fees/applications'
import { partnerFee } from './fees/partnerFees'
import { countPayment } from './payments/purchasePayments'
import { paymentOrders } from './payments/paymentOrders'
import { paper } from './sample/photos'

beforeEach(() => {
  freshRecords()
  callAs('U1')
})

const page = { pageNum: 1, pageSize: 1000 }
/**
 * The samples must hold a fitting order; without one this gives undefined and the test breaks at
 * its first use.
 */
const orderWhere = (isIt: (order: Order) => unknown) => orders.find((order) => Boolean(isIt(order)))!
const sharedCar = (state: string) => orderWhere((order) => shown(order).copartnerSts === state)
/**
 * Takes the last entry, so call it right after the step that adds the application.
 */
const newest = () => [...applications.values()].at(-1)!
/**
 * Marks the first part of the last payment order as paid, straight in the store. The approval that
 * creates the payment order has to come first.
 */
const payNewest = () => ([...paymentOrders.values()].at(-1)!.children[0]!.paySts = 'OS')
const owner = { traderName: '周敏', recInfoId: 'CY1002' }

test('a car gets copies of a frequent partner’s payees, with their pictures', async () => {
  const read = async () => (await list({ ...page, searchValue: '周海涛' })).content[0]!
  const { recInfoIdList: recIds, recInfoList } = await read()
  const copies = await transCopOftenToOrdRecInfo({ recIds })
  // Copies and originals name the same things differently, so the pairs of name and pictures are
  // compared, in the same order.
  expect(copies.map(({ name, kvrsFileDtoList }) => [name, kvrsFileDtoList])).toEqual(
    recInfoList.map(({ recName, kvrsFileRespVos }) => [recName, kvrsFileRespVos]),
  )
  // Renaming a copy must leave the frequent partner's own payee as it was, which proves that the
  // two don't share a record.
  await copartnerRecInfoModify({ ...copies[0]!, name: '别人' })
  expect((await read()).recInfoList).toEqual(recInfoList)

  // For a user who doesn't own the payees their ids are dropped without an error: the query comes
  // back empty, and a partner added with them has none.
  callAs('U3')
  expect((await qryListByRecIds({ pageNum: '1', pageSize: '100', recIds })).content).toEqual([])
  await add({ name: '秦雨桐', phone: '', copartnerTyp: 'OUTER', stockPropotion: 1, amt: 1, recInfoIdList: recIds })
  expect((await list(page)).content[0]!.recInfoList).toEqual([])
})

test('a partner who isn’t approved leaves those who were there before', async () => {
  const { carOrderNo } = sharedCar('IN_COPARTNER')
  const join = (stockPropotion: number) =>
    tempCopartnerApply({
      carOrderNo,
      carPartnerVoList: [{ name: '林婉清', phone: '', copartnerTyp: 'OUTER', stockPropotion, amt: 1000 }],
    })
  const states = async () =>
    (await qryOrdCopartnerDetail({ carOrderNo })).copartnerInfoVoList!.map(({ copStatus }) => copStatus)
  // The partners already there leave 50% free: 50.01 is too much, exactly 50 is accepted. While
  // that request waits for approval, even 1% more is refused.
  await expect(join(50.01)).rejects.toThrow('还可分配50%')
  await join(50)
  await expect(join(1)).rejects.toThrow('不支持临时合车')
  // A refusal cancels the newcomer alone. His share is free again, so the same 50% can be asked
  // for once more and approved.
  decideAll(approvals.partners, carOrderNo, 'F')
  expect(await states()).toEqual(['IN_PARTNER', 'IN_PARTNER', 'PARTNER_CANCEL'])
  await join(50)
  decideAll(approvals.partners, carOrderNo, 'S')
  expect((await states()).at(-1)).toBe('IN_PARTNER')
})

test('a partner of the company pays what he owes by applications', async () => {
  const order = orderWhere(({ ordSts, partnership }) => ordSts === '07' && partnership?.copartnerPayType === 'MERC_PAY')
  const key = { ordCopartnerNo: order.partnership!.partners[0]!.ordCopartnerNo }
  const pay = (amount: number) =>
    expenseItemsPay({ ...partnerFee('INNER_COP', key.ordCopartnerNo, order, amount), ...owner })
  // A fee made out for this partner but for another car has to be refused.
  const other = partnerFee('INNER_COP', key.ordCopartnerNo, sharedCar('TO_SETTLE_COPARTNER'), 1)
  await expect(expenseItemsPay({ ...other, ...owner })).rejects.toThrow('合车分润款不能更换车辆')
  const { toRecvAmt } = await copDetail(key)
  const underWay = (await copRecList({ ...key, listType: 'TO_RECV' })).map(({ recvAmt }) => Number(recvAmt))
  // What may still be applied for is the amount owed less the two entries already under way. If
  // 1000 were owed and 200 and 100 under way, 700 would be left, and 700.01 would be refused.
  const left = Number(toRecvAmt) - underWay[0]! - underWay[1]!
  await expect(pay(left + 0.01)).rejects.toThrow(`还可申请${money(left)}元`)
  await pay(left)
  decideAll(approvals.fees, order.carOrderNo, 'S')
  // Approval alone doesn't lessen what is owed; the payment does. In the example above 1000 stays
  // until payNewest, then 300 remains, and the state says that a part was received.
  expect((await copDetail(key)).toRecvAmt).toBe(toRecvAmt)
  payNewest()
  expect(await copDetail(key)).toMatchObject({ toRecvAmt: Number(toRecvAmt) - left, recvStatus: 'PART_REC_SUCC' })
})

test('a settlement is paid once, by whichever application gets through', async () => {
  const order = sharedCar('IN_SETTLE_COPARTNER')
  const { carOrderNo } = order
  const { ordCopartnerNo, recInfoIdList } = order.partnership!.partners[1]!
  const key = { carOrderNo, ordCopartnerNo }
  // Read anew at each call, because its state changes with every step below. The list is searched
  // for the entry that has a payStatus.
  const settlement = async () => (await settleOrdList({ ...key, ...page })).content.find(({ payStatus }) => payStatus)!
  const { settleNo, settleAmt } = await settlement()
  const state = async () => (await settlement()).payStatus
  // Kept from before any payment, to be compared with the same calculation at the end.
  const proposal = await calculateSettleAmt(key)
  const apply = (amount = Number(settleAmt)) =>
    expenseItemsPay({ ...partnerFee('COP_SETTLE', settleNo, order, amount), ...owner })

  const ofOtherCar = partnerFee('COP_SETTLE', settleNo, sharedCar('IN_COPARTNER'), Number(settleAmt))
  await expect(expenseItemsPay({ ...ofOtherCar, ...owner })).rejects.toThrow('合车结算款不能更换车辆')
  // A settlement can't be paid in parts: any amount other than the settled one is refused.
  await expect(apply(1)).rejects.toThrow('打款金额与结算金额不一致')
  // The accounts of a car close without regard to its partners.
  order.sale!.checkoutStatus = 'Y'
  await apply()
  expect(await state()).toBe('PAY_AUDITING')
  await expect(apply()).rejects.toThrow('不支持打款')
  // A refused application still blocks a new one. Deleting it brings the settlement back to
  // TO_PAY.
  decideAll(approvals.fees, carOrderNo, 'F')
  expect(await state()).toBe('PAY_AUDIT_REFUSE')
  await expect(apply()).rejects.toThrow('不支持打款')
  await ordFeeApplyDelete(newest())
  expect(await state()).toBe('TO_PAY')

  // The second way to pay, without a fee application. The payee must be one of this partner's own,
  // and a second request is refused while the first is under way.
  const direct = { ...key, payMode: '07', payAmt: settleAmt, recInfoId: recInfoIdList[0]! } as const
  await expect(settlePayApply({ ...direct, recInfoId: 'HZSK1001' })).rejects.toThrow('请选择收款人')
  await settlePayApply(direct)
  await expect(settlePayApply(direct)).rejects.toThrow('不支持打款')
  decideAll(approvals.partnerPayment, carOrderNo, 'S')
  // Approved isn't paid yet: the state is PAYING until the payment order goes through.
  expect(await state()).toBe('PAYING')
  payNewest()
  expect(await state()).toBe('PAY_SUCC')
  // What partners get lessens nobody's profit.
  expect(await calculateSettleAmt(key)).toEqual(proposal)
})

/**
 * A complete form for a consignment, with amounts as text. What a test passes in more comes last
 * and so overrides the defaults.
 */
const consignment = ({ carOrderNo }: Order, more: Partial<ConsignmentSettlement> = {}): ConsignmentSettlement => ({
  carOrderNo,
  requestSource: 'REPL_CONSIGNMENT_SETTLEMENT',
  uuid: carOrderNo,
  ownerAccProperty: 'DELETGATE_SELL',
  traderId: 'T101',
  purcPrice: '80000',
  purcSignMethod: 'ONLINE',
  purchaser: 'U1',
  purcPerson: '陈立',
  signSaleVo: { sellerTyp: '01', sellerName: '黄志强' },
  templateCode: 'M0303',
  kvrsFileDtoList: [],
  purcDepositOrdNoList: ['DJ1006'],
  purcOfflineContractFileDtoList: [],
  ...more,
})

test('the owner of a sold car is agreed on, signs and is paid', async () => {
  const order = orderWhere(({ ordSts, ordPurcInfoFlg }) => ordSts === '101' && ordPurcInfoFlg === false)
  const { carOrderNo } = order
  // Nothing can be signed before the order has a payee, so the same call succeeds once one is
  // inserted.
  await expect(deleContractSignApply(consignment(order))).rejects.toThrow('请完善收款人信息')
  const payee = { kind: '01', name: '黄志强', accountNo: '6222', bank: '招商银行' }
  await insertPayee({ ...payee, orderNo: carOrderNo, level: 'SIMPLE' })
  await deleContractSignApply(consignment(order))
  await expect(deleContractSignApply(consignment(order))).rejects.toThrow('不支持该操作')
  // Sending the form changes nothing in the order yet; the approval below writes the price, the
  // deposit and the seller into it.
  expect(order.ordPurcInfoFlg).toBe(false)
  decideAll(approvals.consignment, carOrderNo, 'S')
  expect(order).toMatchObject({ ordPurcInfoFlg: true, purcPrice: 80_000, paidAmt: 12_502.5, carSellerName: '黄志强' })

  // A change says nothing about the deposits, and is signed anew.
  await deleContractSignApply(consignment(order, { purcPrice: '81000', purcDepositOrdNoList: [] }))
  decideAll(approvals.consignment, carOrderNo, 'S')
  // The new price is taken over, while the empty list of deposits leaves the paid amount alone.
  expect(order).toMatchObject({ purcPrice: 81_000, paidAmt: 12_502.5 })
  const signers = order.contractInfoList.find(({ contractBusiType }) => contractBusiType === '03')!.signerUrlList!
  expect(signers.map(({ authName }) => authName)).toEqual(['黄志强'])
  // Pays the rest: 81,000 less 12,502.5 is 68,497.5. Though all is paid now, the order keeps its
  // status until the owner signs.
  countPayment({ carOrderNo, payAmount: 68_497.5 } as Parameters<typeof countPayment>[0])
  expect(order.ordSts).toBe('101')
  // A POST to the signer's link stands for his signature, the last thing that was missing, and
  // moves the order on.
  await backend.request(signers[0]!.signSealUrl!, { method: 'POST' })
  expect(order.ordSts).toBe('14')
})

test('a purchase that is signed once more takes over what its form says, but no old paper', async () => {
  const order = orderWhere(({ ordSts, purcSignMethod }) => ordSts === '10' && purcSignMethod === 'OFFLINE')
  // Two papers go in with the form. The last check makes sure that the one of type 113 isn't among
  // the car's files afterwards, now that the purchase is signed online.
  const kvrsFileDtoList = ['113', '143'].map(paper)
  await applyAgainReplFlow(consignment(order, { requestSource: 'REPL_PURC', templateCode: 'M0302', kvrsFileDtoList }))
  const { replSignState, contractInfo } = await queryDelegateContractInfo(order)
  expect(replSignState).toBe('P')
  // Each signer signs before the approval is decided; the order takes over the form's values after
  // both.
  for (const { signSealUrl } of contractInfo!.signerUrlList!) await backend.request(signSealUrl!, { method: 'POST' })
  decideAll(approvals.consignment, order.carOrderNo, 'S')
  expect(order).toMatchObject({ purcSignMethod: 'ONLINE', purcPrice: 80_000, carSellerName: '黄志强' })
  expect(order.ordCarFiles.map(({ fileType }) => fileType)).not.toContain('113')
})

test('everybody sees a request for a car, its creator cancels it, and who has the right claims it', async () => {
  const openOnes = async () => (await salesApplyList({ ...page, ordStatus: '01' })).content
  // Takes the first two open requests: U1 didn't create the first and can't cancel it, U2 can.
  const [his, other] = (await openOnes()).map(({ ordNo }) => ordNo) as [string, string]
  await expect(cancelSalesApply({ ordNo: his })).rejects.toThrow('只有创建人')
  callAs('U2')
  expect(await openOnes()).toHaveLength(12)
  // Seeing a request gives no right to claim it: U2 has all of them in his list and is refused.
  await expect(completeSalesApply({ ordNo: other })).rejects.toThrow('没有该操作权限')
  await cancelSalesApply({ ordNo: his })
  callAs('U1')
  // The right to claim doesn't help with a request that was cancelled.
  await expect(completeSalesApply({ ordNo: his })).rejects.toThrow('已完成或已取消')
  await completeSalesApply({ ordNo: other })
  expect(await salesApplyDetail({ ordNo: other })).toMatchObject({ ordStatus: '02', buyerName: '陈立' })
  callAs('U3')
  // U3 is told that the request doesn't exist, not that he lacks a right to it.
  await expect(salesApplyDetail({ ordNo: other })).rejects.toThrow('不存在')
})
