/*
 * Takes orders for vehicle history reports and inspections, and hands out finished reports. Both
 * applications for reports go through one function that pays either at a channel or with a
 * voucher, while an inspection gets its own payment page. The detail queries give null until the
 * report has succeeded, and also for an order of the other type.
 */
import {
  carInsApply,
  carInsDetail,
  type DetectionOrder,
  type HistoryQuery,
  reprApply,
  stsQuery,
} from '@/api/historyReport'
import { queryAt } from '@/dict/queryOrder'
import { answer, refuse } from './core/answer'
import { readGroups, storedGroups } from './core/files'
import { wholeLink } from './core/links'
import { askFor, payAddress } from './core/paying'
import type { Caller } from './core/sessions'
import { placeAtChannel, placeWithVoucher } from './queries/placing'
import { claimsReport, maintenanceReport } from './queries/reports'
import { pay, queries, queryOf, reportAddress } from './queries/store'

function placeHistory(qryTyp: string, form: HistoryQuery, caller: Caller) {
  const { vinNo, cnlCode, payType, couponCode, kvrsFileDtoList } = form
  if (!vinNo) refuse('请输入VIN码')
  const wanted = { qryTyp, vinNo, kvrsFileRespVoList: readGroups(kvrsFileDtoList) }
  // A payType decides the way of paying: with one the coupon is left out, without one the channel
  // code is.
  return payType ? placeAtChannel(wanted, { cnlCode, payType }, caller) : placeWithVoucher(wanted, couponCode, caller)
}

/** An inspection is paid on a page of its own. */
function placeDetection(form: DetectionOrder, caller: Caller) {
  const { vinNo, detectWay, providerShopCode, visitAddress, couponCode } = form
  if (detectWay === '20' && !providerShopCode) refuse('请选择检测网点')
  if (detectWay === '10' && !visitAddress) refuse('请输入上门地址')
  const placed = placeWithVoucher({ qryTyp: '07', vinNo }, couponCode, caller)
  // Without payUrlFlag no payment page is opened, and the order goes back as it was placed.
  if (!placed.payUrlFlag) return placed
  const query = queries.get(placed.carQryOrdNo)!
  const amount = Number(query.actualPayAmt)
  const payNo = askFor('JC', {
    title: '线下检测',
    amount,
    isWhole: true,
    // Read when the page needs it, not fixed now: once the order has left the paying state nothing
    // is left to pay, so a second payment finds 0.
    left: () => (query.ordSts === queryAt.paying ? amount : 0),
    onPaid: () => pay(query),
  })
  return { ...placed, url: wholeLink(payAddress(payNo)) }
}

answer(reprApply, (form, caller) =>
  'detectWay' in form ? placeDetection(form, caller) : placeHistory('03', form, caller),
)

// The two pictures are wrapped as stored file groups, so that placeHistory can read them like the
// files sent with a maintenance query.
answer(carInsApply, ({ licensePath, vehiclePath, ...form }, caller) =>
  placeHistory('04', { kvrsFileDtoList: storedGroups({ 142: licensePath, 103: vehiclePath }), ...form }, caller),
)

answer(stsQuery, ({ carQryOrdNo }, caller) => {
  const query = queryOf(carQryOrdNo, caller)
  if (!query.reportSuccTime || query.qryTyp !== '03') return null
  return { ...maintenanceReport(query), webUrl: reportAddress(carQryOrdNo, 'html') }
})

answer(carInsDetail, ({ carQryOrdNo }, caller) => {
  const query = queryOf(carQryOrdNo, caller)
  if (!query.reportSuccTime || query.qryTyp !== '04') return null
  return { ...claimsReport(query), pdfOssUrl: reportAddress(carQryOrdNo) }
})
