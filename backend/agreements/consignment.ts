import type { ConsignmentSettlement } from '@/api/consignment'
import type { StoredPurchase } from '@/api/purchase'
import { approvals } from '@/dict/approval'
import { contractFor } from '@/dict/contractTypes'
import { at } from '@/dict/orderStatus'
import { money } from '@/utils/format'
import { depositsIn, describe } from '../cars/applications'
import { renewContract } from '../cars/contracts'
import { goOn, isSigned } from '../cars/moves'
import type { Order } from '../cars/record'
import { cardOf } from '../cars/shown'
import { isConsigned } from '../cars/status'
import { sumOf } from '../core/amounts'
import { refuse } from '../core/answer'
import { readGroups } from '../core/files'
import type { Caller } from '../core/sessions'
import { summary } from '../core/summary'
import { type Flow, newestFlow, runningFlow, startFlow } from '../core/workflow'
import { payees, payeesOf } from '../payments/payees'
import { contractTemplates } from '../sample/dictionaries'
import { amend, amendment } from './amending'
import { resigningOf, stateOf } from './resignings'

export const isPurchaseContract = (templateCode = '') =>
  contractTemplates.get(templateCode)?.contractBusiType === contractFor.purchase

/** A consigned car has been sold, and nothing else is being agreed on with its owner. */
function isDue(order: Order) {
  const resigning = resigningOf(order)
  const isBusy =
    runningFlow(approvals.consignment, { carOrderNo: order.carOrderNo }) ?? (resigning && stateOf(resigning) !== 'S')
  return order.ordSts === at.consignmentSettling && isConsigned(order) && !isBusy
}

/** As the purchase of the car; on paper it has no template. */
const purchaseIn = (form: ConsignmentSettlement) => ({
  templateCode: '',
  contractFormParms: '' as const,
  signSaleVo: {},
  ...form,
})

/** What was sent last for a consigned car, if that was withdrawn or refused and its owner still waits for his money. */
export function unsettledPurchase(order: Order): StoredPurchase | undefined {
  const { state = 'S', record } = newestFlow(approvals.consignment, { carOrderNo: order.carOrderNo }) ?? {}
  const form = record?.consignment as ConsignmentSettlement | undefined
  if (!form || order.ordSts !== at.consignmentSettling || ['S', 'TO_AUDIT'].includes(state)) return undefined
  const { purchase, carFiles } = amendment(purchaseIn(form), order)
  return {
    ...purchase,
    carFiles,
    purcOfflineContractFileRspVo: readGroups(form.purcOfflineContractFileDtoList),
    purcDepositOrdNoList: form.purcDepositOrdNoList,
  }
}

/** What whoever approves a settlement is told. */
export function submission(order: Order, consignment: ConsignmentSettlement) {
  const { purcPrice, signSaleVo } = consignment
  const paid = payees.filter(({ orderNo }) => orderNo === order.carOrderNo).map(({ sellerRecName }) => sellerRecName)
  return {
    ...cardOf(order),
    taskSummarize: summary(
      `采购合同价${money(purcPrice)}元`,
      signSaleVo?.sellerName && `卖方${signSaleVo.sellerName}`,
      `收款人${paid.join('、')}`,
    ),
    consignment,
  }
}

/** Has approved what the owner of a sold car gets. */
export function applyForConsignment(order: Order, form: ConsignmentSettlement, caller: Caller) {
  if (!isDue(order)) refuse('订单当前状态不支持该操作')
  if (!(Number(form.purcPrice) > 0)) refuse('请输入采购合同价')
  if (!payeesOf(order.carOrderNo, caller).length) refuse('请完善收款人信息')
  if (form.purcSignMethod === 'ONLINE') {
    if (!form.signSaleVo?.sellerName) refuse('请完善售车人信息')
    if (!isPurchaseContract(form.templateCode)) refuse('请选择电子合同')
  }
  startFlow(approvals.consignment, caller, submission(order, form))
}

/** Only the first time deposits are chosen, which then stay deducted. */
function deduct(order: Order, { purcDepositOrdNoList }: ConsignmentSettlement) {
  if (order.ordPurcInfoFlg !== false) return
  order.paidAmt = sumOf([order.paidAmt, depositsIn({ purcDepositOrdNoList })])
  describe(order, { purcDepositOrdNoList })
}

/** Gives the order what was approved, and a contract that its owner signs if he hasn't signed on paper. */
export function settleConsignment(order: Order, { record }: Flow) {
  const form = record.consignment as ConsignmentSettlement
  if (order.ordSts !== at.consignmentSettling) refuse('订单当前状态不支持该操作')
  deduct(order, form)
  amend(order, purchaseIn(form))
  order.purcSignMethod = form.purcSignMethod === 'ONLINE' ? 'ONLINE' : 'OFFLINE'
  order.ordPurcInfoFlg = true
  renewContract(order, contractFor.purchase, {
    isOnline: form.purcSignMethod === 'ONLINE',
    templateCode: form.templateCode,
    papers: readGroups(form.purcOfflineContractFileDtoList),
    isSignedAnew: true,
  })
  order.sale!.delegateSigned = isSigned(order, contractFor.purchase)
  goOn(order)
}
