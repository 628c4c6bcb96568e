/*
 * Takes cars through purchase, payment, sale, exchange, partnership, cancellation and batch sale,
 * mostly by calls of the API, and compares what the pages tell of the money after each stage. The
 * helpers buy, payFor, payIn, payBack and sell carry a car from one stage to the next, and holds
 * reads the pages and checks them against one set of sums. Calls are made as U1 on fresh records.
 * The order of steps matters, since a later call needs what earlier ones have stored, such as the
 * approval before the signed paper.
 */
import { beforeEach, expect, test } from 'vitest'
import { decideAll } from '@tests/approvals'
import { callAs } from '@tests/backend'
import {
  type BatchSaleApplication,
  batchSellCarApply,
  batchSellCarCancel,
  batchSellContractPaper,
  qryBatchSellCarDetail,
} from '@/api/batchSale'
import { carDetail } from '@/api/bookkeeping'
import { loanApplyList } from '@/api/carOrder'
import { quickReceDetails } from '@/api/collection'
import { type MoneyLine, qurIncExpDetails } from '@/api/order'
import { insertRecieve, newScanSales } from '@/api/orderCollection'
import { copartnerCancel, qryOrdCopartnerDetail, tempCopartnerApply } from '@/api/orderPartner'
import { toSale } from '@/api/orderChange'
import { getMercConfig } from '@/api/orderConfig'
import { carReplaceList, qryReplaceCarInfo } from '@/api/orderForm'
import { payDetails } from '@/api/orderPayment'
import { copartnerRecInfoAdd } from '@/api/partner'
import { detailQuery } from '@/api/orderRecord'
import { largeSalesDetail } from '@/api/payChannel'
import { insertPayee, payApplyInsert } from '@/api/payee'
import { payeeDropList, paySingle, payUpdateInfo, updSingle } from '@/api/paymentHandling'
import { createPayRefundOrd, purchaseInfo } from '@/api/paymentManagement'
import { buyContractPaper, loanApply, type PurchaseApplication, purchaseCancel } from '@/api/purchase'
import { quickEnterDetail, quickEnterSubmit } from '@/api/quickEnter'
import { orNothing } from '@/api/refusal'
import { offSell, type SaleApplication, sellAmtQuery, sellContractPaper } from '@/api/sale'
import { approvals } from '@/dict/approval'
import { backend } from '.'
import { orders } from './cars/store'
import { dues, pay } from './core/paying'
import { sumOf } from './core/amounts'
import { storedGroups } from './core/files'
import { freshRecords, without } from './core/records'
import { now } from './core/time'
import { newestFlow } from './core/workflow'

// Without this, cars and payments of one test would still be there in the next.
beforeEach(() => {
  freshRecords()
  callAs('U1')
})

/**
 * Large enough for holds to find its car on the first page.
 */
const page = { pageNum: 1, pageSize: 1000 }
const paper = (fileType: string) => storedGroups({ [fileType]: 'sample/paper/113.jpg' })
const payee = { kind: '01', accountNo: '6222', bank: '招商银行', level: 'SIMPLE' } as const
const branchNo = '308290003020'
const partnerPayee = { type: 'PARTNER', level: 'SIMPLE', accountNo: '6225', bank: '招商银行', branchNo } as const

/**
 * Goes on counting through the tests, so that no two cars share a number: the first becomes
 * LSVAA49J130000001.
 */
let vins = 0

/** Buys a car up to the signature of its seller. */
async function buy(purcPrice: number, more: object = {}) {
  const vinNo = `LSVAA49J13${String(++vins).padStart(7, '0')}`
  // The order has no number yet, so the seller's account is entered under the VIN, and recInfo
  // below refers to it by the same VIN.
  await insertPayee({ ...payee, orderNo: vinNo, name: '顾晓雯' })
  const { carOrderNo } = await loanApply({
    vinNo,
    purcPrice,
    carBrand: '宝马3系',
    purcTyp: '03',
    ownerAccProperty: 'PUBLIC',
    traderId: 'T101',
    traderName: '安行名车',
    purchaser: 'U2',
    purcPerson: '王一帆',
    purcSignMethod: 'ONLINE',
    templateCode: 'M0301',
    signSaleVo: { sellerTyp: '01', sellerName: '顾晓雯' },
    kvrsFileDtoList: [],
    recInfo: [vinNo],
    ...more,
  } as unknown as PurchaseApplication)
  decideAll(approvals.purchase, carOrderNo, 'S')
  // An approved purchase isn't owed before its seller has signed, so the sums must still be 0
  // here. Handing in the signed paper is what makes the price due.
  await holds(carOrderNo, {})
  await buyContractPaper({ carOrderNo, kvrsFileDtoList: paper('113') })
  return carOrderNo
}

