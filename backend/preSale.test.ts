/*
 * Drives the pre-sale, sale, contract, payment and intention calls against in-memory records and
 * checks the states they leave behind. Records are made afresh before each test and the caller is
 * U1 unless a test changes that. Most tests follow one flow: book a car, enter a deposit, let
 * money come in at the cashier, then sell, cancel or change the car. Approvals are decided by hand
 * through decideAll, which finds them by the order number of the car. Some tests write to stores
 * directly to reach a state without its earlier steps.
 */
import { beforeEach, expect, test } from 'vitest'
import { decideAll } from '@tests/approvals'
import { callAs } from '@tests/backend'
import { quickReceDetails } from '@/api/collection'
import { intentAdd, intentDetail, intentEdit, intentList, matchConfirm, matchList } from '@/api/intention'
import { createHtbPayOrd, largeSalesDetail } from '@/api/payChannel'
import {
  addPreSell,
  carBookRecInfoAdd,
  carBookRecInfoUpt,
  preCancelBookOrder,
  preSellChange,
  preSellDetail,
  preSellUpdate,
} from '@/api/preSale'
import { replContractApply, replContractQryList } from '@/api/preSaleContract'
import { offSell, type SaleApplication, sellAmtQuery, sellApplyAgain } from '@/api/sale'
import { approvals } from '@/dict/approval'
import { goOn } from './cars/moves'
import { orders } from './cars/store'
import { claimOf } from './collections/claims'
import { take } from './collections/taking'
import { dues, pay } from './core/paying'
import { freshRecords } from './core/records'
import { callerOf } from './core/sessions'
import { intentions } from './intentions/store'
import { preSales } from './preSales/store'

// The stores are shared by all tests in the file, so a car booked in one would be missing among
// the free cars of the next without fresh records.
beforeEach(() => {
  freshRecords()
  callAs('U1')
})

const buyer = { name: '顾晓雯', phone: '13800138000' }
/**
 * The amount is the full price of 98000 as text. The cast lets the tests leave out the other
 * fields of the form.
 */
const sale = {
  salesperson: 'U1',
  salePerson: '陈立',
  ownerAccProperty: 'PUBLIC',
  sellType: 'P',
  perName: '顾晓雯',
  sellAmt: '98000',
  sellSignMethod: 'ONLINE',
  templateCode: 'M0401',
  carReplaceFlg: 'N',
  kvrsFileDtoList: [],
} as unknown as SaleApplication

/** A car that nobody has booked, bought with the company's own money and linked to no other. */
const freeCars = () =>
  orders.filter(
    ({ ordSts, compId, carBookOrdNo, purcTyp, purcCancelStatus }) =>
      ordSts === '09' && compId === 'C1001' && !carBookOrdNo && purcTyp === '03' && !purcCancelStatus,
  )
/**
 * The list is worked out again on each call. Once the last free car is booked it carries a
 * carBookOrdNo and drops out, so the next call gives a different car.
 */
const freeCar = () => freeCars().at(-1)!

/** A pre-sale with a deposit of 5000 that has come in. */
async function withDeposit(vinNo?: string) {
  const { carBookOrdNo } = await addPreSell({ ...buyer, crtType: 'NEW_CRT', vinNo })
  const deposit = { recTyp: 'DEPOSIT', recAmount: '5000', payeeId: 'T101' } as const
  const { ordNo } = await carBookRecInfoAdd({ ...deposit, carBookOrdNo })
  await collect(carBookOrdNo, 5000)
  // Puts the status of the pre-sale first and then one entry for each collection, its status
  // joined with isDeduct. A booked pre-sale with its deposit received reads as BOOKED, REC_DONE Y.
  const read = async () => {
    const { status, recInfoRspVoList = [], ...preSale } = await preSellDetail({ carBookOrdNo })
    return { ...preSale, states: [status, ...recInfoRspVoList.map((money) => `${money.status} ${money.isDeduct}`)] }
  }
  return { carBookOrdNo, ordNo, read }
}

async function collect(carBookOrdNo: string, receAmount: number) {
  // Only the first collection is paid, so a pre-sale used here needs at least one.
  const [money] = (await preSellDetail({ carBookOrdNo })).recInfoRspVoList!
  // The cashier knows the collection by its cnlOrdNo, not by the ordNo that a sale names when it
  // deducts.
  const claim = claimOf(money!.cnlOrdNo!, callerOf('U1'))
  take(claim, { receMode: '07', receAmount, paySts: 'S', isProof: 'Y', createBy: '陈立' })
}

