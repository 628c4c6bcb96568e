/*
 * Takes sample orders through selling, approval, change and cancellation by calling the API
 * functions, then compares the stored orders with what the queries return. Orders are picked by
 * status and company, so the tests depend on the sample data holding such cars. An order found
 * before a call is read again after it, which works because the store changes that same object.
 * Approvals don't end by themselves: decideAll has to run before a step that needs the outcome.
 */
import { beforeEach, expect, test } from 'vitest'
import { decideAll } from '@tests/approvals'
import { callAs } from '@tests/backend'
import { chooseBatchSellCarCheck } from '@/api/batchSale'
import { carReplaceList, qryReplaceCarInfo } from '@/api/orderForm'
import { detailQuery } from '@/api/orderRecord'
import { preSellApply } from '@/api/preSale'
import {
  AdvPreviewSell,
  fastSellApply,
  offSell,
  resubmitSell,
  type SaleApplication,
  sellAmtQuery,
  sellApplyAgain,
  sellerInfo,
} from '@/api/sale'
import { approvals } from '@/dict/approval'
import { orders } from './cars/store'
import { freshRecords } from './core/records'
import { papersAs } from './sample/photos'

beforeEach(() => {
  // The tests change shared records, and the last one switches to U2, so both the data and the
  // caller are set anew.
  freshRecords()
  callAs('U1')
})

const orderAt = (status: string) =>
  orders.find(({ ordSts, compId, purcTyp }) => ordSts === status && compId === 'C1001' && purcTyp === '03')!

/**
 * Each test adds what is missing, carOrderNo above all, hence the cast. Amounts are strings, as
 * sent: 98000.50 for the car and 1200.00 in other fees make the 99200.5 expected below.
 */
const form = {
  salesperson: 'U2',
  salePerson: '王一帆',
  ownerAccProperty: 'PUBLIC',
  sellType: 'P',
  perName: '顾晓雯',
  sellAmt: '98000.50',
  sellCarOtherFee: '1200.00',
  sellSignMethod: 'ONLINE',
  templateCode: 'M0401',
  carReplaceFlg: 'N',
  kvrsFileDtoList: [],
} as unknown as SaleApplication
/**
 * Type 115 is the one that sellerInfo picks out as the signed paper of the sale.
 */
const paper = papersAs({ 115: '113' })

test('a sale is approved, returned, sent again and changed', async () => {
  const order = orderAt('09')
  const { carOrderNo } = order
  await sellAmtQuery({ ...form, carOrderNo })
  expect(order).toMatchObject({ ordSts: '091', sale: { carBuyerName: '顾晓雯', sellRecTotalAmt: 99200.5 } })
  // The first call has moved the order from '09' to '091', where a sale can't be sent again until
  // the approval returns it.
  await expect(sellAmtQuery({ ...form, carOrderNo })).rejects.toThrow('订单当前状态不支持该操作')
  decideAll(approvals.sale, carOrderNo, 'BACK')
  await sellApplyAgain({ ...form, carOrderNo, sellSignMethod: 'OFFLINE', kvrsFileDtoList: paper })
  decideAll(approvals.sale, carOrderNo, 'S')
  expect(order.ordSts).toBe('10')
  // The same paper is expected twice: in its own list, and among the buyer's files, where
  // sellerInfo merges it in.
  const stored = await sellerInfo({ carOrderNo })
  expect(stored.sellOfflineContractFileRspVo).toMatchObject([{ fileType: '115' }])
  expect(stored.buyerInfoVo).toMatchObject({ perName: '顾晓雯', kvrsFileDtoList: [{ fileType: '115' }] })

  // This form is 'ONLINE' and brings no files, so the paper of the earlier sale must be gone from
  // the order afterwards.
  await resubmitSell({ ...form, carOrderNo, sellAmt: '97000' })
  decideAll(approvals.sale, carOrderNo, 'S')
  expect(order).toMatchObject({ ordSts: '10', sale: { buyerPrice: 97000 }, contractOfflineFiles: [] })
})

test('a quick sale needs no approval', async () => {
  const { carOrderNo } = orderAt('09')
  await fastSellApply({ ...form, carOrderNo, applySellType: '04', kvrsFileDtoList: paper })
  // '04' makes the sale and '041' changes it, so the order of the two calls matters. The price of
  // 1 shows that the second form has replaced the first.
  await fastSellApply({ ...form, carOrderNo, applySellType: '041', sellAmt: '1', kvrsFileDtoList: [] })
  expect(orders.get(carOrderNo)).toMatchObject({ ordSts: '10', sale: { fastSellFlag: true, buyerPrice: 1 } })
  expect((await detailQuery({ carOrderNo })).flowHintMsg).toBe('请向购车人收取车款。')
})

