/*
 * Gathers what is known of a car's purchase into one flat record, out of the stored form, the
 * order itself and its payees, papers and loan. The parts are spread one after another, so where
 * two of them have the same field the later one counts: the form comes first and the order's own
 * values replace it. What is hidden from a user who may not buy for this order has to stay last,
 * as it replaces the price and the loan figures set before.
 */
import type { RecordedPartner, RecordedPurchase } from '@/api/fullRecord'
import type { RemarkValues } from '@/api/order'
import { boughtAs } from '@/dict/purchaseType'
import { sumOf } from '../core/amounts'
import { only, renamed, without } from '../core/records'
import type { Caller } from '../core/sessions'
import { payeeRow, payeesOf } from '../payments/payees'
import { sources } from '../sample/dictionaries'
import { type Application, formOf } from './applications'
import { papersOf, signedDocument } from './documents'
import { hidden } from './hidden'
import { loanFees, loanOf, loanTerms } from './loan'
import { costOf } from './owed'
import { payeesAmong } from './partnerPayees'
import { partnerState } from './partnership'
import { mayBuyFor } from './purchasing'
import type { Order } from './record'
import { daysHeld, shown } from './shown'
import { orders } from './store'

/** Who sold the car and who owned it, under the names that the purchase form has for them. */
const fields = {
  sellerAddr: 'sellerAddress',
  orginOwnerFlg: 'ownerFlg',
  orginOwnerCerType: 'ownerCerType',
  orginOwnerNm: 'ownerNm',
  orginOwnerIdCard: 'ownerIdCard',
  orginOwnerAddr: 'ownerAddr',
} as const
/**
 * The form's "02" comes out as "C"; a code that isn't listed, or none, gives undefined.
 */
const sellerTypes: Record<string, string> = { '01': 'P', '02': 'C' }
/**
 * The seller's type must follow the spread of the seller, which would otherwise put the form's own
 * code back. A form without a seller counts as an empty one.
 */
const sellerOf = ({ signSaleVo: seller = {} }: Application) => ({
  ...seller,
  ...renamed(seller, fields),
  sellerTyp: sellerTypes[seller.sellerTyp ?? ''],
})

function exchangeOf(order: Order) {
  const { exchange } = order
  // The link is kept with the car that came in and has only the number of the other one. If no
  // order is found under it, the record tells of no exchange.
  const sold = exchange && orders.get(exchange.soldOrderNo)
  if (!sold) return { carReplaceFlg: 'N' }
  return {
    carReplaceFlg: 'Y',
    replaceVinNo: sold.vinNo,
    replaceCarBrand: sold.carBrand,
    replaceCarSellAmt: sold.sale?.buyerPrice,
    replaceCarPurcDdtAmt: exchange.deduction,
  }
}

function partnersOf(order: Order) {
  const { partnership } = order
  if (!partnership) return { partnershipCarFlg: 'N' }
  const { copartnerPayType, partners } = partnership
  const { copartnerSts } = shown(order)
  // Partners who have left are listed too. Their leaving date is taken out of the row, but the
  // state is still worked out from the whole partner.
  const copartnerInfoVoList = partners.map((partner): RecordedPartner => ({
    ...without(partner, 'settlements', 'leftAt', 'isApproved'),
    recInfoList: payeesAmong(partner.recInfoIdList),
    copartnerPayType,
    copStatus: partnerState(copartnerSts, partner),
  }))
  return { partnershipCarFlg: 'Y', copartnerPayType, copartnerInfoVoList }
}

/**
 * Serves both a purchase without a loan and a user who may not see the loan.
 */
const ofLoan = hidden('selfPayAmt', 'totalSelfAmt', 'feeRatio', 'feePerDay', 'buybackPeriod', 'totalFeeAmt', 'loanDays')

function loanPartOf(order: Order) {
  if (order.purcTyp !== boughtAs.joint) return ofLoan
  const loanAmt = loanOf(order)
  // The same number of days is shown and used for the fees, so that the two agree.
  const loanDays = daysHeld(order)
  return {
    ...only(order, 'selfPayAmt', 'totalSelfAmt'),
    ...loanTerms(loanAmt),
    loanDays,
    totalFeeAmt: sumOf(loanFees(loanAmt, loanDays).map(({ feeAmt }) => feeAmt)),
  }
}

const personalPapers = ['143', '144', '152', '175', '179', '180', '222', '223']

/** All that is known of the purchase of a car, as far as the user may see it. */
export function recordedPurchase(order: Order, caller: Caller): RecordedPurchase {
  const form = formOf(order)
  const { purcPrice, purcSignMethod = 'ONLINE', purcCarSourceId = '' } = order
  // An empty string counts as no remarks, just like a missing value.
  const purcRemarkFormParms = (form.purcRemarkFormParms || undefined) as RemarkValues | undefined
  return {
    ...without(form, 'signSaleVo', 'kvrsFileDtoList'),
    ...sellerOf(form),
    ...exchangeOf(order),
    ...partnersOf(order),
    purcPrice,
    purcPayPrice: costOf(order),
    delegateSettleAmt: order.ownerAccProperty === 'PRIVATE' ? purcPrice : undefined,
    purcRemark: purcRemarkFormParms?.remark as string | undefined,
    purcSignMethod,
    purcCarSourceId,
    purcCarSourceName: sources.get(purcCarSourceId)?.sourceName,
    purcRemarkFormParms,
    ossPurcRemarkFormParms: purcRemarkFormParms,
    recInfoList: payeesOf(order.carOrderNo, caller).map((payee) => ({
      ...payeeRow(payee),
      recAcctInfoType: payee.recAcctInfoType,
    })),
    traderPersonFiles: order.ordCarFiles.filter(({ fileType }) => personalPapers.includes(fileType)),
    ordFiles: papersOf(order, '113'),
    ordPurcContractInfoVo: {
      purcContractPath: signedDocument(order, '01'),
      buyerContractPath: signedDocument(order, '03'),
    },
    ...loanPartOf(order),
    ...(!mayBuyFor(order, caller) && { ...ofLoan, ...hidden('purcPrice') }),
  }
}
