/*
 * Runs the query, payment, valuation and report calls against the back end as a signed-in user and
 * checks what they answer. Reading an order can move it to its next state, so the number and order
 * of the calls are part of what is tested: an extra read in the middle of a test can change the
 * states that follow. Most scenarios start from sample records with fixed numbers, which
 * beforeEach renews. Refusals are matched by their message where the reason matters.
 */
import { beforeEach, expect, test } from 'vitest'
import { callAs } from '@tests/backend'
import { aiValuationApply, aiValuationDetail, aiValuationList } from '@/api/aiValuation'
import { payOrder, qryRights, queryPayAmt } from '@/api/carPay'
import { carInsApply, type DetectionOrder, reprApply, stsQuery as maintenance } from '@/api/historyReport'
import { inventoryDetailQuery } from '@/api/inventory'
import { queryCancel, queryDetailQuery, queryOrd, stsQuery } from '@/api/queryOrder'
import {
  generateSelfDetectReportPdf,
  offlineDetection,
  removeReport,
  reportDetailQuery,
  reportQueryList,
  saveManceLink,
  updateSelfDetectReport,
} from '@/api/report'
import { artificialEst, artificialEstDetail, payUrl, refundOrder } from '@/api/valuation'
import { orders } from './cars/store'
import { freshRecords } from './core/records'
import { backend } from './index'
import { textOf } from './queries/reportText'
import { reportFile } from './sample/photos'

// Tests cancel, pay for and remove shared records, so each one starts from fresh records and as
// the same user.
beforeEach(() => {
  freshRecords()
  callAs('U1')
})

/** The states that an order shows when it is read again and again. */
async function statesOf(carQryOrdNo: string, count: number) {
  const states: string[] = []
  // The reads must run one after another, as each may move the order on. The count is therefore
  // also the number of steps that the order is taken forward.
  while (states.length < count) states.push((await queryDetailQuery({ carQryOrdNo })).ordSts)
  return states
}

const channel = { cnlCode: 'XINGJI', payType: 'wxpay' } as const

// The first state is 04 because begin puts querying at the head of the coming states as well. The
// last state shows up twice, which proves that an order stays put once nothing more is coming.
test.each([
  ['LFV3A23C0J3010256', ['04', '06', '06']],
  ['LNONE000000000000', ['04', '05', '12', '08', '10', '10']],
])('a query of %s goes its way once it is paid', async (vinNo, states) => {
  const { carQryOrdNo, outTradeNo } = await reprApply({ vinNo, ...channel })
  // An unpaid order has no coming states, so reading it twice leaves it at 02.
  expect(await statesOf(carQryOrdNo, 2)).toEqual(['02', '02'])
  expect(await maintenance({ carQryOrdNo })).toBeNull()
  // Payment goes by outTradeNo here, while the other calls use carQryOrdNo; queryOf finds an order
  // by either.
  await payOrder({ carQryOrdNo: outTradeNo!, payType: 'wxpay' })
  await expect(payOrder({ carQryOrdNo: outTradeNo!, payType: 'wxpay' })).rejects.toThrow('该订单无需支付')
  await expect(queryCancel({ carQryOrdNo })).rejects.toThrow('该订单不能取消')
  expect(await statesOf(carQryOrdNo, states.length)).toEqual(states)
  const isFound = states.includes('06')
  // A query that was found is listed with rptFlg true, as its report is less than a week old. The
  // refunded one is not listed, because stsQuery picks succeeded queries.
  expect((await stsQuery({ vinNo })).carQryOrdStsVos).toEqual(
    isFound ? [{ cnlTyp: '03', cnlOrdNo: carQryOrdNo, rptFlg: true }] : [],
  )
  expect(Boolean(await maintenance({ carQryOrdNo }))).toBe(isFound)
})

test('a package pays at once and loses a use; with none left the order is refused', async () => {
  const order = () => reprApply({ vinNo: 'LFV3A23C0J3010256', cnlCode: 'XINGJI', payType: 'package' })
  const { carQryOrdNo, outTradeNo } = await order()
  // Nothing is left to pay for, so there is no payment number, and the states start at 04 without
  // a call to payOrder.
  expect(outTradeNo).toBeUndefined()
  expect(await statesOf(carQryOrdNo, 2)).toEqual(['04', '06'])
  expect(await qryRights({ configTyp: 'MNT_XINGJI' })).toEqual({ remainingTimes: 0 })
  // A refused order must leave no record behind, so the total is taken before the attempt and
  // compared after it.
  const { totalElements } = await queryOrd({ pageNum: 1, pageSize: 1 })
  await expect(order()).rejects.toThrow('套餐剩余次数不足')
  expect((await queryOrd({ pageNum: 1, pageSize: 1 })).totalElements).toBe(totalElements)
})

