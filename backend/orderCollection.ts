import {
  createPos,
  insertRecieve,
  newScanSales,
  oneClickReceComplete,
  posList,
  receDetail,
  receList,
  receListCancel,
  receProof,
  receSuccList,
} from '@/api/orderCollection'
import { type Collection, collect, collections, collectionsOf } from './cars/collections'
import { leftToCollect } from './cars/shown'
import { orderOf } from './cars/store'
import { sumOf } from './core/amounts'
import { answer, refuse } from './core/answer'
import { readGroups } from './core/files'
import { wholeLink } from './core/links'
import { askFor, payAddress } from './core/paying'
import { hasValues, pageOf } from './core/records'
import type { Context } from './core/sessions'
import { proof } from './documents/proof'
import { receivingAccounts } from './sample/accounts'

/** An order for which money is still to come in. */
function owing(carOrderNo: string, context: Pick<Context, 'company'>) {
  const order = orderOf(carOrderNo, context)
  return leftToCollect(order) > 0 ? order : refuse('该订单已无待收金额')
}

answer(oneClickReceComplete, ({ carOrderNo }, { user, ...context }) => {
  const order = orderOf(carOrderNo, context)
  if (order.ordSts !== '10') refuse('订单当前状态不支持该操作')
  collect(order, { receMode: '01', receAmount: leftToCollect(order), paySts: 'S', createBy: user.name })
})

answer(insertRecieve, ({ carOrderNo, accId = '', kvrsFileDtoList, ...receipt }, { user, ...context }) => {
  const order = owing(carOrderNo, context)
  const receAmount = Number(receipt.receAmount)
  if (!(receAmount > 0)) refuse('请输入收款金额')
  const accName = receivingAccounts.get(accId)?.accName
  const files = readGroups(kvrsFileDtoList)
  collect(order, { ...receipt, receAmount, accName, kvrsFileDtoList: files, paySts: 'W', createBy: user.name })
})

function collectionOf(ordNo: string, context: Context) {
  const collection = collections.get(ordNo) ?? refuse('收款记录不存在')
  return { collection, order: orderOf(collection.carOrderNo, context) }
}

const newest = (found: Collection[]) =>
  found.toSorted((a, b) => String(b.createDate).localeCompare(String(a.createDate)))

answer(receList, ({ carOrderNo, paySts, receMode, ...page }, context) =>
  pageOf(newest(collectionsOf(orderOf(carOrderNo, context)).filter(hasValues({ paySts, receMode }))), page),
)

answer(receSuccList, ({ carOrderNo, ...page }, context) => {
  const order = orderOf(carOrderNo, context)
  const received = newest(collectionsOf(order).filter(({ paySts }) => paySts === 'S'))
  return {
    vinNo: order.vinNo,
    receNum: received.length,
    receAmt: sumOf(received.map(({ receAmount }) => receAmount)),
    qryReceProofInfoRspVos: pageOf(received, page),
  }
})

answer(receListCancel, (ordNo, context) => {
  const { collection } = collectionOf(ordNo, context)
  if (collection.paySts !== 'W') refuse('该收款已处理，不能撤回')
  collections.delete(ordNo)
})

answer(receDetail, (ordNo, context) => {
  const { collection, order } = collectionOf(ordNo, context)
  return {
    ...collection,
    carBrand: order.carBrand,
    vinNo: order.vinNo,
    receNm: order.traderName,
    receBankAcctNo: '31050161360000001827',
    receBankAcctNm: '中国建设银行',
    payNm: order.sale?.carBuyerName,
    payBankAcctNo: '6222021001123456789',
    payMode: collection.receMode === '01' ? '05' : '06',
    payBankName: collection.receMode === '01' ? '中国工商银行' : undefined,
    outTradeNo: `20261210${ordNo.slice(-10)}`,
  }
})

answer(receProof, ({ ordNo }, context) => {
  collectionOf(ordNo, context)
  return proof()
})

answer(posList, (_, { company }) => [{ posMercNo: `P${company.id}01`, mercRemarks: `${company.name}收银台` }])

/** Asks the buyer for money, or the dealer himself before a loan is paid out. */
export function askForOrder(
  { carOrderNo, amount, receMode }: { carOrderNo: string; amount: unknown; receMode: string },
  { user, ...context }: Context,
) {
  const order = owing(carOrderNo, context)
  if (!(Number(amount) > 0)) refuse('请输入收款金额')
  // A transfer goes to an account, whose number has digits only.
  return askFor({ '02': 'POS', '10': '62' }[receMode] ?? 'PAY', {
    title: `${order.carBrand}车款`,
    amount: Number(amount),
    onPaid: (receAmount) => collect(order, { receMode, receAmount, paySts: 'S', isProof: 'Y', createBy: user.name }),
  })
}

answer(createPos, ({ carOrderNo, currentAmt: amount }, context) => ({
  orderNo: askForOrder({ carOrderNo, amount, receMode: '02' }, context),
}))

answer(newScanSales, ({ carOrderNo, currentAmt: amount }, context) => ({
  payUrl: wholeLink(payAddress(askForOrder({ carOrderNo, amount, receMode: '07' }, context))),
}))