test('a sale deducts what its buyer has paid, and gives it free again when it is returned or cancelled', async () => {
  const car = freeCar()
  const { carOrderNo } = car
  const { carBookOrdNo, ordNo, read } = await withDeposit(car.vinNo)
  // The deposit is named by its ordNo, which is what ties the 5000 to this sale.
  const sent = { ...sale, carOrderNo, carBookOrdNo, toDeductRecOrdList: [ordNo] }
  expect((await read()).states).toEqual(['BOOKED', 'REC_DONE Y'])

  await sellAmtQuery(sent)
  // While the sale is under approval the deposit is taken up by it and can't be deducted a second
  // time.
  expect((await read()).states).toEqual(['SELLING', 'DEDUCTEDING N'])
  // freeCar gives another car here, since the first is booked. The refusal therefore comes from
  // the SELLING state and not from choosing the same car.
  await expect(preSellChange({ carBookOrdNo, vinNo: freeCar().vinNo })).rejects.toThrow('不支持换车')

  // Sending the sale back frees the deposit but not the pre-sale, which stays SELLING until the
  // sale is called off.
  decideAll(approvals.sale, carOrderNo, 'BACK')
  expect((await read()).states).toEqual(['SELLING', 'REC_DONE Y'])
  await sellApplyAgain(sent)
  // The deducted 5000 already counts as paid towards the car, so both amounts are equal before
  // anything else comes in.
  expect(car.sale).toMatchObject({ totalCarAmt: 5000, deductionAmt: 5000 })

  await offSell({ carOrderNo, cancelReason: '客户改期' })
  expect((await read()).states).toEqual(['BOOKED', 'REC_DONE Y'])

  await sellAmtQuery(sent)
  decideAll(approvals.sale, carOrderNo, 'S')
  // Signing and paying are written straight into the record, 98000 being the whole price, so that
  // goOn finds both done and carries the car past the sale.
  for (const contract of car.contractInfoList) contract.contractStatus = 'S'
  car.sale!.totalCarAmt = 98_000
  goOn(car)
  expect((await read()).states).toEqual(['COMPLETED', 'DEDUCTED N'])
})

test('a car is kept for one buyer, until his pre-sale is cancelled', async () => {
  const { vinNo, carOrderNo } = freeCar()
  const { carBookOrdNo, read } = await withDeposit(vinNo)
  // Six characters are enough to find a car, because carWith compares the end of the VIN. The
  // pre-sale found on it is still BOOKED, so checkFree refuses.
  await expect(addPreSell({ ...buyer, crtType: 'NEW_CRT', vinNo: vinNo.slice(-6) })).rejects.toThrow('已被预售')

  const applyToCancel = () =>
    preCancelBookOrder({ carBookOrdNo, status: 'CANCELED', cancelReason: '客户改期', cancelFileList: [] })
  await applyToCancel()
  expect((await read()).states[0]).toBe('CANCEL_AUDIT')
  await expect(sellAmtQuery({ ...sale, carOrderNo, toDeductRecOrdList: [] })).rejects.toThrow('预售取消审核中')
  // A refused cancellation needs no undoing: the stored status was BOOKED all along, and only the
  // shown one was CANCEL_AUDIT while the approval ran.
  decideAll(approvals.preSaleCancellation, carOrderNo, 'F')
  expect((await read()).states[0]).toBe('BOOKED')
  await applyToCancel()
  decideAll(approvals.preSaleCancellation, carOrderNo, 'S')
  // Approval also takes the booking off the car, which lets the same VIN be chosen again below
  // without being refused as the car already held.
  expect((await read()).states[0]).toBe('CANCELED')
  // He wants it after all.
  await preSellChange({ carBookOrdNo, vinNo })
  // The old pre-sale is the one read here. The car now belongs to its successor.
  expect((await read()).states[0]).toBe('REPLACED')
})

