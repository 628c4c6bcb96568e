import { selectSellOtherFeeList } from '@/api/fee'
import {
  AdvPreviewSell,
  fastSellApply,
  offSell,
  resubmitSell,
  type SaleApplication,
  sellAmtQuery,
  sellApplyAgain,
  sellContractPaper,
  sellerInfo,
  type SellerInfo,
  type TradedInCar,
} from '@/api/sale'
import { formOf } from './cars/applications'
import { orderApproval } from './cars/approval'
import { cancel } from './cars/cancel'
import { signOnPaper } from './cars/contracts'
import { isSigned } from './cars/moves'
import type { Order } from './cars/record'
import { carPartOf, checkTradeIn, saleFormOf, submitSale, tradeInOf } from './cars/sales'
import { orderOf } from './cars/store'
import { answer, refuse } from './core/answer'
import { wholeLink } from './core/links'
import { newNumber, without } from './core/records'
import { contractAddress } from './documents/contracts'
import { tradeParties } from './sample/dictionaries'

orderApproval({ code: '80', passed: 'approveSale', returned: 'returnSale', statuses: ['091', '092', '10'] })

answer(offSell, ({ carOrderNo, cancelReason }, context) =>
  cancel(orderOf(carOrderNo, context), 'sellCancelStatus', context, cancelReason),
)

answer(sellContractPaper, ({ carOrderNo, contractTyp, kvrsFileDtoList }, context) =>
  signOnPaper(orderOf(carOrderNo, context), contractTyp, kvrsFileDtoList),
)

answer(sellAmtQuery, (form, context) => submitSale(orderOf(form.carOrderNo, context), form, context, 'applySale'))
answer(sellApplyAgain, (form, context) => submitSale(orderOf(form.carOrderNo, context), form, context, 'applySale'))
answer(resubmitSell, (form, context) => submitSale(orderOf(form.carOrderNo, context), form, context, 'changeSale'))

answer(fastSellApply, (form, context) => {
  const order = orderOf(form.carOrderNo, context)
  submitSale(order, form, context, form.applySellType === '04' ? 'sellQuickly' : 'changeSale')
})

/** Draws up the contract that a sale would have. */
export function previewOf(form: SaleApplication) {
  const { contractType, templateCode, sellDepositTemplateCode } = form
  if (!(contractType === '041' ? sellDepositTemplateCode : templateCode)) refuse('请选择电子合同')
  return { eqbFileDownloadUrl: wholeLink(contractAddress(newNumber('YL'))) }
}

answer(AdvPreviewSell, (form, context) => {
  checkTradeIn(orderOf(form.carOrderNo, context), form, context)
  return previewOf(form)
})

answer(
  selectSellOtherFeeList,
  ({ carOrderNo }, context) => saleFormOf(orderOf(carOrderNo, context)).sellOtherFeeList ?? [],
)

function tradedInCarOf(order: Order): TradedInCar | undefined {
  const { car, deduction } = tradeInOf(order) ?? {}
  if (!car) return undefined
  const { carOrderNo, vinNo, carBrand, purcPrice } = car
  return { carOrderNo, vinNo, carBrand, purcPrice, replaceCarSellAmt: deduction }
}

/** The stored sale with its paper, which is kept by the order. */
function buyerOf(order: Order): SellerInfo['buyerInfoVo'] {
  const form = saleFormOf(order)
  const others = form.kvrsFileDtoList?.filter(({ fileType }) => fileType !== '115') ?? []
  const buyer = without(form, 'carOrderNo', 'ownerAccProperty', 'traderTyp', 'brokerId', 'tagIdList')
  return { ...buyer, kvrsFileDtoList: [...others, ...paperOf(order)] }
}

const paperOf = ({ contractOfflineFiles = [] }: Order) =>
  contractOfflineFiles.filter(({ fileType }) => fileType === '115')

answer(sellerInfo, ({ carOrderNo }, context) => {
  const order = orderOf(carOrderNo, context)
  const { ownerAccProperty, traderId = '', traderName, tagIdList, sale, ordCarFiles, ordSts } = order
  const form = saleFormOf(order)
  const purcReplaceCarInfo = tradedInCarOf(order)
  return {
    carOrderNo,
    ordSts,
    ordCarFiles,
    ownerAccProperty,
    traderName,
    tagIdList,
    traderTyp: tradeParties.get(traderId)?.traderTyp,
    brokerId: form.brokerId ?? formOf(order).brokerId,
    saleInvoicePrice: formOf(order).saleInvoicePrice,
    purcReplaceCarFlg: purcReplaceCarInfo ? 'Y' : 'N',
    purcReplaceCarInfo,
    ...(order.ordPurcInfoFlg === false && carPartOf(formOf(order))),
    ...(sale && {
      salesperson: sale.sellPersonId,
      salePerson: sale.sellerNickNm,
      sellSignMethod: sale.sellSignMethod ?? 'ONLINE',
      sellContractSignFlg: sale.sellSignMethod !== 'OFFLINE' && isSigned(order, '04') ? 'Y' : 'N',
      templateCode: form.templateCode,
      sellRemarkFormParms: order.sellRemarkFormParms ?? form.sellRemarkFormParms,
      replaceCarSellDdtAmt: form.replaceCarSellDdtAmt,
      sellOfflineContractFileRspVo: paperOf(order),
      buyerInfoVo: buyerOf(order),
    }),
  }
})