/** The finance department pays the seller, or whoever is paid in his place, and checks that. */
async function payFor(carOrderNo: string, payAmount: number) {
  const { ordNo } = await payDetails({ carOrderNo })
  const [payee] = await payeeDropList({ carOrderNo, jrnType: '00', bizScene: '01' })
  // What purchaseInfo tells of the order is sent back with receiver, amount and account filled in,
  // and that makes a new payment among its children.
  await updSingle({ ...(await purchaseInfo(ordNo)), recId: payee!.id, payAmount, accId: 'A3' })
  // Children come newest first, so the first one is the payment that was just entered.
  const [payment] = (await purchaseInfo(ordNo)).children!
  await paySingle({ ordNo: payment!.ordNo, remarks: '同意', passFlag: '01' })
}

/** Somebody pays the company by a code. */
async function payIn(carOrderNo: string, amount: number, bizNo = '') {
  // bizNo ties the money to a claim of its own, such as the refund in payBack; buyers pay without
  // it.
  await newScanSales({ carOrderNo, bizNo, currentAmt: amount, posMercNo: '', payType: '01' })
  // The last of the dues is the code that newScanSales has just made, so nothing may add another
  // in between.
  expect(pay([...dues.values()].at(-1)!, amount)).toBe(true)
}

async function payBack(carOrderNo: string, payAmount: number) {
  const { ordNo } = await payDetails({ carOrderNo })
  const fee = { feeNm: '付款退回', feeId: '215', feeTyp: 'CAR_FEE', payeeId: 'T101', payMode: '07' } as const
  // A refund is handled as money that comes in: this opens an order for it, and prBizNo makes the
  // payment count for that order and not for a sale.
  const { prBizNo } = await createPayRefundOrd({ ...fee, carOrderNo, ordNo, payAmount })
  await payIn(carOrderNo, payAmount, prBizNo)
}

const buyer = { salesperson: 'U2', salePerson: '王一帆', sellType: 'P', perName: '黄志强', templateCode: 'M0401' }
const sale = { ...buyer, ownerAccProperty: 'PUBLIC', sellSignMethod: 'ONLINE', kvrsFileDtoList: [] }

/** Sells a car up to the signature of its buyer. */
async function sell(carOrderNo: string, sellAmt: number, more: object = {}) {
  // In spite of its name this call hands in the sale, which is what the next line approves.
  await sellAmtQuery({ ...sale, carOrderNo, sellAmt, ...more } as unknown as SaleApplication)
  decideAll(approvals.sale, carOrderNo, 'S')
  await sellContractPaper({ carOrderNo, contractTyp: '04', kvrsFileDtoList: paper('115') })
}

async function cancelPurchase(carOrderNo: string) {
  await purchaseCancel({ carOrderNo, cancelReason: '车主反悔' })
  decideAll(approvals.purchaseCancellation, carOrderNo, 'S')
}

async function cancelSale(carOrderNo: string) {
  await offSell({ carOrderNo, cancelReason: '客户改期' })
  decideAll(approvals.saleCancellation, carOrderNo, 'S')
}

/**
 * Adds up the lines that bear one of the names; a missing list counts as empty, and a line without
 * an amount as 0.
 */
const totalOf = (lines: MoneyLine[] = [], ...names: string[]) =>
  sumOf(lines.filter(({ feeNm = '' }) => names.includes(feeNm)).map(({ feeAmt = 0 }) => feeAmt))

/** The order in 付款管理, where it has one. */
const payableOf = (carOrderNo: string) => orNothing(purchaseInfo(`FK${carOrderNo.slice(2)}`))

/**
 * What a test leaves out is expected to be 0, except profit, which is then expected to be missing.
 */
interface Sums {
  /** what its seller is still to get, and has got */
  left?: number
  paid?: number
  /** what its buyer has still to pay, and has paid */
  open?: number
  received?: number
  /**
   * the sale price with its extra fees, less the purchase price, whether or not either is paid
   */
  profit?: number
}

