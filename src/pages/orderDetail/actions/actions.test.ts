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
  Object.assign(useUserStore(), { permissions: codes, productCode: edition ?? 'PRO' })
  const state = {
    order: { purcTyp: '03', ...order },
    config,
    records: { orderConfig: null, preSellInfo: null, partInfoData: null, sellCarData: null, ...records },
    mayWithdraw: true,
  } as OrderState
  return actionsOf(state).map(({ name }) => name)
}

beforeEach(() => setActivePinia(createPinia()))

const everything = ['*:*:*']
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
const preSoldByOthers = { preSellInfo: { preSellCreateBySelf: false } }

test.each<[string, Given, string]>([
  ['a loan to confirm', { order: { ordSts: '04', purcTyp: '01' } }, '取消代采 确认代采'],
  ['a loan to sign', { order: { ordSts: '05', purcTyp: '01' }, config: { purcPersonFlg: true } }, '签约 取消采购'],
  [
    'a purchase under approval',
    { order: { ordSts: '041' }, config: allSwitches, codes: everything },
    '临时合车 补签采购电子合同 置换结算提醒',
  ],
  [
    'a car to be paid, for its buyer',
    { order: { ordSts: '07' }, config: { purcPersonFlg: true, compPayFlg: true, mercTransToSellCarFlag: 'Y' } },
    '转为待出售 采购修改 取消采购',
  ],
  [
    'a car to be paid, for others',
    { order: { ordSts: '07' }, config: { compPayFlg: true, mercTransToSellCarFlag: 'N' } },
    '',
  ],
  [
    'a car in stock',
    { order: { ordSts: '09' }, codes: sellerCodes, config: { fastSellFlg: true } },
    '预售车辆 快速售车 售车',
  ],
  ['a car in stock in the small edition', { order: { ordSts: '09' }, codes: sellerCodes, edition: 'CKA' }, '售车'],
  ['a car in stock, for who may not sell', { order: { ordSts: '09' }, codes: ['carPurcInfo:car'] }, ''],
  ['a car of an own pre-sale', { order: { ordSts: '09', carBookOrdNo: 'YS1' }, codes: sellerCodes }, '查看预售单 售车'],
  [
    'a car that others have pre-sold',
    { order: { ordSts: '09', carBookOrdNo: 'YS1' }, codes: sellerCodes, records: preSoldByOthers },
    '车辆已预售',
  ],
  [
    'a car of which isn’t known who has pre-sold it',
    { order: { ordSts: '09', carBookOrdNo: 'YS1' }, codes: everything, records: { preSellInfo: undefined } },
    '取消采购 费用报销',
  ],
  [
    'a car whose configuration isn’t known',
    { order: { ordSts: '09' }, codes: everything, records: { orderConfig: undefined } },
    '预售车辆 取消采购 费用报销',
  ],
  [
    'a car whose cancellation waits for approval',
    { order: { ordSts: '09', purcCancelStatus: 'P', replContractFlag: true }, config: allSwitches, codes: everything },
    '补充协议 费用报销 置换结算提醒',
  ],
  [
    'a car that is bought together with others',
    { order: { ordSts: '07', isInPurchase: true }, config: { purcPersonFlg: true } },
    '',
  ],
  [
    'a car being sold',
    {
      order: { ordSts: '10', replContractFlag: true, transferAddFlg: true },
      config: allSwitches,
      codes: ['other:fee:pay'],
    },
    '销售修改 取消出售 补充协议 临时合车 过户人补录 费用报销 补签采购电子合同 置换结算提醒 一键收款完成',
  ],
  ['a sold car, for who may cancel', { order: { ordSts: '14' }, codes: ['cancel:sell'] }, '取消出售'],
  ['a cancelled order', { order: { ordSts: '16' }, codes: everything }, '费用报销'],
  [
    'a car paid by its partners',
    {
      order: { ordSts: '07' },
      config: { tempCopartnerFlag: true },
      records: { partInfoData: { carOrderNo: 'C1', copartnerStatus: '', copartnerPayType: 'COP_PAY' } },
    },
    '',
  ],
  [
    'a car sold together with others',
    { order: { ordSts: '10', sellTyp: 'BATCH', replContractFlag: true }, config: allSwitches, codes: everything },
    '补充协议',
  ],
])('%s', (_, given, names) => expect(offered(given).join(' ')).toBe(names))