test('a sale knows of the car that its buyer has given in exchange', async () => {
  const order = orders.find(({ ordSts, compId }) => ordSts === '09' && compId === 'C1001')!
  const { carOrderNo } = order
  expect(await qryReplaceCarInfo({ carOrderNo })).toMatchObject({ carSellReplaceFlg: 'N', sellReplaceAllowUptFlg: 'Y' })
  // A page of one is enough, as any car on offer will do, but the sample must offer at least one.
  const query = { carBrand: '', carOrderNo, replaceCarListCategory: 'SELL_REPLACE', pageNum: 1, pageSize: 1 } as const
  const [car] = (await carReplaceList(query)).content
  const tradeIn = { carReplaceFlg: 'Y', purcReplaceCarOrderNo: car!.carOrderNo, replaceCarSellDdtAmt: '30000' }
  await sellAmtQuery({ ...form, ...tradeIn, carOrderNo })
  // 98000.50 + 1200 - 30000 = 69200.5: the traded-in car lowers what is still to be received.
  expect(order.sale!.sellRecTotalAmt).toBe(69200.5)
  expect(await qryReplaceCarInfo({ carOrderNo })).toMatchObject({
    carSellReplaceFlg: 'Y',
    sellReplaceAllowUptFlg: 'Y',
    sellReplaceVinNo: car!.vinNo,
  })
})

test('a link that a purchase has made holds for the sale, and ends with it', async () => {
  const linked = await Promise.all(
    orders
      .filter(({ ordSts, compId }) => ordSts === '09' && compId === 'C1001')
      .map(async ({ carOrderNo }) => ({ carOrderNo, ...(await qryReplaceCarInfo({ carOrderNo })) })),
  )
  // 'N' marks a link that the sale may not alter, in contrast to the 'Y' that the test above sees
  // for a link made by the sale itself.
  const { carOrderNo, sellReplaceCarOrderNo: purcReplaceCarOrderNo = '' } = linked.find(
    ({ sellReplaceAllowUptFlg }) => sellReplaceAllowUptFlg === 'N',
  )!
  // The form says 'N' to an exchange while the order has one. Preview and submission both refuse,
  // and the order stays free for the proper form that follows.
  for (const send of [sellAmtQuery, AdvPreviewSell])
    await expect(send({ ...form, carOrderNo })).rejects.toThrow('置换车信息已变更')
  await sellAmtQuery({ ...form, carOrderNo, carReplaceFlg: 'Y', purcReplaceCarOrderNo })
  decideAll(approvals.sale, carOrderNo, 'S')
  // A quick sale doesn't ask about it.
  await fastSellApply({ ...form, carOrderNo, applySellType: '041', kvrsFileDtoList: [] })
  // 20,000 less than the 99200.5 of the form, although this form says 'N' and names no deduction:
  // the existing link still counts.
  expect(orders.get(carOrderNo)!.sale!.sellRecTotalAmt).toBe(79200.5)
  await offSell({ carOrderNo, cancelReason: '客户退订' })
  decideAll(approvals.saleCancellation, carOrderNo, 'S')
  expect(await qryReplaceCarInfo({ carOrderNo })).toMatchObject({ carSellReplaceFlg: 'N' })
})

test('a consigned car may be sold before it is bought', async () => {
  const { vinNo } = orderAt('00')
  const sold = { ...form, ownerAccProperty: 'DELETGATE_SELL', vinNo, carBrand: '宝马3系', carBookOrdNo: 'YS1004' }
  const { carOrderNo } = await preSellApply({ ...sold, toDeductRecOrdList: ['YSK10041'] } as never)
  expect(orders.get(carOrderNo)).toMatchObject({
    vinNo,
    ordSts: '091',
    ordPurcInfoFlg: false,
    carBookOrdNo: 'YS1004',
    sale: { totalCarAmt: 10_000 },
  })
  // Since ordPurcInfoFlg is false, sellerInfo adds the car's own data to its answer, which is
  // where the brand comes from.
  expect(await sellerInfo({ carOrderNo })).toMatchObject({ vinNo, carBrand: '宝马3系', ordSts: '091' })
})

test('a car that is kept for a buyer is sold by his seller alone', async () => {
  const { carOrderNo } = orders.find(({ carBookOrdNo }) => carBookOrdNo === 'YS1002')!
  const batch = { batchSellCarOrderNoList: [carOrderNo], carBatchSellNo: '' }
  // U1 is refused on both ways of selling, and U2 then succeeds on both with the same data, so
  // only the caller makes the difference.
  await expect(sellAmtQuery({ ...form, carOrderNo })).rejects.toThrow('该车辆已被预售')
  await expect(chooseBatchSellCarCheck(batch)).rejects.toThrow('当前不能批量出售')
  callAs('U2')
  await chooseBatchSellCarCheck(batch)
  await sellAmtQuery({ ...form, carOrderNo })
})