/** Holds what every page tells of a car's money against what it must be. */
async function holds(carOrderNo: string, { left = 0, paid = 0, open = 0, received = 0, profit }: Sums) {
  const order = await detailQuery({ carOrderNo })
  // Searches by VIN and then picks the order by its number, as the search may find more than this
  // one.
  const home = (await loanApplyList({ ...page, carBrand: order.vinNo })).content.find(
    (car) => car.carOrderNo === carOrderNo,
  )!
  const tab = await qurIncExpDetails({ carOrderNo })
  const books = await carDetail({ carOrderNo })
  const seller = await payDetails({ carOrderNo })
  const payable = await payableOf(carOrderNo)
  // Without a sale there is no claim on a buyer, and its sums count as 0.
  const claim = order.ordCnlMainNo ? await quickReceDetails({ bizNo: order.ordCnlMainNo }) : undefined
  // The books keep refunds as income, so they are taken off what was paid: 40,000 paid and 40,000
  // returned must give 0.
  const returned = totalOf(books.incomeCarDetail, '付款退回')
  // Puts the figures under the name of the page that told them, so that a failure shows which page
  // differs. toEqual compares numbers exactly, and takes an undefined profit for a missing one.
  expect({
    left: {
      home: home.notPayAmount,
      tab: totalOf(tab.unpaidFeeDetail, '购车付款'),
      payable: payable?.unpaidAmount ?? 0,
    },
    paid: {
      order: seller.receivedAmt,
      payable: payable?.paidAmount ?? 0,
      books: sumOf([totalOf(books.payCarDetail, '购车付款'), -returned]),
    },
    open: { home: home.collectedAmt, order: order.collectedAmt, claim: claim?.incomeAmt ?? 0 },
    received: {
      order: order.totalCarAmt ?? 0,
      claim: claim?.recvDoneAmt ?? 0,
      books: totalOf(books.incomeCarDetail, '售车收款', '批量出售收款'),
    },
    profit: books.estGroProfitInfo?.estGroProfit,
  }).toEqual({
    left: { home: left, tab: left, payable: left },
    paid: { order: paid, payable: paid, books: paid },
    open: { home: open, order: open, claim: open },
    received: { order: received, claim: received, books: received },
    profit,
  })
}

test('a car is bought and sold, and both sides pay in parts', async () => {
  const car = await buy(80_000.5)
  await holds(car, { left: 80_000.5 })
  await payFor(car, 30_000)
  await holds(car, { left: 50_000.5, paid: 30_000 })
  await payFor(car, 50_000.5)
  await holds(car, { paid: 80_000.5 })
  await sell(car, 98_000.75)
  // Profit is there as soon as the sale is signed, 98,000.75 - 80,000.5 = 18,000.25, and the
  // payments that follow don't change it.
  await holds(car, { paid: 80_000.5, open: 98_000.75, profit: 18_000.25 })
  await payIn(car, 8000.75)
  await holds(car, { paid: 80_000.5, open: 90_000, received: 8000.75, profit: 18_000.25 })
  await payIn(car, 90_000)
  await holds(car, { paid: 80_000.5, received: 98_000.75, profit: 18_000.25 })
  // A deposit is a part of the price.
  const { incomeCarDetail } = await carDetail({ carOrderNo: car })
  // Two payments came in, and neither may be marked as standing outside the profit.
  expect(incomeCarDetail.map(({ notInProfit }) => notInProfit)).toEqual([undefined, undefined])
})

test('a deposit is a part of the price, and comes to the account that every page tells', async () => {
  const car = await buy(80_000)
  await payFor(car, 80_000)
  await sell(car, 90_000)
  const { ordCnlMainNo: bizNo = '' } = await detailQuery({ carOrderNo: car })
  const onOrder = await largeSalesDetail({ carOrderNo: car })
  const { payeeId } = await quickReceDetails({ bizNo })
  // The account to pay into has to be the same whether it is asked for by the order alone or with
  // the claim and its payee.
  expect(await largeSalesDetail({ carOrderNo: car, bizNo, payeeId })).toEqual(onOrder)

  await insertRecieve({ carOrderNo: car, receAmount: '5000', payType: '01' } as Parameters<typeof insertRecieve>[0])
  // It is confirmed by the time that pages read it again.
  await quickReceDetails({ bizNo })
  // The 5,000 count as received and leave 90,000 - 5,000 = 85,000 open.
  await holds(car, { paid: 80_000, open: 85_000, received: 5000, profit: 10_000 })
  const { incomeCarDetail } = await qurIncExpDetails({ carOrderNo: car })
  expect(incomeCarDetail).not.toMatchObject([{ notInProfit: 'Y' }])
})

