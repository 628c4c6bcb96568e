import {
  createPayRefundOrd,
  feeItemListQuery,
  mobilePayInfo,
  payAmountSummary,
  type PaymentFilter,
  type PaymentOrder,
  payRefundList,
  purchaseInfo,
  purchaseNewFeeApply,
  qryAuditInfo,
  qryReceList,
} from '@/api/paymentManagement'
import { payeesOf } from './payee'
import { orderOf, orders } from './cars/store'
import { sumOf } from './core/amounts'
import { answer, refuse } from './core/answer'
import { newNumber, pageOf } from './core/records'
import type { Caller } from './core/sessions'
import { isBetween, now } from './core/time'
import { newestFlow } from './core/workflow'
import { applications, feesOf } from './fees/applications'
import { batches } from './payments/batches'
import { type Main, mainOf, mainsOf, payBackOf, paymentOf } from './payments/mains'
import { payBacks } from './payments/payBacks'
import { look, type Payment } from './payments/payment'
import { addSampleCommissions } from './sample/commissions'
import { receivingBodies } from './sample/dictionaries'

addSampleCommissions()

const carOf = ({ carOrderNo = '' }: Main) => {
  const car = orders.get(carOrderNo)
  if (!car) return {}
  const { vinNo, carBrand, carPic: leftFrontPic, ownerAccProperty, traderId, traderName, purcTyp } = car
  return { vinNo, carBrand, leftFrontPic, ownerAccProperty, traderId, traderName, purcTyp }
}

const feeNames = ({ feeBatchNo = '' }: Main) => {
  const application = applications.get(feeBatchNo)
  return application ? feesOf(application).map(({ item }) => item.feeName) : []
}

const payeeNames = ({ children }: Main) => [...new Set(children.map(({ receNm }) => receNm))].join('、')
const paidAt = ({ children }: Main) => children.find(({ paySts }) => paySts === 'OS')?.paymentTime

type Query = PaymentFilter & { carInfo: string; jrnBigType: string }

const isOneOf = (codes: string[] = [], code: string) => !codes.length || codes.includes(code)
const is = (wanted: string | undefined, value?: string) => !wanted || wanted === value
const holds = (part: string | undefined, ...texts: (string | undefined)[]) =>
  texts
    .join(' ')
    .toLowerCase()
    .includes((part ?? '').toLowerCase())

function fits(main: Main, filter: Query) {
  const { vinNo, carBrand, traderId } = carOf(main)
  const isFee = ['04', '05'].includes(main.jrnType)
  const isInBatch = main.children.some(({ batchPayNo }) => batchPayNo)
  const canBeInBatch = isFee && main.children.some(({ paySts }) => paySts === 'OU')
  return (
    isFee === (filter.jrnBigType === '02') &&
    holds(filter.carInfo, main.ordNo, main.carOrderNo, vinNo, carBrand) &&
    is(filter.jrnType, main.jrnType) &&
    is(filter.settleType, main.settleType) &&
    is(filter.feeType, main.feeType) &&
    is(filter.traderId, traderId) &&
    is(filter.feeAttribute, main.feeAttribute) &&
    is(filter.batPayFlag, isInBatch ? 'Y' : 'N') &&
    is(filter.batFlag, canBeInBatch ? 'Y' : 'N') &&
    isOneOf(filter.payRefundStsList, payBackOf(main).payRefundSts) &&
    holds(filter.feeNm, ...feeNames(main)) &&
    holds(filter.receNm, payeeNames(main)) &&
    holds(filter.createBy, ...main.children.map(({ createBy }) => createBy)) &&
    holds(filter.batchPayNo, ...main.children.map(({ batchPayNo }) => batchPayNo)) &&
    isBetween(main.orderTime, filter.latestUpdateDateStart, filter.latestUpdateDateEnd) &&
    isBetween(paidAt(main), filter.startPaymentTime, filter.endPaymentTime)
  )
}

/** Orders whose money is on its way are listed with those that are begun. */
const find = (query: Query, state: string, caller: Caller) =>
  mainsOf(caller)
    .filter((main) => main.paySts.replace('PU', 'P') === state && fits(main, query))
    .toSorted((a, b) => b.orderTime.localeCompare(a.orderTime))

answer(mobilePayInfo, ({ pageNum, pageSize, paySts, ...query }, context) => {
  const { content, totalElements } = pageOf(find(query, paySts, context), { pageNum, pageSize })
  return {
    totalElements,
    content: content.map((main) => {
      const batchPayNo = main.children.find((child) => child.batchPayNo)?.batchPayNo
      return {
        ...carOf(main),
        ...shownMain(main),
        feeCollectStr: feeNames(main).join('、'),
        recInfo: payeeNames(main),
        batPayFlag: batchPayNo ? 'Y' : 'N',
        batchPayNo,
        orderTime: main.orderTime,
        paymentTime: paidAt(main),
      }
    }),
  }
})

const inTenThousand = (amount: number) => sumOf([amount / 10_000])

answer(payAmountSummary, ({ status, ...query }, context) => {
  const found = find(query, status, context)
  const should = sumOf(found.map(({ totalPayAmount }) => totalPayAmount))
  const already = sumOf(found.map(({ paidAmount }) => paidAmount))
  const open = sumOf([should, -already])
  return {
    shouldPayAmt: should,
    alreadyPayAmt: already,
    notReceivedAmt: open,
    shouldTenThousandAmt: inTenThousand(should),
    alreadyTenThousandAmt: inTenThousand(already),
    notReceivedThousandAmt: inTenThousand(open),
  }
})