test('a voucher lowers what is due at the cashier desk, down to nothing', async () => {
  const vinNo = 'LFV3A23C0J3010256'
  // The price is 39, so a voucher of 20 leaves 19. The same 19 has to come back from payUrl for
  // the order placed below.
  expect(await queryPayAmt({ qryTyp: '04', couponCode: 'DJQ20' })).toMatchObject({
    discountAmt: 20,
    actualTotalFee: 19,
  })
  await expect(queryPayAmt({ qryTyp: '04', couponCode: 'X' })).rejects.toThrow('代金券码无效')
  await expect(carInsApply({ vinNo, couponCode: 'X' })).rejects.toThrow('代金券码无效')
  const due = await carInsApply({ vinNo, couponCode: 'DJQ20' })
  expect(due.payUrlFlag).toBe(true)
  expect(await payUrl(due)).toEqual({ payAmt: 19 })
  // This voucher covers the whole price. With nothing due there is no cashier page, and the query
  // is already running at its first read.
  const free = await carInsApply({ vinNo, couponCode: 'DJQ500' })
  expect(free.payUrlFlag).toBe(false)
  expect(await statesOf(free.carQryOrdNo, 1)).toEqual(['04'])
})

test('another company’s orders and reports don’t exist', async () => {
  const carQryOrdNo = 'CX10302'
  callAs('U3')
  // The message is the same as for a number that doesn't exist, so the answer doesn't reveal that
  // another company has the order.
  for (const call of [queryDetailQuery, queryCancel, maintenance, payUrl, refundOrder])
    await expect(call({ carQryOrdNo })).rejects.toThrow('查询订单不存在')
  // The payment number is tried as well, since queryOf accepts it in place of the order number.
  await expect(payOrder({ carQryOrdNo: 'WX10302', payType: 'wxpay' })).rejects.toThrow('查询订单不存在')
  for (const call of [reportDetailQuery, removeReport])
    await expect(call({ reportLogNo: 'BG1015031' })).rejects.toThrow('报告记录不存在')
  callAs('U1')
  // Back as the first user, the order is still unpaid: none of the refused calls has cancelled or
  // paid it.
  expect(await statesOf(carQryOrdNo, 1)).toEqual(['02'])
})

test('a returned valuation is sent again with its photos, or refunded, but not both', async () => {
  const carQryOrdNo = 'CX10509'
  // The photos are taken out of the rest so that they can be left out once and then sent back
  // unchanged.
  const { kvrsFileDtoList = [], regRspVos, ...rest } = await artificialEstDetail({ carQryOrdNo })
  expect(regRspVos).toHaveLength(2)
  const again = { ...rest, carQryOrdNo, reqType: '02' } as const
  await expect(artificialEst({ ...again, kvrsFileDtoList: [] })).rejects.toThrow('请上传车辆照片')
  // The full edition costs more than was paid for the lite one.
  await expect(artificialEst({ ...again, estTyp: '04', kvrsFileDtoList })).rejects.toThrow('请提交已付款的估值类型')
  await artificialEst({ ...again, kvrsFileDtoList })
  expect((await artificialEstDetail({ carQryOrdNo })).kvrsFileDtoList).toEqual(kvrsFileDtoList)
  // Sending it again uses up the return, so a refund is refused from then on. The refund that
  // works is tried on a second order, CX10609.
  await expect(refundOrder({ carQryOrdNo })).rejects.toThrow('该估值订单未被退回')
  expect(await statesOf(carQryOrdNo, 2)).toEqual(['04', '06'])
  await refundOrder({ carQryOrdNo: 'CX10609' })
  expect(await statesOf('CX10609', 1)).toEqual(['10'])
})

test('a valuation with a range of prices stands in a list of its own', async () => {
  const car = { carBrandModel: '宝马 3系', carModelId: '10006', province: '上海市', firstLicDt: '2021-03-01' }
  const { carQryOrdNo } = await aiValuationApply({ ...car, mileage: '4.2', color: '04', payType: 'package' })
  const filter = { searchValue: '3系', status: '', carBrandModel: '', province: '上海', ordSts: '04' } as const
  const { content } = await aiValuationList({ pageNum: 1, pageSize: 10, ...filter })
  expect(content.map((order) => order.carQryOrdNo)).toContain(carQryOrdNo)
  // A missing price counts as 0 and fails one of the comparisons below, which check the order of
  // the three prices and not their amounts.
  const { llmMinPriceWan = 0, recommendedPriceWan = 0, llmMaxPriceWan = 0 } = await aiValuationDetail({ carQryOrdNo })
  expect(llmMinPriceWan).toBeGreaterThan(0)
  expect(recommendedPriceWan).toBeGreaterThan(llmMinPriceWan)
  expect(llmMaxPriceWan).toBeGreaterThan(recommendedPriceWan)
  // The page is large so that the order can't escape the check by standing on a later page.
  const all = await queryOrd({ pageNum: 1, pageSize: 1000 })
  expect(all.content.some((order) => order.carQryOrdNo === carQryOrdNo || order.qryTyp === '08')).toBe(false)
})