test('money of a cancelled sale goes back to its buyer, and the car is sold again', async () => {
  const car = await buy(80_000.5)
  await payFor(car, 80_000.5)
  await sell(car, 98_000.75)
  await payIn(car, 8000.75)
  const { ordCnlMainNo: bizNo = '' } = await detailQuery({ carOrderNo: car })
  await insertRecieve({ carOrderNo: car, receAmount: '1000' } as Parameters<typeof insertRecieve>[0])
  await cancelSale(car)
  // The claim has gone with the sale, so received falls to 0 although the buyer hasn't got his
  // money back yet.
  await holds(car, { paid: 80_000.5 })
  // What he had handed over by then is confirmed, and goes back too.
  const remark = async () => (await quickReceDetails({ bizNo })).payRemarks
  // The two readings run one after the other, which matters: the first still tells 8,000.75, and
  // the second includes the 1,000 that was confirmed meanwhile.
  expect([await remark(), await remark()]).toEqual(['已收8,000.75元，请退还付款人。', '已收9,000.75元，请退还付款人。'])
  await sell(car, 90_000)
  await payIn(car, 90_000)
  // Money of the cancelled sale is kept out: 90,000 - 80,000.5 = 9,999.5.
  await holds(car, { paid: 80_000.5, received: 90_000, profit: 9999.5 })
})

test('what the buyer pays beyond the price is earned too', async () => {
  const car = await buy(80_000)
  await payFor(car, 80_000)
  // The other fee is asked for on top of the price, 120,000.8 + 300.10 = 120,300.9, and is earned
  // in full: less 80,000 that makes 40,300.9. A floating-point remainder in any answer would fail
  // the check.
  await sell(car, 120_000.8, { sellCarOtherFee: '300.10' })
  await payIn(car, 120_300.9)
  await holds(car, { paid: 80_000, received: 120_300.9, profit: 40_300.9 })
})

test('a sold car stays on the home page until its seller is paid', async () => {
  const carOrderNo = await buy(50_000)
  // The seller hasn't been paid, so the car is put on sale by a call of its own; in the tests
  // above it was paid in full before its sale.
  await toSale({ carOrderNo })
  await sell(carOrderNo, 60_000)
  await payIn(carOrderNo, 60_000)
  await holds(carOrderNo, { left: 50_000, received: 60_000, profit: 10_000 })
  // Written straight into the stored order, since a transfer that has passed is what completes the
  // sale.
  orders.get(carOrderNo)!.sale!.carTransSts = 'PASS'
  const state = async () => {
    const { flowHintMsg, vinNo } = await detailQuery({ carOrderNo })
    // With notFinishOrdFlag the list leaves out finished orders, so the total is 1 while the car
    // stays on the home page and 0 afterwards.
    const open = await loanApplyList({ ...page, carBrand: vinNo, notFinishOrdFlag: 'Y' })
    return [flowHintMsg, open.totalElements]
  }
  expect(await state()).toEqual(['交易已完成，请向售车人付款。', 1])
  await payFor(carOrderNo, 50_000)
  expect(await state()).toEqual(['交易已完成。', 0])
})

test('when the price falls after it was paid, the order asks for what is too much until that is back', async () => {
  const carOrderNo = await buy(50_000)
  await payFor(carOrderNo, 50_000)
  const hint = async () => (await detailQuery({ carOrderNo })).flowHintMsg
  const before = await hint()
  // Lowers the price behind the back of the API: 50,000 were paid for what now costs 45,000, which
  // is 5,000 too much.
  orders.get(carOrderNo)!.purcPrice = 45_000
  // The request is added after the usual hint, so the hint from before must still stand at its
  // beginning.
  expect(await hint()).toBe(`${before}已付款比应付购车款多5,000.00元，请在付款管理中发起付款退回。`)
  await payBack(carOrderNo, 5000)
  expect(await hint()).toBe(before)
  // Of the 50,000 paid 5,000 came back, which matches the new price and leaves nothing due.
  await holds(carOrderNo, { paid: 45_000 })
})

