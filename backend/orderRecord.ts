/*
 * Answers the query for one car order with a single record for its page. The handler finds the
 * order for the caller, looks through its claim if there is one, and lets recordOf merge the shown
 * order with what purchaseOf and saleOf add. The user's hint comes from a chain of checks in
 * hintOf that falls back to a table by status. Later parts of the record override earlier ones, so
 * the order of the merge matters as much as the order of the checks.
 */
import { detailQuery, type OrderRecord } from '@/api/orderRecord'
import type { StoredSale } from '@/api/sale'
import { approvals } from '@/dict/approval'
import { contractFor } from '@/dict/contractTypes'
import { at, isAt, type OrderStatus } from '@/dict/orderStatus'
import { listedAs } from '@/dict/payment'
import { boughtAs } from '@/dict/purchaseType'
import { money } from '@/utils/format'
import { takesAgreements } from './agreements/store'
import { batchSales } from './batchSales/store'
import { type Application, formOf } from './cars/applications'
import { isLeftToCompany } from './cars/contractRecords'
import { loanFees, loanOf, loanTerms } from './cars/loan'
import { afterReading, isSigned } from './cars/moves'
import { gainOf, leftToPay, overpaid, owedToSeller, paidToSeller } from './cars/owed'
import type { Order, Sale } from './cars/record'
import { saleHint } from './cars/saleHint'
import { brokerIn } from './cars/sales'
import { boughtOn, daysHeld, shown, type ShownOrder } from './cars/shown'
import { claimNumber } from './cars/status'
import { orderOf } from './cars/store'
import { amountOfWork, standingWork } from './cars/workOrders'
import { findClaim } from './collections/claims'
import { unconfirmedAmount } from './collections/receipts'
import { lookThrough } from './collections/taking'
import { sumOf } from './core/amounts'
import { answer } from './core/answer'
import { withWholeLinks } from './core/links'
import { inDigits } from './core/time'
import { lastDecision, newestFlow } from './core/workflow'
import { payableNumberOf, sumOfPayments } from './payments/purchasePayments'
import { companies } from './sample/people'

answer(detailQuery, ({ carOrderNo }, caller) => {
  const order = orderOf(carOrderNo, caller)
  const claim = findClaim(claimNumber(order), caller)
  if (claim) lookThrough(claim)
  // The record is put together before afterReading runs, so the status and hint in this answer are
  // those from before that call.
  const read = recordOf(order)
  afterReading(order)
  return read
})

/** What the user is to do next, by status. */
const hints: Partial<Record<OrderStatus, string>> = {
  [at.submitted]: '订单已提交，请等待经销商评估车辆。',
  [at.inAssessment]: '车辆评估中，请耐心等待。',
  [at.assessmentReturned]: '评估已回退，请按说明修改后重新提交。',
  [at.purchaseToConfirm]: '评估已完成，请确认配资金额并确认代采。',
  [at.purchaseInApproval]: '采购信息审核中，审批人可查看审核情况并处理。',
  [at.purchaseReturned]: '采购审核已回退，请修改后重新提交。',
  [at.dealerSigning]: '请签署代采合同。',
  [at.dealerPaying]: '请支付自付金额。',
  [at.purchaseSigning]: '请联系售车人完成采购合同的签署。',
  [at.paying]: '请向售车人付款。',
  [at.toSell]: '车辆已入库，可以出售。',
  [at.saleInApproval]: '销售信息审核中，审批人可查看审核情况并处理。',
  [at.saleReturned]: '销售审核已回退，请修改后重新提交。',
  [at.settling]: '售车款结算中，请等待经销商处理。',
  [at.consignmentSettling]: '车辆已售出，请完成寄售签约并与委托人结算。',
  [at.done]: '交易已完成。',
  [at.cancelled]: '订单已取消。',
}

/** Its buyer hasn't got the title yet, nor has anybody asked for it. The page of a financed car has no place for that. */
const lacksTransfer = (order: Order) =>
  order.ordSts === at.done &&
  order.purcTyp !== boughtAs.joint &&
  !['TO_AUDIT', 'PASS'].includes(shown(order).carTransSts)

/** What is left to do for a car that was sold. */
function hintAfterSale(order: Order) {
  // The transfer comes before the money: while a finished order lacks it, the user isn't told here
  // that the seller is still owed something.
  if (lacksTransfer(order)) return '交易已完成，请提交卖出过户信息。'
  // Undefined lets hintOf go on to the table of hints. For a batch sale recordOf turns it into an
  // empty text.
  if (order.ordSts !== at.done || !leftToPay(order)) return undefined
  return `交易已完成，请${order.carCtrlOrdNo ? `在集采单${order.carCtrlOrdNo}中` : ''}向售车人付款。`
}