test('an inspection is paid on its page, or at the cashier desk, but once', async () => {
  const form = { detectWay: '20', vinNo: 'LFV3A23C0J3010256', couponCode: '' } as DetectionOrder
  // Without a shop the form is refused; the same form with a providerShopCode goes through.
  await expect(reprApply(form)).rejects.toThrow('请选择检测网点')
  const { url = '', carQryOrdNo } = await reprApply({ ...form, providerShopCode: 'JC3101' })
  await payOrder({ carQryOrdNo, payType: 'wxpay' })
  // After payment on the order's own page, the cashier page must say that it is settled, so that
  // nobody pays twice.
  expect(await (await backend.request(url)).text()).toContain('已付清')
})

/** A car in stock without any report, with what tells of its reports. */
function bareCar() {
  // The flags are joined in the order maintenance, insurance, inspection, so 'YNN' means that
  // there are maintenance reports alone.
  const { carOrderNo, carId, vinNo } = orders.find((order) => order.carId === 'CAR1032')!
  const flags = async () => {
    const { mntFlg, insFlg, detectionFlg } = (await inventoryDetailQuery({ carId })).carInfoVo
    return [mntFlg, insFlg, detectionFlg].join('')
  }
  const reports = async (reportType: string) =>
    (await reportQueryList({ vinNo, reportType, pageNum: 1, pageSize: 1000 })).content
  return { carOrderNo, vinNo, flags, reports }
}

test('paid queries, uploads and inspections are the reports of a car, which tells of them', async () => {
  const { carOrderNo, vinNo, flags, reports } = bareCar()
  expect(await flags()).toBe('NNN')
  const { carQryOrdNo } = await reprApply({ vinNo, cnlCode: 'MINGJIAN', payType: 'package' })
  // The package has paid, but the query isn't answered yet, and a maintenance query counts as a
  // report once it has succeeded. The two reads on the next line bring it there.
  expect(await flags()).toBe('NNN')
  await statesOf(carQryOrdNo, 2)
  expect(await flags()).toBe('YNN')
  expect(await reports('MNT')).toMatchObject([{ logType: 'CHNL', carQryOrdNo, reportFileUrl: expect.any(String) }])
  // A report that came from a query can't be removed; the upload below can.
  await expect(removeReport({ reportLogNo: carQryOrdNo })).rejects.toThrow()

  const upload = { carOrderNo, cnlTyp: '04', reportUrl: '', kvrsFileDtoList: [] }
  // Each kind of upload is refused when it has neither a link nor files.
  for (const repoertLogType of ['URL', 'PDF', 'FILE'] as const)
    await expect(saveManceLink({ ...upload, repoertLogType })).rejects.toThrow()
  const kvrsFileDtoList = [reportFile('1562')]
  await saveManceLink({ ...upload, repoertLogType: 'PDF', kvrsFileDtoList })
  const [uploaded] = await reports('INS')
  expect(uploaded).toMatchObject({ logType: 'FILE', vinNo })
  expect(await flags()).toBe('YYN')
  await removeReport(uploaded!)
  expect(await flags()).toBe('YNN')

  await offlineDetection({ carOrderNo })
  expect(await flags()).toBe('YNY')
  const [launched] = await reports('OFF_DETECT')
  // The two reads look alike but differ: the first finds the document ordered and gives no
  // address, the second finds it made.
  expect((await reportDetailQuery(launched!)).reportFileUrl).toBeUndefined()
  expect((await reportDetailQuery(launched!)).reportFileUrl).toContain('.pdf')
})

test('the document of an inspection of one’s own is made anew, once it is finished', async () => {
  await expect(generateSelfDetectReportPdf({ reportLogNo: 'ZJ10152' })).rejects.toThrow('检测未完成')
  const reportLogNo = 'ZJ10151'
  const addressOf = async () => (await reportDetailQuery({ reportLogNo })).reportFileUrl
  const address = (await addressOf())!
  await generateSelfDetectReportPdf({ reportLogNo })
  // The array is evaluated from left to right, so the first read comes before the new document is
  // there, and the second gets the same address as before.
  expect([await addressOf(), await addressOf()]).toEqual([undefined, address])
  const document = await backend.request(address)
  expect([document.status, document.headers.get('Content-Type')]).toEqual([200, 'application/pdf'])
})

test('the document of an inspection tells what is wrong, with a remark or without', async () => {
  const reportLogNo = 'ZJ10151'
  const items = [
    { name: '车顶', status: 'severe' },
    { name: '前机盖', status: 'minor', remark: '喷漆修复' },
    { name: '前保险杠', status: 'normal' },
  ]
  const checkItems = [{ title: '事故检测', overallJudgment: 'accident', checked: true, items }]
  await updateSelfDetectReport({ reportLogNo, detectReportContent: JSON.stringify({ reportLogNo, checkItems }) })
  // Just the last three lines are compared, after the general ones. The bumper is 'normal' and
  // left out, and the roof has no remark, so no comma follows its judgment.
  expect(textOf(reportLogNo)!.slice(-3)).toEqual(['事故检测　事故车', '车顶：严重', '前机盖：轻微，喷漆修复'])
})