test('money that came back can be paid again', async () => {
  const car = await buy(80_000)
  await payFor(car, 80_000)
  await payBack(car, 80_000)
  // The refund makes the whole price due again instead of closing the order.
  await holds(car, { left: 80_000 })
  // The refund stays on record in payRefundAmt even though nothing counts as paid now.
  expect(await payDetails({ carOrderNo: car })).toMatchObject({ payRefundAmt: 80_000, payFlg: 'Y' })
  await payFor(car, 80_000)
  await holds(car, { paid: 80_000 })
})

test('after half was paid the purchase is cancelled', async () => {
  const car = await buy(80_000)
  await payFor(car, 40_000)
  await cancelPurchase(car)
  // The 40,000 still due fall away with the purchase, while the 40,000 already paid remain until
  // they are returned.
  await holds(car, { paid: 40_000 })
  expect((await payableOf(car))!.paySts).toBe('S')
  // Nothing is due any more, so even 1 yuan is too much.
  await expect(payFor(car, 1)).rejects.toThrow('超过未付款金额')
  await payBack(car, 40_000)
  await holds(car, {})
  expect(await payDetails({ carOrderNo: car })).toMatchObject({ payRefundAmt: 40_000 })
  expect((await getMercConfig({ carOrderNo: car })).compPayFlg).toBe(true)
  // paySts was S as long as the seller held money, and turns to N with its return.
  expect((await payableOf(car))!.paySts).toBe('N')
})

test.each(['purchase', 'sale'])(
  'a car in exchange takes the same off both prices, named by the %s',
  async (namedBy) => {
    const sold = await buy(60_000)
    await payFor(sold, 60_000)
    const inSale = { carReplaceFlg: 'Y', replaceCarSellDdtAmt: 20_000 }
    const inPurchase = { carReplaceFlg: 'Y', replaceCarOrderNo: sold, replaceCarPurcDdtAmt: 20_000 }
    // The side that names the exchange comes second, as it refers to the order of the other car.
    // So the sale goes first when the purchase names it, and last when the sale does.
    if (namedBy === 'purchase') await sell(sold, 90_000)
    const taken = await buy(50_000, namedBy === 'purchase' ? inPurchase : {})
    if (namedBy === 'sale') await sell(sold, 90_000, { ...inSale, purcReplaceCarOrderNo: taken })
    // Both prices fall by the same 20,000: 50,000 - 20,000 = 30,000 is left to pay for the car
    // taken, and 90,000 - 20,000 = 70,000 to collect for the one sold. The profit stays 90,000 -
    // 60,000 = 30,000, as the deduction is paid with a car.
    await holds(taken, { left: 30_000 })
    await holds(sold, { paid: 60_000, open: 70_000, profit: 30_000 })
    expect(await payDetails({ carOrderNo: taken })).toMatchObject({ replaceCarPurcDdtAmt: 20_000 })
    await payIn(sold, 70_000)
    // The flag is up while the seller of the car taken still has money to get, and falls once he
    // is paid.
    const mayRemind = async () => (await getMercConfig({ carOrderNo: sold })).replaceSettleRemindFlag
    expect(await mayRemind()).toBe(true)
    await payFor(taken, 30_000)
    expect(await mayRemind()).toBe(false)
    await holds(sold, { paid: 60_000, received: 70_000, profit: 30_000 })
    expect(orders.get(sold)!.ordSts).toBe('14')
    await cancelPurchase(taken)
    await holds(taken, { paid: 30_000 })
    // Without the other car nothing goes off the sale price any more: 90,000 less the 70,000
    // received leaves 20,000 open.
    await holds(sold, { paid: 60_000, open: 20_000, received: 70_000, profit: 30_000 })
    // The order was settled and is open again, so it goes back from 14 to 10 until the last 20,000
    // have come.
    expect(orders.get(sold)!.ordSts).toBe('10')
    await payIn(sold, 20_000)
    expect(orders.get(sold)!.ordSts).toBe('14')
  },
)