test('nobody pays for a pre-sale whose cancellation is under approval, though what was entered before comes in', async () => {
  const { carBookOrdNo } = await addPreSell({ ...buyer, crtType: 'NEW_CRT', vinNo: freeCar().vinNo })
  await carBookRecInfoAdd({ recTyp: 'DEPOSIT', recAmount: '5000', payeeId: 'T101', carBookOrdNo })
  // The cashier's number serves as bizNo in the payment calls below.
  const bizNo = (await preSellDetail({ carBookOrdNo })).recInfoRspVoList![0]!.cnlOrdNo!
  const wanted = { carOrderNo: '', bizNo, payeeId: 'T101' }
  const account = await largeSalesDetail(wanted)
  // The 2000 is entered but not yet confirmed. The account to pay into must stay the same, while
  // the amount due falls from 5000 to 3000.
  take(claimOf(bizNo, callerOf('U1')), { receMode: '01', receAmount: 2000, paySts: 'W', createBy: '陈立' })
  expect(await largeSalesDetail(wanted)).toEqual(account)
  const due = dues.get(account!.largePaymentNo!)!
  expect(due.amount).toBe(3000)
  const askForTransfer = () => createHtbPayOrd({ ...wanted, sceneCode: 'SELL', currentAmt: 3000, payeeId: 'HTB1' })
  // Asking twice for the same transfer must give the same answer and not a second order.
  expect(await askForTransfer()).toEqual(await askForTransfer())

  await preCancelBookOrder({ carBookOrdNo, status: 'CANCELED', cancelReason: '客户改期', cancelFileList: [] })
  // Nothing more may be asked for, hence an income of 0, but the 2000 entered earlier is still
  // waiting.
  expect(await quickReceDetails({ bizNo })).toMatchObject({ sts: 'CS', incomeAmt: 0, offLineToReceAmt: 2000 })
  // The account handed out before is still known to the payer, so a late payment of 1000 into it
  // has to be turned away as well.
  expect(pay(due, 1000)).toBe(false)
  await expect(largeSalesDetail(wanted)).rejects.toThrow('无待收金额')
  // The waiting 2000 has now come in, although the collection is still closed to new money.
  expect(await quickReceDetails({ bizNo })).toMatchObject({ sts: 'CS', recvDoneAmt: 2000 })
  // Approvals are looked up by car, so the car is found through the booking it still carries.
  decideAll(approvals.preSaleCancellation, orders.find((order) => order.carBookOrdNo === carBookOrdNo)!.carOrderNo, 'F')
  // With the cancellation refused, the rest can be paid again: 5000 less 2000 is 3000.
  expect(await quickReceDetails({ bizNo })).toMatchObject({ sts: 'P', incomeAmt: 3000 })
})

test('another car brings a pre-sale of its own, which takes the money along', async () => {
  // Both cars are picked before the booking, so they are different and both free.
  const [first, second] = freeCars()
  const { carBookOrdNo, read } = await withDeposit(first!.vinNo)
  const contract = {
    carBookOrdNo,
    name: '顾晓雯',
    traderId: 'T101',
    contractBusiType: '34',
    templateCode: 'M3401',
  } as const
  await replContractApply({ ...contract, signMethod: 'ONLINE' })
  decideAll(approvals.preSaleContract, first!.carOrderNo, 'S')
  const contracts = async () =>
    (await replContractQryList({ carBookOrdNo, pageNum: 1, pageSize: 9, searchValue: '' })).map(
      (one) => one.carBookContSignStatus,
    )
  // The approval only lets signing begin. The contract isn't signed yet, so changing the car has
  // to call it off.
  expect(await contracts()).toEqual(['SIGNING'])
  await preSellChange({ carBookOrdNo, vinNo: second!.vinNo })
  const { states, newCarBookOrdNo = '' } = await read()
  // There is no entry for the deposit: the list of collections has moved to the successor, and the
  // old pre-sale keeps an empty one.
  expect(states).toEqual(['REPLACED'])
  expect(await contracts()).toEqual(['SIGN_CANCEL'])
  await expect(replContractApply({ ...contract, signMethod: 'ONLINE' })).rejects.toThrow('不支持签约')
  expect(first!.carBookOrdNo).toBeUndefined()
  const { carOrderNo, carBrand: carBrandModel } = second!
  // The new pre-sale is reached through newCarBookOrdNo of the old one and points back with
  // originCarBookOrdNo. Its deposit of 5000 comes from the collection it took over.
  expect(await preSellDetail({ carBookOrdNo: newCarBookOrdNo })).toMatchObject({
    ...buyer,
    carOrderNo,
    carBrandModel,
    status: 'BOOKED',
    depositAmt: 5000,
    originCarBookOrdNo: carBookOrdNo,
  })
})

test('an old copy that is saved brings no old state back', async () => {
  const { carBookOrdNo } = await addPreSell({ ...buyer, crtType: 'NEW_CRT' })
  const form = { recTyp: 'DEPOSIT', recAmount: '5000', payeeId: 'T101' } as const
  await carBookRecInfoAdd({ ...form, carBookOrdNo })
  // This copy is taken before a car is bound and before money comes in, so its VIN and its
  // collection are both out of date later on.
  const old = await preSellDetail({ carBookOrdNo })
  const [money] = old.recInfoRspVoList!

  const { vinNo } = freeCar()
  // A VIN may be added here because the pre-sale has none yet. Replacing one takes preSellChange.
  await preSellUpdate({ carBookOrdNo, phone: buyer.phone, vinNo })
  // 3000 of 5000 makes the collection partly received.
  await collect(carBookOrdNo, 3000)
  // The whole old record is sent. Only the new name may get through; the missing VIN doesn't
  // unbind the car, and the old collection doesn't replace the current one.
  await preSellUpdate({ ...old, name: '顾晓雯女士' })
  // A collection that the cashier has can be changed only while it is TO_REC, and part of this one
  // has already been received.
  await expect(carBookRecInfoUpt(money!)).rejects.toThrow('当前状态不支持该操作')
  expect(await preSellDetail({ carBookOrdNo })).toMatchObject({
    name: '顾晓雯女士',
    vinNo,
    recInfoRspVoList: [{ status: 'PART_REC_SUCC', netRecAmount: 3000 }],
  })
})