/** Of a group purchase nobody asks the seller for the money of one car alone. */
function toPayBack(order: Order) {
  // An order with carCtrlOrdNo counts as 0 here, whatever was paid for it. The result is an empty
  // string and not undefined, because recordOf joins it to the hint with a plus.
  const amount = order.carCtrlOrdNo ? 0 : overpaid(order)
  return amount ? `已付款比应付购车款多${money(amount)}元，请在付款管理中发起付款退回。` : ''
}

/** A car that was bought together with others is paid for with them, and signed for until all is paid. */
function hintOf(order: Order) {
  // The first check that fits wins, so special cases stand before general ones. An order at.paying
  // with a carCtrlOrdNo, for example, is sent to the group purchase even if a payment of its own
  // is being made.
  const { carCtrlOrdNo, isInPurchase, ordSts } = order
  const paid = paidToSeller(order)
  if (isInPurchase && ordSts === at.purchaseSigning) return `请在集采单${carCtrlOrdNo}中完成采购合同的签署。`
  if (carCtrlOrdNo && ordSts === at.paying) return `采购合同已签署，请在集采单${carCtrlOrdNo}中向售车人付款。`
  // A payment that is under way outranks the later hints for both statuses, also the one about
  // settling with the owner after he signed.
  if (isAt({ ordSts }, at.paying, at.consignmentSettling) && sumOfPayments(payableNumberOf(order), listedAs.beingPaid))
    return '打款申请已通过，请在付款管理中完成付款。'
  if (ordSts === at.purchaseSigning && isLeftToCompany(order, contractFor.purchase)) return '请完成采购合同的签署。'
  // Needs an order that has a sale, or reading fastSellFlag throws. For a fast sale saleHint gets
  // undefined in place of the state of the signature.
  if (ordSts === at.selling)
    return saleHint(
      shown(order).collectedAmt,
      order.sale!.fastSellFlag ? undefined : isSigned(order, contractFor.sale),
      isLeftToCompany(order, contractFor.sale),
    )
  if (ordSts === at.consignmentSettling && order.sale?.delegateSigned) return '车辆已售出，请与委托人结算。'
  // Puts the news of the signature before the table's text, which gives '采购合同已签署，请向售车人付款。'.
  if (ordSts === at.paying && isSigned(order, contractFor.purchase)) return `采购合同已签署，${hints[ordSts]}`
  // Adds to the table's text for a cancelled order, but only if something was paid and the car has
  // no carCtrlOrdNo.
  if (!carCtrlOrdNo && ordSts === at.cancelled && paid > 0)
    return `${hints[ordSts]}已付购车款${money(paid)}元，请在付款管理中发起付款退回。`
  // hintAfterSale speaks for finished orders alone, so for other statuses the table decides. A
  // status that the table lacks gives undefined.
  return hintAfterSale(order) ?? hints[ordSts]
}

/** Everything that the order's own page shows. */
function recordOf(order: Order): OrderRecord {
  const { carEndorseSts, carTransSts, ...car } = shown(order)
  const isBatch = car.sellTyp === 'BATCH'
  // Renames one status and passes on the rest: 'BACK' becomes 'F', 'PASS' stays 'PASS'.
  const isRefused = (status: string) => (status === 'BACK' ? 'F' : status)
  // Later keys win: purchaseOf overrides the shown order, saleOf overrides both, and the fields
  // named after them override all three. In flowHintMsg the plus binds before the ||, so the field
  // is undefined just when both the hint and the text about paying back are empty.
  return {
    ...car,
    ...purchaseOf(order),
    offLineToReceAmt: isBatch ? 0 : unconfirmedAmount(claimNumber(order)),
    ...(order.sale && saleOf(order, order.sale)),
    // The batch sale tells all else.
    flowHintMsg: ((isBatch ? hintAfterSale(order) : hintOf(order)) ?? '') + toPayBack(order) || undefined,
    carEndorseSts: isRefused(carEndorseSts),
    carTransSts: isRefused(carTransSts),
    maintainTotalAmt: sumOf(standingWork(order).map(amountOfWork)),
    recheckAuditSts: car.recheckSts,
    tagList: order.tagIdList?.map((tagId) => ({ tagId })),
    // Files in their place: a batch sale is signed on its own page.
    carFiles: order.sale?.carBatchSellNo ? [] : null,
    contractInfoList: withWholeLinks(order.contractInfoList),
    replContractFlag: takesAgreements(order),
  }
}