test('a car that was entered for a sale is bought as given in exchange for it', async () => {
  const sold = await buy(60_000)
  await payFor(sold, 60_000)
  // Written out by hand, and distinct from the numbers that buy gives as long as its counter stays
  // below 99.
  const vinNo = 'LSVAA49J130000099'
  const { carOrderNo: purcReplaceCarOrderNo } = await quickEnterSubmit({ vinNo })
  await sell(sold, 90_000, { carReplaceFlg: 'Y', purcReplaceCarOrderNo, replaceCarSellDdtAmt: 20_000 })
  // Whoever approves has to read of the deduction in the summary; the flow of the purchase is
  // checked for the same words below.
  expect(newestFlow('80', { carOrderNo: sold })!.record.taskSummarize).toContain('置换抵扣20,000.00元')
  // The sale has named this car, so its entry already tells of the exchange from the other side.
  const entry = await quickEnterDetail({ vinNo })
  expect(entry).toMatchObject({ carReplaceFlg: 'Y', replaceCarOrderNo: sold, replaceCarPurcDdtAmt: 20_000 })
  // Price, brand and files are taken out so that those of buy count; the remaining fields of the
  // entry replace its defaults.
  const entered = without(entry, 'purcPrice', 'carBrand', 'kvrsFileDtoList')
  // A price of 10,000 can't take a deduction of 20,000. The refusal leaves the entry usable, and
  // the next purchase is made from it.
  await expect(buy(10_000, entered)).rejects.toThrow('最多可抵扣10,000.00元')
  const taken = await buy(50_000, entered)
  expect(newestFlow('70', { carOrderNo: taken })!.record.taskSummarize).toContain('置换抵扣20,000.00元')
  await holds(taken, { left: 30_000 })
  await cancelSale(sold)
  // The exchange ends with the sale, so the whole price of 50,000 is due again.
  await holds(taken, { left: 50_000 })
})

test('a car can be bought as given in exchange for one that is still for sale', async () => {
  const sold = await buy(60_000)
  await payFor(sold, 60_000)
  const query = { carBrand: orders.get(sold)!.vinNo, carOrderNo: '', replaceCarListCategory: 'PURC_REPLACR' } as const
  const { content } = await carReplaceList({ ...query, ...page })
  // Nobody has said yet what it is sold for.
  expect(content.map(({ carOrderNo, sellAmt }) => [carOrderNo, sellAmt])).toEqual([[sold, undefined]])
  const taken = await buy(50_000, { carReplaceFlg: 'Y', replaceCarOrderNo: sold, replaceCarPurcDdtAmt: 20_000 })
  const link = { sellReplaceCarOrderNo: taken, replaceCarSellDdtAmt: 20_000 }
  // Only the purchase has named the exchange so far, yet the car to be sold must already tell of
  // it.
  expect(await qryReplaceCarInfo({ carOrderNo: sold })).toMatchObject(link)
  // Names the same exchange once more from the side of the sale; the sums below show that the
  // 20,000 are taken off once and not twice.
  await sell(sold, 90_000, { carReplaceFlg: 'Y', purcReplaceCarOrderNo: taken, replaceCarSellDdtAmt: 20_000 })
  await holds(taken, { left: 30_000 })
  await holds(sold, { paid: 60_000, open: 70_000, profit: 30_000 })
})

test('no more goes off for a car than is still to be paid for it', async () => {
  const [sold, taken] = [await buy(60_000), await buy(50_000)]
  // This settles the second car in full and leaves 10,000 due for the first, which the next line
  // pays.
  for (const car of [sold, taken]) await payFor(car, 50_000)
  await payFor(sold, 10_000)
  const exchange = { carReplaceFlg: 'Y', purcReplaceCarOrderNo: taken, replaceCarSellDdtAmt: 20_000 }
  // The car taken is paid already, so there is nothing left that a deduction could lower.
  await expect(sell(sold, 90_000, exchange)).rejects.toThrow('最多可抵扣0.00元')
  // The refused sale must leave no claim on a buyer behind.
  await holds(sold, { paid: 60_000 })
})