test('a car that nobody knows is entered', async () => {
  // The VIN is in lower case on purpose: it is turned into capitals before the search and before
  // it is stored.
  const { carBookOrdNo } = await addPreSell({ ...buyer, crtType: 'NEW_CRT', vinNo: 'lsvaa4187e2123456' })
  const { carOrderNo = '', hasOrdFlag } = await preSellDetail({ carBookOrdNo })
  // The car has just been entered by the pre-sale itself, which doesn't count as having an order.
  expect(hasOrdFlag).toBe('N')
  expect(orders.get(carOrderNo)).toMatchObject({ vinNo: 'LSVAA4187E2123456', ordSts: '00', carBookOrdNo })
})

test('an intention finds its cars, keeps its one pre-sale and is closed by a car that was sold since', async () => {
  const wish = { carSeriesId: '107', carSeriesName: 'GLC', custNo: 'KH1001' }
  await intentAdd({ bizData: wish })
  const { content } = await intentList({ custNo: 'KH1001', pageNum: 1, pageSize: 1 })
  const { bizNo } = content[0]!
  // Reading changes the state: the first look still answers 0100, and the second finds 0102.
  expect((await intentDetail(bizNo)).bizSts).toBe('0100')
  expect((await intentDetail(bizNo)).bizSts).toBe('0102')
  const query = { intenNo: bizNo, pageNum: 1, pageSize: 1000 }
  const matched = async () => (await matchList({ ...query, status: '01' })).content.map((match) => match.carOrderNo)
  const [sold, ...others] = await matched()
  const { ordSts } = orders.get(sold!)!
  // The car is marked as sold for one query only, to show that it drops out of the matches, and
  // then gets its status back.
  orders.get(sold!)!.ordSts = '14'
  expect(await matched()).toEqual(others)
  orders.get(sold!)!.ordSts = ordSts

  const booking = { ...buyer, crtType: 'INTENT_CRT', intentNo: bizNo }
  const { carBookOrdNo } = await addPreSell(booking)
  // The same request sent again must answer with the first pre-sale and not make another.
  expect(await addPreSell(booking)).toEqual({ carBookOrdNo })
  // The edited wish knows nothing of the pre-sale, so saving it must not wipe the link.
  await intentEdit({ bizNo, bizData: wish })
  expect(JSON.parse((await intentDetail(bizNo)).bizJsonValue!)).toMatchObject({ carBookOrdNo })

  // A cancelled pre-sale no longer stands in the way of a new one. The link then moves to the new
  // one, so a further repeat gives that.
  preSales.get(carBookOrdNo)!.status = 'CANCELED'
  const next = await addPreSell(booking)
  expect(next).not.toEqual({ carBookOrdNo })
  expect(await addPreSell(booking)).toEqual(next)

  const intention = intentions.get(bizNo)!
  intention.bizSts = '0101'
  // Editing takes an intention in 0101 back to 0100.
  await intentEdit({ bizNo, bizData: wish })
  expect(intention.bizSts).toBe('0100')
  intention.bizSts = '0101'

  const { carOrderNo } = orders.find(({ ordSts, compId }) => ordSts === '14' && compId === 'C1001')!
  // A car sold before the intention was made can't close it. Without a car, the confirmation goes
  // through.
  await expect(matchConfirm({ intenNo: bizNo, carOrderNo })).rejects.toThrow('出售时间晚于意向创建时间')
  await matchConfirm({ intenNo: bizNo })
  expect((await intentDetail(bizNo)).bizSts).toBe('0103')
})

// The reads are functions so that they run only after the caller has become U3. The answer is the
// same as for a number that doesn't exist, which gives nothing away about other companies.
test.each([
  ['a pre-sale', () => preSellDetail({ carBookOrdNo: 'YS1001' }), '预售单不存在'],
  ['an intention', () => intentDetail('YX1001'), '意向不存在'],
])('%s of another company doesn’t exist', async (_, read, message) => {
  callAs('U3')
  await expect(read()).rejects.toThrow(message)
})