/** The approval of a purchase or sale, and why it went back where it did. */
function approvalOf(
  { carOrderNo, ordSts }: Order,
  type: string,
  returned: OrderStatus,
): { procInsId?: string; reason?: string; operator?: string } {
  // The flow's number is told in any status, but the reason and the operator just while the order
  // stands at the returned status. An order that was submitted again therefore no longer shows why
  // it came back.
  const flow = newestFlow(type, { carOrderNo })
  if (!flow || ordSts !== returned) return { procInsId: flow?.procInsId }
  const { procInsId, state, withdrawnBy } = flow
  // A withdrawn flow is told apart from a refused one: the reason is a fixed text and the operator
  // is whoever withdrew it, with no look at the decisions.
  if (state === 'C') return { procInsId, reason: '审核已撤销', operator: withdrawnBy }
  const decision = lastDecision(flow)
  return { procInsId, reason: decision?.auditOpinion, operator: decision?.auditUserName }
}

/** A loan with its fees: those that are expected, and those of the days until now. */
function financingOf(order: Order, days: number) {
  // Without days loanFees gives the expected fees, with days those so far. The total adds up the
  // expected ones alone: fees of 100 and 50 give 150.
  const loanAmt = loanOf(order)
  const expected = loanFees(loanAmt)
  return {
    loanAmt,
    ...loanTerms(loanAmt),
    antiExpense: { totalAmt: sumOf(expected.map(({ feeAmt }) => feeAmt)), amt: expected },
    alreadyExpense: { amt: loanFees(loanAmt, days) },
  }
}

/** With all that a form and the order's page name alike, unless the order itself keeps it. */
type Told<Form> = Partial<OrderRecord> & Record<Exclude<keyof Form & keyof OrderRecord, keyof ShownOrder>, unknown>

function purchaseOf(order: Order): Told<Application> {
  const approval = approvalOf(order, approvals.purchase, at.purchaseReturned)
  // Counted once, so that the days on the page and the days behind the loan's fees can't differ.
  const buyDays = daysHeld(order)
  const { signSaleVo, otherPurcFee } = formOf(order)
  // Missing values get defaults here. With ?? a stored false in ordPurcInfoFlg stays false, while
  // || turns an empty otherPurcFee into 0. The company must be known, or reading its name throws.
  // For a purchase that isn't joint the last spread adds nothing.
  return {
    purcProcInsId: approval.procInsId,
    purcAuditBackReason: approval.reason,
    purcAuditBackOperator: approval.operator,
    backReason: order.ordSts === at.assessmentReturned ? '车辆照片不清晰，请重新拍摄左前45度和发动机舱' : undefined,
    ordPurcInfoFlg: order.ordPurcInfoFlg ?? true,
    partnershipCarFlg: order.partnership ? 'Y' : 'N',
    purcSignMethod: order.purcSignMethod ?? 'ONLINE',
    sellerTyp: signSaleVo?.sellerTyp,
    compName: companies.get(order.compId)!.name,
    brokerId: brokerIn(order),
    otherPurcFee: otherPurcFee || 0,
    buyDt: inDigits(boughtOn(order)),
    buyDays,
    payAmount: owedToSeller(order),
    tradeOpenAccName: order.traderName,
    tradeBodyAccountNo: '31050161360000001827',
    tradeBodyBankName: '中国建设银行',
    tradeBodyOpenAccBank: '中国建设银行上海嘉定支行',
    cancelType: order.ordSts === at.cancelled ? 'MERC' : undefined,
    ...(order.purcTyp === boughtAs.joint && financingOf(order, buyDays)),
  }
}

function saleOf(order: Order, sale: Sale): Told<Omit<StoredSale, keyof Application>> {
  const { carBatchSellNo } = sale
  // The flow of a batch sale is kept under the batch's number, so a copy of the order carries that
  // number into the search. The car's own status still decides whether the reason is told. The
  // flow's number is taken out again, since it belongs to the batch and not to this car.
  const approval = carBatchSellNo
    ? {
        ...approvalOf({ ...order, carOrderNo: carBatchSellNo }, approvals.batchSale, at.saleReturned),
        procInsId: undefined,
      }
    : approvalOf(order, approvals.sale, at.saleReturned)
  // transferAddFlg is true for a fast sale that has no transferee yet. A batch number must be
  // found in batchSales, or reading batchSts throws.
  return {
    sellProcInsId: approval.procInsId,
    saleAuditBackReason: approval.reason,
    saleAuditBackOperator: approval.operator,
    sellSignMethod: sale.sellSignMethod ?? 'ONLINE',
    sellDt: inDigits(sale.sellCompleteTime),
    ...(carBatchSellNo && {
      carBatchSellNo,
      batchSellStatus: batchSales.get(carBatchSellNo)!.batchSts,
    }),
    shareBenefitAmt: gainOf(order, sale),
    transferAddFlg: Boolean(sale.fastSellFlag && !sale.transferee),
  }
}