const shownMain = (main: Main) => {
  const { children: _, done: _done, compId: _comp, feeBatchNo, totalPayAmount, paidAmount, ...shown } = main
  const unpaidAmount = sumOf([totalPayAmount, -paidAmount])
  const payChannelNo = feeBatchNo
  return { ...shown, ...payBackOf(main), payChannelNo, totalPayAmount, paidAmount, unpaidAmount }
}

/** The account of who is paid: for a car one of its payees, else one of the company's. */
function payeeOf({ recId }: Payment, { carOrderNo = '', feeBatchNo = '' }: Main, caller: Caller) {
  const seller = orders.has(carOrderNo) && payeesOf(carOrderNo, caller).find(({ id }) => id === recId)
  if (seller) {
    const { sellerRecAcct, sellerRecBank, sellerRecBrBank, recAcctInfoType, sellerRecAcctType } = seller
    return {
      receBankAcctNo: sellerRecAcct,
      receBankAcctNm: sellerRecBank,
      receBankBranchNm: sellerRecBrBank,
      recAcctInfoType,
      recAcctType: sellerRecAcctType,
    }
  }
  const application = applications.get(feeBatchNo)
  const payees = [application?.collInfo, ...(application?.feeApplyInfoList ?? []).map(({ collInfo }) => collInfo)]
  const payee = payees.find((one) => one?.id === recId)
  return {
    receBankAcctNo: payee?.recCardNo,
    receBankAcctNm: payee?.recBnkNm,
    receBankBranchNm: payee?.acctBrBnk,
    recAcctInfoType: payee?.recAcctInfoType,
  }
}

/** A payment with what it is for and who gets it. */
export function shownPayment(payment: Payment, main: Main, caller: Caller): PaymentOrder {
  const { batchPayNo } = payment
  const batch = batches.get(batchPayNo ?? '')
  const { jrnType, bizScene, payChannelSource, feeType, carOrderNo, settleType, feeAttribute, feeAttributeName } = main
  return {
    ...carOf(main),
    ...payeeOf(payment, main, caller),
    jrnType,
    bizScene,
    payChannelSource,
    feeType,
    feeItemTyp: feeType,
    carOrderNo,
    settleType,
    feeAttribute,
    feeAttributeName,
    payNo: `20261210${payment.ordNo.slice(-8)}`,
    outTradeNo: `TR${payment.ordNo.slice(2)}`,
    payBankAcctNo: '31050161360000001827',
    payBankName: payment.payMode === '05' ? '中国建设银行' : undefined,
    ...payment,
    paySts: payment.paySts!,
    batchPayFlg: batch && !['OS', 'N'].includes(batch.paySts!) ? 'Y' : 'N',
  }
}

answer(purchaseInfo, (ordNo, context) => {
  const found = paymentOf(ordNo, context)
  if (found) {
    look(found.payment, found.done)
    return shownPayment(found.payment, found.main, context)
  }
  const main = mainOf(ordNo, context)
  for (const child of main.children) look(child, () => main.done(child))
  return wholeMain(mainOf(ordNo, context), context)
})

const wholeMain = (main: Main, caller: Caller): PaymentOrder => ({
  ...carOf(main),
  ...shownMain(main),
  createDate: main.orderTime,
  payOpenElecFlag: 'Y',
  children: main.children.map((child) => shownPayment(child, main, caller)),
})

answer(purchaseNewFeeApply, (ordNo, context) => {
  const main = mainOf(ordNo, context)
  return { ...wholeMain(main, context), feeBatchNo: main.feeBatchNo ?? refuse('该付款单没有费用申请') }
})

answer(payRefundList, ({ jrnNo, ...page }, context) => {
  const { ordNo } = mainOf(jrnNo, context)
  return pageOf(
    payBacks.filter(({ mainNo }) => mainNo === ordNo),
    page,
  )
})

answer(qryReceList, (_, { company }) => receivingBodies(company))

answer(createPayRefundOrd, ({ ordNo, payAmount, feeNm: feeName, payeeId, payRemarks }, context) => {
  const main = mainOf(ordNo, context)
  const { payRefundAmt, payRefundSts } = payBackOf(main)
  if (payRefundSts === '02') refuse('当前订单正在退回处理中')
  const totalAmount = Number(payAmount)
  if (!(totalAmount > 0)) refuse('请输入退回金额')
  if (totalAmount > sumOf([main.paidAmount, -payRefundAmt])) refuse('退回金额超过已付款金额')
  const bizNo = newNumber('TH')
  const id = newNumber('SK')
  payBacks.add({
    bizNo,
    outTradeNo: bizNo,
    pidOrdId: id,
    compId: context.company.id,
    mainNo: ordNo,
    carOrderNo: main.carOrderNo,
    payeeId,
    payRemarks,
    sts: 'U',
    totalAmount,
    received: 0,
    feeName,
    createBy: context.user.name,
    createTime: now(),
  })
  return { id, prBizNo: bizNo }
})

answer(qryAuditInfo, ({ carOrderNo }, context) => {
  const { carPic, carBrand, vinNo, carId } = orderOf(carOrderNo, context)
  const purcProcInsId = newestFlow('70', { carOrderNo })?.procInsId
  return { carOrderNo, carPic, carBrand, vinNo, carId, compName: context.company.name, purcProcInsId }
})

answer(feeItemListQuery, ({ subOrdNo }, context) => {
  const { main } = paymentOf(subOrdNo, context) ?? refuse('付款单不存在')
  const application = applications.get(main.feeBatchNo ?? '')
  return application
    ? feesOf(application).map(({ item }) => ({ feeNickName: item.feeName, kvrsFileRespVos: item.kvrsFileRespVos }))
    : []
})
