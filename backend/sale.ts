/*
 * Serves the requests about selling one car: submitting, changing, previewing, cancelling, signing
 * on paper and reading the sale back. Each handler first gets the order through orderOf with the
 * caller. Submissions then share submitSale and differ just in the name of the move they ask for,
 * while the approval registered here supplies the moves for its outcome. Reading joins the stored
 * form, the sale on the order and the paper kept by the order.
 */
import { selectSellOtherFeeList } from '@/api/fee'
import {
  AdvPreviewSell,
  fastSellApply,
  offSell,
  resubmitSell,
  sellAmtQuery,
  sellApplyAgain,
  sellContractPaper,
  sellerInfo,
  type SellerInfo,
  type TradedInCar,
} from '@/api/sale'
import { approvals } from '@/dict/approval'
import { contractFor } from '@/dict/contractTypes'
import { at } from '@/dict/orderStatus'
import { formOf } from './cars/applications'
import { orderApproval } from './cars/approval'
import { cancel } from './cars/cancel'
import { signOnPaper } from './cars/contracts'
import { isSigned } from './cars/moves'
import type { Order } from './cars/record'
import {
  brokerIn,
  carPartOf,
  checkTradeIn,
  previewOf,
  saleFormOf,
  submission,
  submitSale,
  tradeInOf,
} from './cars/sales'
import { orderOf } from './cars/store'
import { answer, refuse } from './core/answer'
import { without } from './core/records'
import { tradeParties } from './tradeParties/store'

orderApproval({
  code: approvals.sale,
  passed: 'approveSale',
  returned: 'returnSale',
  statuses: [at.saleInApproval, at.saleReturned, at.selling],
  submission,
})

answer(offSell, ({ carOrderNo, cancelReason }, caller) => {
  const order = orderOf(carOrderNo, caller)
  // A car sold in a batch can't leave it from here, because the batch has a cancellation of its
  // own.
  if (order.sale?.carBatchSellNo) refuse('该车辆属于批量出售单，请在批量出售单中取消')
  return cancel(order, 'sellCancelStatus', caller, cancelReason)
})

answer(sellContractPaper, ({ carOrderNo, contractTyp, kvrsFileDtoList }, caller) =>
  signOnPaper(orderOf(carOrderNo, caller), contractTyp, kvrsFileDtoList),
)

answer(sellAmtQuery, (form, caller) => submitSale(orderOf(form.carOrderNo, caller), form, caller, 'applySale'))
// A returned sale is sent with the same move as a first one; only a change to a sale already made
// uses 'changeSale'.
answer(sellApplyAgain, (form, caller) => submitSale(orderOf(form.carOrderNo, caller), form, caller, 'applySale'))
answer(resubmitSell, (form, caller) => submitSale(orderOf(form.carOrderNo, caller), form, caller, 'changeSale'))

answer(fastSellApply, (form, caller) => {
  const order = orderOf(form.carOrderNo, caller)
  // Any type but '04' counts as a change of an existing sale. The block returns nothing, so the
  // result of submitSale isn't passed on.
  submitSale(order, form, caller, form.applySellType === '04' ? 'sellQuickly' : 'changeSale')
})

answer(AdvPreviewSell, (form, caller) => {
  // previewOf sees the form alone, so a form that disagrees with the order's trade-in has to be
  // refused before it.
  checkTradeIn(orderOf(form.carOrderNo, caller), form, caller)
  return previewOf(form)
})

answer(
  selectSellOtherFeeList,
  ({ carOrderNo }, caller) => saleFormOf(orderOf(carOrderNo, caller)).sellOtherFeeList ?? [],
)

function tradedInCarOf(order: Order): TradedInCar | undefined {
  // Without a trade-in the empty object leaves car undefined, and sellerInfo turns that into the
  // flag 'N'.
  const { car, deduction } = tradeInOf(order) ?? {}
  if (!car) return undefined
  const { carOrderNo, vinNo, carBrand, purcPrice } = car
  return { carOrderNo, vinNo, carBrand, purcPrice, replaceCarSellAmt: deduction }
}

/** The stored sale with its paper, which is kept by the order. */
function buyerOf(order: Order): SellerInfo['buyerInfoVo'] {
  const form = saleFormOf(order)
  // Paper in the form is dropped in favour of the order's, so a file of type 115 can't show up
  // twice or outlive its removal from the order.
  const others = form.kvrsFileDtoList?.filter(({ fileType }) => fileType !== '115') ?? []
  // sellerInfo gives these fields at its top level, taken from the order and its trader.
  const buyer = without(form, 'carOrderNo', 'ownerAccProperty', 'traderTyp', 'brokerId', 'tagIdList')
  return { ...buyer, kvrsFileDtoList: [...others, ...paperOf(order)] }
}

const paperOf = ({ contractOfflineFiles = [] }: Order) =>
  contractOfflineFiles.filter(({ fileType }) => fileType === '115')

answer(sellerInfo, ({ carOrderNo }, caller) => {
  const order = orderOf(carOrderNo, caller)
  const { ownerAccProperty, traderId = '', traderName, tagIdList, sale, ordCarFiles, ordSts } = order
  const form = saleFormOf(order)
  const purcReplaceCarInfo = tradedInCarOf(order)
  // Two parts are conditional. The car's data comes along when ordPurcInfoFlg is exactly false,
  // not when it is undefined. Everything about the sale needs order.sale; there, a missing sign
  // method counts as 'ONLINE', and an 'OFFLINE' sale reports 'N' for the contract flag even if its
  // paper is present.
  return {
    carOrderNo,
    ordSts,
    ordCarFiles,
    ownerAccProperty,
    traderName,
    tagIdList,
    traderTyp: tradeParties.get(traderId)?.traderTyp,
    brokerId: brokerIn(order),
    saleInvoicePrice: formOf(order).saleInvoicePrice,
    purcReplaceCarFlg: purcReplaceCarInfo ? 'Y' : 'N',
    purcReplaceCarInfo,
    ...(order.ordPurcInfoFlg === false && carPartOf(formOf(order))),
    ...(sale && {
      salesperson: sale.sellPersonId,
      salePerson: sale.sellerNickNm,
      sellSignMethod: sale.sellSignMethod ?? 'ONLINE',
      sellContractSignFlg: sale.sellSignMethod !== 'OFFLINE' && isSigned(order, contractFor.sale) ? 'Y' : 'N',
      templateCode: form.templateCode,
      sellRemarkFormParms: order.sellRemarkFormParms ?? form.sellRemarkFormParms,
      replaceCarSellDdtAmt: form.replaceCarSellDdtAmt,
      sellOfflineContractFileRspVo: paperOf(order),
      buyerInfoVo: buyerOf(order),
    }),
  }
})
