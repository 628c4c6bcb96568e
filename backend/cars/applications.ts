import type { OrderKey } from '@/api/order'
import type { StoredPurchase } from '@/api/purchase'
import { approvals } from '@/dict/approval'
import { contractFor } from '@/dict/contractTypes'
import { at } from '@/dict/orderStatus'
import { money } from '@/utils/format'
import { sumOf } from '../core/amounts'
import { refuse } from '../core/answer'
import { coverOf, readGroups } from '../core/files'
import { Records } from '../core/records'
import type { Caller } from '../core/sessions'
import { summary, tradedIn } from '../core/summary'
import { startFlow } from '../core/workflow'
import { movePayees, payPartner } from '../payments/payees'
import { carPicture } from '../sample/carPicture'
import { dropDraft } from '../sample/drafts'
import { deposits } from '../sample/prePurchases'
import { sampleApplication } from '../sample/purchases'
import { renewContract } from './contracts'
import { checkDeduction, exchange, reckon, takenFor } from './exchanges'
import { broughtAlong, partnersInForm } from './joining'
import { endShare } from './leaving'
import { move, type Move } from './moves'
import { costOf } from './owed'
import type { Exchange, Order } from './record'
import { cardOf, isBought } from './shown'
import { checkSigners } from './signers'
import { isConsigned, isOver, reached } from './status'
import { entered, orderOf, orders } from './store'

/** A purchase as its form has sent it. */
export type Application = Omit<StoredPurchase, 'carFiles'>

const applications = new Records<Application & OrderKey>('carOrderNo')

/** What form and order name alike. */
type Alike = Exclude<keyof Application & keyof Order, 'carId' | 'carOrderNo'>

/** What the order itself keeps, by the names that the form has for it. */
const kept: Record<Alike | 'appeColor' | 'purchaser' | 'purcPerson', keyof Order> = {
  vinNo: 'vinNo',
  carBrand: 'carBrand',
  carModelId: 'carModelId',
  carBodyType: 'carBodyType',
  carNo: 'carNo',
  mileage: 'mileage',
  firstLicDt: 'firstLicDt',
  tagIdList: 'tagIdList',
  purcTyp: 'purcTyp',
  ownerAccProperty: 'ownerAccProperty',
  traderId: 'traderId',
  traderName: 'traderName',
  purcPrice: 'purcPrice',
  purcSignMethod: 'purcSignMethod',
  purcCarSourceId: 'purcCarSourceId',
  purcRemarkFormParms: 'purcRemarkFormParms',
  appeColor: 'carColor',
  purchaser: 'purcPersonId',
  purcPerson: 'purcerNickNm',
}

/** The car that the seller buys, if the purchase has named it. */
function exchangeInForm({ exchange }: Order): Partial<Application> {
  if (exchange?.namedBy !== 'purchase') return { carReplaceFlg: 'N' }
  const { soldOrderNo: replaceCarOrderNo, agreed: replaceCarPurcDdtAmt } = exchange
  return { carReplaceFlg: 'Y', replaceCarOrderNo, replaceCarPurcDdtAmt }
}

/** What a car was bought with. Some of it may have changed since; of a sample its record tells the rest. */
export const formOf = (order: Order): Application => ({
  ...(applications.get(order.carOrderNo) ?? sampleApplication(order)),
  ...partnersInForm(order),
  ...exchangeInForm(order),
  ...Object.fromEntries(
    Object.entries(kept).flatMap(([field, own]) => (order[own] === undefined ? [] : [[field, order[own]]])),
  ),
})

/** Keeps what a car is bought with. */
export const keepApplication = ({ carId, carOrderNo }: Order, form: Application) =>
  void applications.add({ ...form, carId, carOrderNo })

/** Adds to what is known of a car. */
export const describe = (order: Order, more: object) => keepApplication(order, { ...formOf(order), ...more })

function orderPartOf(form: Application, order: Order): Partial<Order> {
  const ordCarFiles = readGroups(form.kvrsFileDtoList)
  const { appeColor = '', carBodyType } = form
  return {
    ...Object.fromEntries(Object.entries(kept).map(([field, own]) => [own, form[field as keyof Application]])),
    purcPrice: Number(form.purcPrice),
    purcPayPrice: undefined,
    paidAmt: sumOf([order.paidAmt, depositsIn(form), -depositsIn(formOf(order))]),
    carSellerName: form.signSaleVo?.sellerName,
    ordCarFiles,
    carPic: coverOf(ordCarFiles) ?? order.carPic ?? carPicture(appeColor, carBodyType === '7'),
  }
}

const named = ({ purcDepositOrdNoList = [] }: Application) =>
  purcDepositOrdNoList.flatMap((ordNo) => deposits.get(ordNo) ?? [])

/** What was paid before the purchase and is deducted from its price. */
export const depositsIn = (form: Application) => sumOf(named(form).map(({ payAmount }) => payAmount))
export const depositsOf = (order: Order) => named(formOf(order))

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
  const isOffered =
    order.exchange?.soldOrderNo === soldOrderNo || sold.ordSts === at.entered || reached(sold, at.selling)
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
  if (named(form).some(({ carOrderNo }) => carOrderNo !== order.carOrderNo))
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
