/*
 * Gathers what is known of a car's sale into one flat record, out of the stored sale form and the
 * sale kept in the order. Buyer and new owner are renamed by tables that have the record's field
 * on the left and the form's on the right. Later spreads replace earlier ones, so the sale's own
 * figures count before the form's, and what is hidden from a user who may not sell for this order
 * has to come last.
 */
import type { Instalments, RecordedSale } from '@/api/fullRecord'
import type { RemarkValues } from '@/api/order'
import type { StoredSale } from '@/api/sale'
import { boughtAs } from '@/dict/purchaseType'
import { only, renamed, without } from '../core/records'
import type { Caller } from '../core/sessions'
import { inDigits } from '../core/time'
import { sources } from '../sample/dictionaries'
import { papersOf, signedDocument } from './documents'
import { hidden } from './hidden'
import { saleFee } from './loan'
import { gainOf } from './owed'
import type { Order } from './record'
import { maySellFor, saleFormOf, tradeInOf } from './sales'

/** The buyer and the new owner, under the names that the sale form has for them. */
const ofBoth = {
  buyerTyp: 'sellType',
  buyerAddr: 'address',
  transOwnerFlg: 'ownerFlg',
  transOwnerCerType: 'ownerCerType',
  transOwnerNm: 'ownerNm',
  transOwnerIdCard: 'ownerIdCard',
  transOwnerAddress: 'ownerAddr',
} as const
const ofPerson = {
  buyerCerType: 'perCerType',
  buyerNm: 'perName',
  buyerIdCard: 'perIdCard',
  buyerTel: 'perPhone',
} as const
/**
 * Shares buyerNm and buyerTel with the table for persons, so only one of the two may be applied to
 * a form.
 */
const ofCompany = {
  buyerNm: 'compName',
  buyerTel: 'compPhone',
  buyerAcctNo: 'accountNo',
  buyerAcctBnk: 'acctBnk',
  buyerAccountProvince: 'accountProvince',
  buyerAccountCity: 'accountCity',
  buyerRecBrBank: 'acctBrBnk',
  buyerCompCode: 'buyerCompCode',
  legalSignFlg: 'legalSignFlg',
  legalNm: 'legalNm',
  legalIdCard: 'legalIdCard',
  legalPhone: 'legalPhone',
} as const
/**
 * Only "C" makes the buyer a company; any other type, or none, is read as a person. With "C",
 * buyerNm is the form's compName, even if perName is filled in as well.
 */
const buyerOf = (form: StoredSale) => ({
  ...renamed(form, ofBoth),
  ...(form.sellType === 'C' ? renamed(form, ofCompany) : renamed(form, ofPerson)),
})

const instalmentFields = [
  'installmentFlg',
  'downPayment',
  'bankLoanAmount',
  'installmentLoanDate',
  'installmentPeriods',
  'installmentCompName',
  'installmentRateMonth',
  'financierNm',
  'saleRebateRatio',
  'financeRebate',
] as const

/** How the buyer pays by instalments, out of a sale or of what else tells it. */
export const instalmentsIn = (form: Instalments) => only(form, ...instalmentFields)

function exchangeOf(order: Order) {
  // Without a car in exchange both names are undefined. As this is asked only once there is a
  // sale, the deduction is what really goes off, not what was agreed.
  const { car, deduction } = tradeInOf(order) ?? {}
  if (!car) return { purcReplaceCarFlg: 'N' }
  const purcReplaceCarInfo = only(car, 'carOrderNo', 'vinNo', 'carBrand', 'purcPrice')
  return { purcReplaceCarFlg: 'Y', purcReplaceCarInfo, replaceCarSellDdtAmt: deduction }
}

/** All that is known of the sale of a car, as far as the user may see it. */
export function recordedSale(order: Order, caller: Caller): RecordedSale | undefined {
  const { sale, sellRemarkFormParms, purcTyp } = order
  // A cancelled sale is no longer found here, even if the order keeps it among its cancelled ones.
  if (!sale) return undefined
  const form = saleFormOf(order)
  const { buyerPrice, totalCarAmt, sellCustomerSourceId = '', sellSignMethod = 'ONLINE' } = sale
  // The form's sellAmt is left out because buyerPrice tells the price. For a quick sale the
  // buyer's part is false, which spreads to nothing. Remarks kept with the order go before those
  // of the form, which count only if the order has none.
  return {
    ...without(form, 'sellAmt', 'kvrsFileDtoList'),
    ...(!sale.fastSellFlag && buyerOf(form)),
    ...exchangeOf(order),
    buyerPrice,
    totalCarAmt,
    deductionAmt: sale.deductionAmt ?? 0,
    totalFeeAmt: purcTyp === boughtAs.joint ? saleFee(buyerPrice).feeAmt : 0,
    shareBenefitAmt: gainOf(order, sale),
    sellDt: inDigits(sale.sellCompleteTime),
    sellSignMethod,
    sellCustomerSourceId,
    sellCustomerSourceName: sources.get(sellCustomerSourceId)?.sourceName,
    ossSellRemarkFormParms: sellRemarkFormParms ?? (form.sellRemarkFormParms as RemarkValues | undefined),
    traderPersonFiles: form.kvrsFileDtoList,
    ordFiles: papersOf(order, '115', '1151'),
    ordSellContractInfoVo: { sellerContractPath: signedDocument(order, '04') },
    ordSellCarDepositContractInfoVo: { sellerContractPath: signedDocument(order, '041') },
    ...(!maySellFor(order, caller) &&
      hidden('buyerPrice', 'installmentFlg', 'totalCarAmt', 'totalFeeAmt', 'shareBenefitAmt', 'sellDt')),
  }
}