test('a partner who joins leaves less to take off for a car in exchange, until he goes', async () => {
  const sold = await buy(60_000)
  await payFor(sold, 60_000)
  await sell(sold, 90_000)
  const partner = { name: '周海涛', phone: '', copartnerTyp: 'OUTER', stockPropotion: 25, recInfoIdList: [] }
  const exchange = { carReplaceFlg: 'Y', replaceCarOrderNo: sold, replaceCarPurcDdtAmt: 20_000 }
  const paidApart = { partnershipCarFlg: 'Y', copartnerPayType: 'SPLIT_PAY' }
  // The partner pays his 10,000 to the seller himself, which leaves 40,000 for the company, enough
  // for the whole deduction of 20,000.
  const taken = await buy(50_000, { ...exchange, ...paidApart, carPartnerVoList: [{ ...partner, amt: 10_000 }] })
  await tempCopartnerApply({ carOrderNo: taken, carPartnerVoList: [{ ...partner, amt: 30_000 }] })
  decideAll(approvals.partners, taken, 'S')
  // With both partners the company's part is 50,000 - 10,000 - 30,000 = 10,000. Only that much of
  // the agreed 20,000 can go off, so nothing is left to pay, and the buyer of the other car owes
  // 90,000 - 10,000 = 80,000.
  await holds(taken, {})
  await holds(sold, { paid: 60_000, open: 80_000, profit: 30_000 })
  const { copartnerInfoVoList } = await qryOrdCopartnerDetail({ carOrderNo: taken })
  // The second in the list is the partner who joined later, with 30,000.
  await copartnerCancel({ ordCopartnerNo: copartnerInfoVoList![1]!.ordCopartnerNo })
  // The agreed deduction counts in full again: 50,000 - 10,000 - 20,000 = 20,000, and the sale is
  // back at 70,000.
  await holds(taken, { left: 20_000 })
  await holds(sold, { paid: 60_000, open: 70_000, profit: 30_000 })
})

test('a payment that has become too much can be given up at its channel, and the rest is paid', async () => {
  const [sold, taken] = [await buy(60_000), await buy(50_000)]
  await payFor(sold, 60_000)
  const { ordNo } = await payDetails({ carOrderNo: taken })
  const [payee] = await payeeDropList({ carOrderNo: taken, jrnType: '00', bizScene: '01' })
  // Unlike payFor this goes through payUpdateInfo and names no account, so that after the check
  // the payment still waits at its channel.
  await payUpdateInfo({ ...(await purchaseInfo(ordNo)), recId: payee!.id, payAmount: 45_000 })
  const [payment] = (await purchaseInfo(ordNo)).children!
  await paySingle({ ordNo: payment!.ordNo, remarks: '同意', passFlag: '01' })
  // The exchange lowers what is due from 50,000 to 30,000, while 45,000 are on their way.
  await sell(sold, 90_000, { carReplaceFlg: 'Y', purcReplaceCarOrderNo: taken, replaceCarSellDdtAmt: 20_000 })
  // Without a body the page is only read; a form posts the answer of the channel.
  const atChannel = async (body?: URLSearchParams) =>
    (await backend.request(`/documents/pay/${payment!.ordNo}`, body && { method: 'POST', body })).text()
  // The class [^] matches line breaks too, which a dot wouldn't, so the two texts may stand lines
  // apart.
  expect(await atChannel()).toMatch(/付款金额超过未付款金额[^]*支付失败/)
  // Giving the payment up frees its 45,000; otherwise the 30,000 that follow couldn't be entered.
  await atChannel(new URLSearchParams({ failed: '' }))
  await payFor(taken, 30_000)
  await holds(taken, { paid: 30_000 })
})

test.each(['SPLIT_PAY', 'COP_PAY'])(
  'what partners pay the seller isn’t owed by the company: %s',
  async (copartnerPayType) => {
    const { id } = await copartnerRecInfoAdd({ ...partnerPayee, name: '周海涛' })
    const partner = {
      name: '周海涛',
      phone: '',
      copartnerTyp: 'OUTER',
      stockPropotion: 25,
      amt: 20_000,
      recInfoIdList: [id],
    }
    const car = await buy(80_000, { partnershipCarFlg: 'Y', copartnerPayType, carPartnerVoList: [partner] })
    // Of the 80,000 the partner bears 20,000, so the company owes 60,000 in both ways of paying.
    await holds(car, { left: 60_000 })
    await payFor(car, 60_000)
    // With COP_PAY the company's money goes to the partner, and with SPLIT_PAY to the seller.
    const receiver = copartnerPayType === 'COP_PAY' ? '周海涛' : '顾晓雯'
    expect((await purchaseInfo((await payDetails({ carOrderNo: car })).ordNo)).children).toMatchObject([
      { receNm: receiver },
    ])
    await sell(car, 90_000)
    // Only the company's 60,000 count as paid, but the profit is reckoned on the whole price:
    // 90,000 - 80,000 = 10,000.
    await holds(car, { paid: 60_000, open: 90_000, profit: 10_000 })
  },
)

