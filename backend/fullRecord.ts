/*
 * Answers two questions about a single car order: its complete record, put together from parts
 * that other modules work out, and the instalments of its sale. Both look the order up with the
 * caller first, and nothing is stored here. The purchase and sale parts are given the caller as
 * well, so what they show can depend on who asks.
 */
import {
  detailQueryNew,
  type FullOrderRecord,
  type Instalments,
  type OrderBase,
  qryOrdInstallmentInfo,
} from '@/api/fullRecord'
import { accountOf } from './books/carAccounts'
import { formOf } from './cars/applications'
import { dataOf } from './cars/data'
import { departmentsOf } from './cars/departments'
import type { Order } from './cars/record'
import { recordedPurchase } from './cars/recordedPurchase'
import { instalmentsIn, recordedSale } from './cars/recordedSale'
import { saleFormOf } from './cars/sales'
import { orderOf } from './cars/store'
import { answer } from './core/answer'
import { wholeLink } from './core/links'
import { only } from './core/records'
import { momentOf } from './core/time'
import { contractAddress } from './documents/contracts'
import { companies } from './sample/people'
import { paper } from './sample/photos'
import { nameOfParty } from './tradeParties/store'

/**
 * An order without a sale leaves the sales person and operator undefined and reads 'N' as its
 * checkout status. The company's name is read without a check, so compId must be one of the known
 * companies.
 */
const baseOf = (order: Order): OrderBase => ({
  ...only(order, 'carOrderNo', 'ordSts', 'purcTyp', 'ownerAccProperty', 'purcOperator', 'bookSellerNm', 'traderName'),
  ...departmentsOf(order),
  purcPerson: order.purcerNickNm,
  salePerson: order.sale?.sellerNickNm,
  sellOperator: order.sale?.sellOperator,
  brokerName: nameOfParty(formOf(order).brokerId),
  carMercNm: companies.get(order.compId)!.name,
  checkoutStatus: order.sale?.checkoutStatus ?? 'N',
  createTime: momentOf(order.ordCrtTm),
})

/** A hand-over is signed for as the sale was. */
function handOverOf({ carHandoverFlg, sale, carOrderNo }: Order): FullOrderRecord['carHandConfInfoVo'] {
  // Without both the flag and a sale there is nothing to show, and the part is left undefined.
  if (carHandoverFlg !== 'Y' || !sale) return undefined
  if (sale.sellSignMethod === 'OFFLINE') return { ordFiles: [paper('151')] }
  // The contract's number is the order number with its first two characters replaced by JJ, so one
  // that ends in 1044 after a two-letter prefix gives JJ1044.
  return {
    carHandConfContractInfoVo: { carHandConfContractPath: wholeLink(contractAddress(`JJ${carOrderNo.slice(2)}`)) },
  }
}

answer(detailQueryNew, ({ carOrderNo }, caller) => {
  const order = orderOf(carOrderNo, caller)
  return {
    ordBaseInfoVo: baseOf(order),
    ordCarInfoVo: dataOf(order),
    ordPurcInfoVo: recordedPurchase(order, caller),
    ordSellInfoVo: recordedSale(order, caller),
    carHandConfInfoVo: handOverOf(order),
    carIncExpDetailsVo: accountOf(order),
  }
})

answer(qryOrdInstallmentInfo, ({ carOrderNo }, caller) =>
  instalmentsIn(saleFormOf(orderOf(carOrderNo, caller)) as Instalments),
)
