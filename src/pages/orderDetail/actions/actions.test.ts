/*
 * Checks which actions are offered for orders at many stages. Each order is described once, with
 * its switches, rights and side records, and each action is then checked against all of them. An
 * action that shows up for one order too many fails just like one that is missing. A new order
 * therefore has to be weighed against every row of the table.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test } from 'vitest'
import { useUserStore } from '@/store/user'
import { actionsOf } from './actions'
import type { OrderState } from './orderAction'

const sellerCodes = ['carPurcInfo:car', 'quick:sellcar']

interface Given {
  order: object
  config?: OrderState['config']
  records?: Partial<OrderState['records']>
  codes?: string[]
  edition?: 'CKA'
}

/** Names of what is offered; without rights, switches or side records unless they are given. */
function offered({ order, config = {}, records, codes = [], edition }: Given) {
  // Set on each call, because one test runs through all orders with the same store, and the rights
  // of one must not carry over to the next.
  Object.assign(useUserStore(), { permissions: codes, productCode: edition ?? 'PRO' })
  // What is given is spread last and wins over the defaults. For side records null means there is
  // none, while undefined means it couldn't be read; an explicit undefined replaces the null here.
  const state = {
    order: { purcTyp: '03', ...order },
    config,
    records: { orderConfig: null, preSellInfo: null, partInfoData: null, sellCarData: null, ...records },
    mayWithdraw: true,
  } as OrderState
  // Names are compared, not ids, so the table reads like the action bar.
  return actionsOf(state).map(({ name }) => name)
}

beforeEach(() => setActivePinia(createPinia()))

/**
 * The wildcard right, used where rights shouldn't be what holds an action back.
 */
const everything = ['*:*:*']
/**
 * With all switches on, whatever is still withheld is withheld by the order's state, the rights or
 * the records.
 */
const allSwitches: OrderState['config'] = {
  purcPersonFlg: true,
  sellPersonFlg: true,
  compPayFlg: true,
  mercTransToSellCarFlag: 'Y',
  fastSellFlg: true,
  tempCopartnerFlag: true,
  delegateContractReplSignFlg: true,
  replaceSettleRemindFlag: true,
  allowOneClickPaymentCompletionFlag: true,
}

/** Orders at all stages, also such as offer nothing. */
const orders: Record<string, Given> = {
  loanToConfirm: { order: { ordSts: '04', purcTyp: '01' } },
  loanToSign: { order: { ordSts: '05', purcTyp: '01' }, config: { purcPersonFlg: true } },
  underApproval: { order: { ordSts: '041' }, config: allSwitches, codes: everything },
  toPayByBuyer: {
    order: { ordSts: '07' },
    config: { purcPersonFlg: true, compPayFlg: true, mercTransToSellCarFlag: 'Y' },
  },
  toPayByOthers: { order: { ordSts: '07' }, config: { compPayFlg: true, mercTransToSellCarFlag: 'N' } },
  inStock: { order: { ordSts: '09' }, codes: sellerCodes, config: { fastSellFlg: true } },
  inSmallEdition: { order: { ordSts: '09' }, codes: sellerCodes, edition: 'CKA' },
  notToSell: { order: { ordSts: '09' }, codes: ['carPurcInfo:car'] },
  ownPreSale: { order: { ordSts: '09', carBookOrdNo: 'YS1' }, codes: sellerCodes },
  preSoldByOthers: {
    order: { ordSts: '09', carBookOrdNo: 'YS1' },
    codes: sellerCodes,
    records: { preSellInfo: { preSellCreateBySelf: false } },
  },
  preSellerUnknown: {
    order: { ordSts: '09', carBookOrdNo: 'YS1' },
    codes: everything,
    records: { preSellInfo: undefined },
  },
  configUnknown: { order: { ordSts: '09' }, codes: everything, records: { orderConfig: undefined } },
  cancelling: {
    order: { ordSts: '09', purcCancelStatus: 'P', replContractFlag: true },
    config: allSwitches,
    codes: everything,
  },
  boughtTogether: { order: { ordSts: '07', isInPurchase: true }, config: { purcPersonFlg: true } },
  beingSold: {
    order: { ordSts: '10', replContractFlag: true, transferAddFlg: true },
    config: allSwitches,
    codes: ['other:fee:pay'],
  },
  soldToCancel: { order: { ordSts: '14' }, codes: ['cancel:sell'] },
  cancelled: { order: { ordSts: '16' }, codes: everything },
  paidByPartners: {
    order: { ordSts: '07' },
    config: { tempCopartnerFlag: true },
    records: { partInfoData: { carOrderNo: 'C1', copartnerStatus: '', copartnerPayType: 'COP_PAY' } },
  },
  soldTogether: {
    order: { ordSts: '10', sellTyp: 'BATCH', replContractFlag: true },
    config: allSwitches,
    codes: everything,
  },
}

// The second column names the orders that offer the action, separated by spaces and in the order
// in which they are declared above, since the keys are filtered in that order. 取消采购, for instance,
// is missing for boughtTogether, although its status and switch equal those of toPayByBuyer apart
// from `isInPurchase`. soldTogether has all rights and switches but appears for 补充协议 alone, as a
// batch sale takes nothing else.
test.each([
  ['取消代采', 'loanToConfirm'],
  ['确认代采', 'loanToConfirm'],
  ['签约', 'loanToSign'],
  ['转为待出售', 'toPayByBuyer'],
  ['采购修改', 'toPayByBuyer'],
  ['取消采购', 'loanToSign toPayByBuyer preSellerUnknown configUnknown'],
  ['查看预售单', 'ownPreSale'],
  ['车辆已预售', 'preSoldByOthers'],
  ['预售车辆', 'inStock configUnknown'],
  ['快速售车', 'inStock'],
  ['售车', 'inStock inSmallEdition ownPreSale'],
  ['销售修改', 'beingSold'],
  ['取消出售', 'beingSold soldToCancel'],
  ['补充协议', 'cancelling beingSold soldTogether'],
  ['临时合车', 'underApproval beingSold'],
  ['过户人补录', 'beingSold'],
  ['费用报销', 'preSellerUnknown configUnknown cancelling beingSold cancelled'],
  ['补签采购电子合同', 'underApproval beingSold'],
  ['置换结算提醒', 'underApproval cancelling beingSold'],
  ['一键收款完成', 'beingSold'],
])('%s is offered for no other order than %s', (name, stages) =>
  expect(Object.keys(orders).filter((stage) => offered(orders[stage]!).includes(name))).toEqual(stages.split(' ')),
)
