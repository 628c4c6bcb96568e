import type { OrderKey } from '@/api/order'
import { approvals } from '@/dict/approval'
import { contractFor } from '@/dict/contractTypes'
import { at } from '@/dict/orderStatus'
import { money } from '@/utils/format'
import { refuse } from '../core/answer'
import { readGroups } from '../core/files'
import type { Caller } from '../core/sessions'
import { summary, tradedIn } from '../core/summary'
import { startFlow } from '../core/workflow'
import { movePayees, payPartner } from '../payments/payees'
import { dropDraft } from '../sample/drafts'
import { type Application, keepApplication, namedDeposits, orderPartOf } from './applications'
import { renewContract } from './contracts'
import { canBeSoldFor, checkDeduction, exchange, reckon, takenFor } from './exchanges'
import { broughtAlong } from './joining'
import { endShare } from './leaving'
import { move, type Move } from './moves'
import { costOf } from './owed'
import type { Exchange, Order } from './record'
import { cardOf, isBought } from './shown'
import { checkSigners } from './signers'
import { isConsigned, isOver } from './status'
import { entered, orderOf, orders } from './store'

function check({ vinNo = '', purcPrice, traderName, carBrand, signSaleVo, ...contract }: Application, order: Order) {
  // Group purchases may know a car by the end of its VIN.
  if (vinNo.length !== 17 && (!vinNo || vinNo !== order.vinNo)) refuse('请输入正确的VIN码')
  if (!(Number(purcPrice || NaN) >= 0)) refuse('请输入采购价')
  if (!traderName || !carBrand || !signSaleVo?.sellerName) refuse('请完善采购信息')
  const isElectronic = signSaleVo.sellerTyp !== '02' || signSaleVo.legalSignFlg === 'Y'
  if (contract.purcSignMethod === 'ONLINE' && isElectronic)
    checkSigners(contract.templateCode ?? '', contract.signerList ?? [])
}

/** The car that a purchase names as bought by its seller. One car alone is taken for it. */
function exchangeIn(form: Application, order: Order, caller: Caller): Omit<Exchange, 'deduction'> | undefined {
  const { carReplaceFlg, replaceCarOrderNo: soldOrderNo, replaceCarPurcDdtAmt } = form
  if (carReplaceFlg !== 'Y' || !soldOrderNo) return undefined
  const sold = orderOf(soldOrderNo, caller)
  // Its sale may have been cancelled since it was chosen.
  const isOffered = order.exchange?.soldOrderNo === soldOrderNo || canBeSoldFor(sold)
  if (!isOffered || isOver(sold) || soldOrderNo === order.carOrderNo) refuse('所选车辆不能置换')
  if (order.exchange?.namedBy === 'sale' && order.exchange.soldOrderNo !== soldOrderNo)
    refuse('该车辆已用于置换其他车辆')
  if ((takenFor(sold) ?? order).carOrderNo !== order.carOrderNo) refuse('所选车辆已有置换车')
  const agreed = Number(replaceCarPurcDdtAmt || 0)
  const { exchange: before } = order
  // What was agreed before holds even if some of it can't be taken off any more, but not beyond the price.
  if (agreed !== before?.agreed || agreed > costOf(order)) checkDeduction(agreed, order, sold)
  // A purchase that says the same leaves the link to its sale.
  return { soldOrderNo, agreed, namedBy: agreed === before?.agreed ? before.namedBy : 'purchase' }
}

/** What whoever approves a purchase is told. */
export const submission = (order: Order) => ({
  ...cardOf(order),
  taskSummarize: summary(
    `采购价${money(order.purcPrice)}元`,
    isConsigned(order) && '寄售',
    tradedIn(order.exchange?.deduction),
    order.carSellerName && `卖方${order.carSellerName}`,
  ),
})

/** Puts what was sent into the order, with those who are paid for the car, and has it approved. */
export function submitPurchase(order: Order, form: Application, caller: Caller, as: Move) {
  check(form, order)
  if (namedDeposits(form).some(({ carOrderNo }) => carOrderNo !== order.carOrderNo))
    refuse('预采抵扣信息有更新，请核对后再提交')
  const partnership = form.carPartnerInfoUptFlg === 'N' ? order.partnership : broughtAlong(order, form, caller)
  const changes = { ...orderPartOf(form, order), partnership }
  const link = exchangeIn(form, { ...order, ...changes }, caller)
  move(order, as, changes)
  orders.add(order)
  partnership?.partners.filter(({ leftAt }) => leftAt).forEach(endShare)
  const { carOrderNo, ordSts } = order
  // What a sale has agreed holds, unless the purchase says otherwise.
  if (link || order.exchange?.namedBy === 'purchase') exchange(order, link)
  else reckon(order)
  if (ordSts === at.purchaseInApproval) {
    renewContract(order, contractFor.purchase, {
      isOnline: form.purcSignMethod === 'ONLINE',
      templateCode: form.templateCode,
      others: form.signerList,
      papers: readGroups(form.purcOfflineContractFileDtoList),
      isSignedAnew: form.resignPurcContractFlg === 'Y',
    })
    startFlow(approvals.purchase, caller, submission(order))
  }
  keepApplication(order, form)
  movePayees(form.recInfo, carOrderNo, caller)
  if (form.carPartnerInfoUptFlg !== 'N') payPartner(order, caller)
  dropDraft(form, caller)
  return { carOrderNo }
}

/** The manager may do for everybody what only who bought or sold the car may do. */
export const mayBuyFor = ({ purcPersonId }: Order, { user }: Caller) => user.manager || purcPersonId === user.id

/** Sends the purchase of an order once more, which only who buys the car may. */
export function resubmitPurchase(form: Application & OrderKey, caller: Caller, as: Move) {
  const order = orderOf(form.carOrderNo, caller)
  if (!mayBuyFor(order, caller)) refuse('只有采购员可以修改采购信息')
  // Another car that is entered or bought already has an order of its own.
  const { vinNo = '' } = form
  if (vinNo !== order.vinNo && (entered(vinNo, caller) || isBought(vinNo, caller))) refuse('该车辆已有采购订单')
  return submitPurchase(order, form, caller, as)
}