test('once the partner who paid the seller has left, others are paid for the car', async () => {
  const { id } = await copartnerRecInfoAdd({ ...partnerPayee, name: '周海涛' })
  const partner = { name: '周海涛', copartnerTyp: 'OUTER', stockPropotion: 25, amt: 20_000, recInfoIdList: [id] }
  const partnership = { partnershipCarFlg: 'Y', copartnerPayType: 'COP_PAY', carPartnerVoList: [partner] }
  const carOrderNo = await buy(80_000, partnership)
  // Goes to the partner, who is the receiver under COP_PAY as long as he takes part.
  await payFor(carOrderNo, 10_000)
  const { ordCopartnerNo } = (await qryOrdCopartnerDetail({ carOrderNo })).copartnerInfoVoList![0]!
  await copartnerCancel({ ordCopartnerNo })
  // The partner was the only receiver, so nobody can be paid until an account is entered for the
  // order.
  expect(await payeeDropList({ carOrderNo, jrnType: '00', bizScene: '01' })).toEqual([])

  await payApplyInsert({ ...payee, orderNo: carOrderNo, name: '顾晓雯' })
  // With the partner his 20,000 are gone too, and the company owes the whole price less what it
  // paid: 80,000 - 10,000 = 70,000.
  await payFor(carOrderNo, 70_000)
  const { children } = await purchaseInfo((await payDetails({ carOrderNo })).ordNo)
  // The newest payment stands first. The older one keeps the partner's name, account and branch
  // although he has left.
  expect(children).toMatchObject([
    { receNm: '顾晓雯', receBankAcctNo: '6222' },
    { receNm: '周海涛', receBankAcctNo: '6225', receBankBranchCode: branchNo },
  ])
})

test('the owner of a consigned car is owed money once it is sold', async () => {
  const car = await buy(80_000, { ownerAccProperty: 'DELETGATE_SELL' })
  // Here even the signature makes nothing due, unlike in a purchase of the company's own.
  await holds(car, {})
  // Gives the order a date of its own, so that the dates checked below must come from the sale and
  // the payment and not from the order.
  orders.get(car)!.ordCrtTm = '20260801093000'
  await sell(car, 90_000, { ownerAccProperty: 'DELETGATE_SELL' })
  // The signed sale makes the buyer owe 90,000, but the owner gets nothing due before that money
  // has come.
  await holds(car, { open: 90_000, profit: 10_000 })
  const { ordCnlMainNo: bizNo = '' } = await detailQuery({ carOrderNo: car })
  expect((await quickReceDetails({ bizNo })).createTime).toMatch(now().slice(0, 10))
  await payIn(car, 90_000)
  // The buyer has paid, and with that the 80,000 for the owner are due.
  await holds(car, { left: 80_000, received: 90_000, profit: 10_000 })
  // The payable dates from the day on which it became due.
  expect((await payableOf(car))!.createDate).toMatch(now().slice(0, 10))
  await payFor(car, 80_000)
  await holds(car, { paid: 80_000, received: 90_000, profit: 10_000 })
})

test('a car is sold in a batch', async () => {
  const car = await buy(80_000)
  await payFor(car, 80_000)
  // The price is taken out of the common terms, because in a batch each car brings its own.
  const terms = { ...sale, sellAmt: undefined, templateCode: 'M3301', carBookOrdNo: '', toDeductRecOrdList: [] }
  const cars = [{ carOrderNo: car, vinNo: '', carBrand: '宝马3系', sellAmt: '90000' }]
  const { carBatchSellNo } = await batchSellCarApply({
    ...terms,
    batchSellCarVoList: cars,
    batchSellBuyerVo: { ...terms },
  } as unknown as BatchSaleApplication)
  decideAll(approvals.batchSale, carBatchSellNo, 'S')
  await batchSellContractPaper({ carBatchSellNo, kvrsFileDtoList: paper('171') })
  // From here on the car has to read like one that was sold by itself, with the batch as its
  // claim.
  await holds(car, { paid: 80_000, open: 90_000, profit: 10_000 })
  await payIn(car, 40_000)
  await holds(car, { paid: 80_000, open: 50_000, received: 40_000, profit: 10_000 })
  await batchSellCarCancel({ carBatchSellNo })
  // Neither claim nor profit outlives the batch; the 40,000 that came in are shown as money to
  // return on the batch itself.
  await holds(car, { paid: 80_000 })
  expect((await qryBatchSellCarDetail({ carBatchSellNo })).flowHintMsg).toBe('已收40,000.00元，请退还付款人。')
})
