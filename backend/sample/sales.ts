/*
 * Fills in the sale form for a sample order that has been sold. The buyer's name decides between
 * the details of a person and those of a company, and a few names add instalments or a separate
 * owner. Everything is layered by spreading, so later parts override earlier ones.
 */
import type { StoredSale } from '@/api/sale'
import type { Order, Sale } from '../cars/record'
import { dayIn } from '../core/time'
import { paper, video } from './photos'
import { saleRemark } from './remarks'

const person = {
  sellType: 'P',
  perIdCard: '310110199005140023',
  perPhone: '13917820034',
  address: '上海市杨浦区控江路1688弄12号301室',
  kvrsFileDtoList: [paper('147'), paper('148')],
}
const company = {
  sellType: 'C',
  buyerCompCode: '91320594MA1P400332',
  compPhone: '051262880016',
  address: '苏州工业园区星湖街328号',
  legalNm: '沈国栋',
  legalIdCard: '320502197603110038',
  legalPhone: '13862100456',
  accountNo: '1102020109000012345',
  acctBnk: '中国工商银行',
  acctBrBnk: '中国工商银行苏州工业园区支行',
  accountProvince: '江苏省',
  accountCity: '苏州市',
  kvrsFileDtoList: [paper('153')],
}

/**
 * The loan is the price less the rounded down payment, so both add up exactly: 188,888 gives
 * 56,666 and 132,222.
 */
const byInstalments = ({ buyerPrice }: Sale) => ({
  installmentFlg: 'Y',
  downPayment: Math.round(buyerPrice * 0.3),
  bankLoanAmount: buyerPrice - Math.round(buyerPrice * 0.3),
  installmentLoanDate: dayIn(-10),
  installmentPeriods: '36',
  installmentCompName: '平安银行汽车金融中心',
  installmentRateMonth: '0.35',
  financierNm: '何静',
  saleRebateRatio: '1.5',
  financeRebate: '首年免息',
  kvrsFileDtoList: [...person.kvrsFileDtoList, video('172')],
})
/**
 * Repeats the personal papers because its file list replaces the one from person instead of adding
 * to it.
 */
const newOwner = {
  ownerFlg: 'N',
  ownerCerType: 'PASSPORT',
  ownerNm: '何佳怡',
  ownerIdCard: 'E80317725',
  ownerAddr: '上海市静安区南京西路1266号',
  kvrsFileDtoList: [...person.kvrsFileDtoList, paper('160'), paper('161'), paper('182')],
}
/** What is special about some of the buyers. */
const special: Record<string, (sale: Sale) => object> = { 徐静: byInstalments, 何俊杰: () => newOwner }

/** The sale form of a sample car: what its record tells. */
export function sampleSale({ sale, mileage }: Order): StoredSale {
  // Call it just for orders with a sale; without one the destructuring throws.
  const { carBuyerName: name = '', buyerPrice: sellAmt, sellSignMethod = 'ONLINE', fastSellFlag } = sale!
  const isOnline = sellSignMethod === 'ONLINE'
  const price = {
    sellAmt,
    installmentFlg: 'N',
    sellSignMethod,
    sellRemarkFormParms: saleRemark.oldOrdRemarkFormParms,
  }
  // A fast sale stops here, with price, signing method and remark but no buyer.
  if (fastSellFlag) return price
  // The buyer's extras have to follow the defaults: byInstalments turns installmentFlg from N to
  // Y, and newOwner turns ownerFlg from Y to N. The signing fields after them can't be overridden.
  const form = {
    ...price,
    ...(name.endsWith('公司') ? { ...company, compName: name } : { ...person, perName: name }),
    // Forms send along what they go by themselves.
    pageType: 'sell',
    showSalePerson: false,
    mileage,
    sellCustomerSourceId: sale!.sellCustomerSourceId,
    perCerType: 'IDCARD',
    ownerCerType: 'IDCARD',
    ownerFlg: 'Y',
    ...special[name]?.(sale!),
    legalSignFlg: isOnline ? 'Y' : 'N',
    templateCode: isOnline ? 'M0401' : '',
    sellCarDeposit: sale!.sellDepositContractFlg ? 20_000 : '',
    sellDepositTemplateCode: isOnline && sale!.sellDepositContractFlg ? 'M0411' : '',
  }
  // Returned through a variable, the form escapes the excess property check that TypeScript
  // applies to a returned literal.
  return form
}
