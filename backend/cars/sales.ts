import type { OrderKey } from '@/api/order'
import type { SaleApplication, StoredSale } from '@/api/sale'
import { approvals } from '@/dict/approval'
import { contractFor } from '@/dict/contractTypes'
import { at } from '@/dict/orderStatus'
import { money } from '@/utils/format'
import { sumOf } from '../core/amounts'
import { refuse } from '../core/answer'
import { readGroups } from '../core/files'
import { wholeLink } from '../core/links'
import { newNumber, Records, without } from '../core/records'
import type { Caller } from '../core/sessions'
import { summary, tradedIn } from '../core/summary'
import { now } from '../core/time'
import { startFlow } from '../core/workflow'
import { contractAddress } from '../documents/contracts'
import { isKeptByOthers } from '../preSales/cars'
import { deductionsIn } from '../preSales/deductions'
import { dropDraft } from '../sample/drafts'
import { sampleSale } from '../sample/sales'
import { formOf } from './applications'
import { renewContract } from './contracts'
import { checkDeduction, exchange, reckon, takenFor } from './exchanges'
import { move, type Move, nextOf } from './moves'
import type { Order, Sale } from './record'
import { cardOf } from './shown'
import { checkSigners } from './signers'
import { isOver, reached } from './status'
import { orderOf } from './store'

/** A sale as some form has sent it. */
export type SaleForm = Partial<SaleApplication> & { applySellType?: string }

const applications = new Records<StoredSale & OrderKey>('carOrderNo')

/** What a car was sold with. Its customer source may have changed since, and the car that is taken in exchange. */
export function saleFormOf(order: Order): StoredSale {
  if (!order.sale) return {}
  const { sellCustomerSourceId, toDeductRecOrdList, replaceCarSellDdtAmt } = order.sale
  const car = takenFor(order)
  return {
    ...(applications.get(order.carOrderNo) ?? sampleSale(order)),
    sellCustomerSourceId,
    toDeductRecOrdList,
    carReplaceFlg: car ? 'Y' : 'N',
    purcReplaceCarOrderNo: car?.carOrderNo,
    replaceCarSellDdtAmt,
  }
}

/** Who brokers a car. Its sale may name another one than its purchase did, or none. */
export const brokerIn = (order: Order) => saleFormOf(order).brokerId ?? formOf(order).brokerId

/** Keeps what a car is sold with. */
export const keepSale = ({ carOrderNo }: Order, form: StoredSale) => void applications.add({ ...form, carOrderNo })

/** Adds to what is known of a sale. */
export const describeSale = (order: Order, more: object) => keepSale(order, { ...saleFormOf(order), ...more })

/** The car that is taken in part payment, and whether its own purchase has made the link. */
export function tradeInOf(order: Order) {
  const car = takenFor(order)
  if (!car) return undefined
  const { namedBy, agreed, deduction } = car.exchange!
  return { car, isFixed: namedBy === 'purchase', deduction: order.sale ? deduction : agreed }
}

/** Answers the car that the form names. It must know of one that a purchase has linked meanwhile. */
export function checkTradeIn(order: Order, form: SaleForm, caller: Caller) {
  const named = form.carReplaceFlg === 'Y' ? (form.purcReplaceCarOrderNo ?? '') : undefined
  const link = tradeInOf(order)
  if (link?.isFixed && named !== link.car.carOrderNo) refuse('置换车信息已变更，请核对后重新提交', 'ORD30057')
  if (named === undefined || link?.isFixed) return undefined
  const car = orderOf(named, caller)
  if (car === link?.car) return car
  const isTaken = car.exchange ?? car.isInPurchase
  if (car === order || isOver(car) || reached(car, at.saleInApproval) || isTaken) refuse('该车辆不能作为置换车')
  return car
}

const isPositive = (amount: unknown) => Number(amount || 0) > 0
const isQuick = ({ applySellType }: SaleForm) => Boolean(applySellType?.startsWith('04'))

/** A quick sale doesn't ask about the car in exchange, and takes the one that a purchase has linked. */
function linkFor(order: Order, form: SaleForm): SaleForm | undefined {
  const link = isQuick(form) && tradeInOf(order)
  if (!link || !link.isFixed) return undefined
  return { carReplaceFlg: 'Y', purcReplaceCarOrderNo: link.car.carOrderNo }
}

/** What form and sale name alike. */
type Alike = Exclude<keyof SaleForm & keyof Sale, 'toDeductRecOrdList'>

function saleOf(form: SaleForm, order: Order): Sale & Record<Alike, unknown> {
  const { totalCarAmt = 0, deductionAmt = 0 } = order.sale ?? {}
  const deductions = deductionsIn(form, order)
  return {
    ordCnlMainNo: newNumber('SK'),
    appliedAt: now(),
    ...order.sale,
    buyerPrice: Number(form.sellAmt),
    sellRecTotalAmt: sumOf([form.sellAmt!, form.sellCarOtherFee || 0]),
    replaceCarSellDdtAmt: undefined,
    totalCarAmt: sumOf([totalCarAmt, -deductionAmt, deductions.deductionAmt ?? 0]),
    ...deductions,
    sellPersonId: form.salesperson!,
    sellerNickNm: form.salePerson!,
    carBuyerName: form.sellType === 'C' ? form.compName : form.perName,
    sellCustomerSourceId: form.sellCustomerSourceId,
    sellSignMethod: form.sellSignMethod === 'OFFLINE' ? 'OFFLINE' : 'ONLINE',
    sellDepositContractFlg: isPositive(form.sellCarDeposit) && Boolean(form.sellDepositTemplateCode),
    fastSellFlag: isQuick(form),
  }
}

function check({ sellAmt, salesperson, sellSignMethod, sellType, perName, compName, ...form }: SaleForm) {
  if (!isPositive(sellAmt)) refuse('请输入售价')
  if (!salesperson) refuse('请选择销售员')
  if (isQuick(form) || sellSignMethod !== 'ONLINE') return
  const isCompany = sellType === 'C'
  if (!(isCompany ? compName : perName)) refuse('请完善买方信息')
  if (isCompany && form.legalSignFlg !== 'Y') return
  if (!form.templateCode) refuse('请选择电子合同')
  checkSigners(form.templateCode, form.sellSignerList ?? [])
  if (form.sellDepositTemplateCode) checkSigners(form.sellDepositTemplateCode, form.sellDepositSignerList ?? [])
}

/** What whoever approves a sale is told. */
export function submission(order: Order) {
  const { buyerPrice, carBuyerName, replaceCarSellDdtAmt } = order.sale!
  return {
    ...cardOf(order),
    taskSummarize: summary(
      `售价${money(buyerPrice)}元`,
      tradedIn(replaceCarSellDdtAmt),
      carBuyerName && `买方${carBuyerName}`,
    ),
  }
}

/** Sent with a sale, but not kept with it. */
const onlySent = [
  'sellContractSignFlg',
  'resignSellContractFlg',
  'contractType',
  'draftId',
  'sellOfflineContractFileDtoList',
] as const

/** Puts what was sent into the order and has it approved where the status says so. */
export function submitSale(order: Order, sent: SaleForm, caller: Caller, as: Move, changes: Partial<Order> = {}) {
  if (order.sale?.carBatchSellNo) refuse('该车辆属于批量出售单，请在批量出售单中修改')
  // Of a car that is sold already, the form is no more to blame.
  nextOf(order, as)
  // A colleague may have promised it to his buyer meanwhile.
  if (order.ordSts === at.toSell && isKeptByOthers(order, caller)) refuse('该车辆已被预售')
  const form = { ...sent, ...linkFor(order, sent) }
  check(form)
  const car = checkTradeIn(order, form, caller)
  const { ownerAccProperty = order.ownerAccProperty, tagIdList = order.tagIdList } = form
  const sellRemarkFormParms = (form.sellRemarkFormParms || undefined) as Order['sellRemarkFormParms']
  const changed = { ...order, ...changes }
  const sale = saleOf(form, changed)
  const agreed = Number(form.replaceCarSellDdtAmt || 0)
  // Who changes a sale can't change what was taken off.
  if (car && agreed !== tradeInOf(order)?.deduction) checkDeduction(agreed, car, { sale })
  // Where it goes by itself depends on the contracts.
  const signed = { ...changed, sale }
  renew(signed, form)
  const { contractInfoList, contractOfflineFiles } = signed
  move(order, as, {
    ...changes,
    ownerAccProperty,
    tagIdList,
    sellRemarkFormParms,
    sale,
    contractInfoList,
    contractOfflineFiles,
  })
  const before = takenFor(order)
  if (before?.exchange!.namedBy === 'purchase') reckon(before)
  else if (before && before !== car) exchange(before)
  if (car) exchange(car, { soldOrderNo: order.carOrderNo, agreed, namedBy: 'sale' })
  if (order.ordSts === at.saleInApproval) startFlow(approvals.sale, caller, submission(order))
  const stored = without(form, ...onlySent)
  keepSale(order, { ...stored, kvrsFileDtoList: readGroups(form.kvrsFileDtoList) })
  dropDraft(form, caller)
}

/** The manager may do for everybody what only who sells the car may do. */
export const maySellFor = ({ sale }: Order, { user }: Caller) => user.manager || sale?.sellPersonId === user.id

/** What a sale form tells of a car that is still to be bought. */
const carFields = [
  'carCatetory',
  'vinNo',
  'carBrandModel',
  'carNo',
  'carVehicleType',
  'registrationNo',
  'carBrand',
  'carModelId',
  'carGuidePrice',
  'appeColor',
  'mileage',
  'firstLicDt',
  'carProp',
  'fuelTyp',
  'carBodyType',
  'engineNo',
  'traderId',
  'traderName',
  'traderTyp',
] as const

export const carPartOf = (form: object) =>
  Object.fromEntries(Object.entries(form).filter(([field]) => (carFields as readonly string[]).includes(field)))

/** Some forms send their paper among the photos, others by itself. A deposit on paper is signed by itself. */
function renew(order: Order, form: SaleForm) {
  const { sellSignMethod, templateCode, resignSellContractFlg, resignSellDepositFlg } = form
  const { fastSellFlag, sellDepositContractFlg } = order.sale!
  const isOnline = sellSignMethod === 'ONLINE' && !fastSellFlag
  const photos = readGroups(form.kvrsFileDtoList).filter(({ fileType }) => fileType === '115')
  const papers = photos.length ? photos : readGroups(form.sellOfflineContractFileDtoList)
  const isSignedAnew = resignSellContractFlg === 'Y'
  renewContract(order, contractFor.sale, { isOnline, templateCode, others: form.sellSignerList, papers, isSignedAnew })
  if (!isOnline) return
  const others = form.sellDepositSignerList
  const deposit = { isOnline, others, papers: [], isSignedAnew: resignSellDepositFlg === 'Y' }
  renewContract(order, contractFor.saleDeposit, {
    ...deposit,
    templateCode: sellDepositContractFlg ? form.sellDepositTemplateCode : '',
  })
}

/** Draws up the contract that a sale would have. */
export function previewOf(form: SaleApplication) {
  const { contractType, templateCode, sellDepositTemplateCode } = form
  if (!(contractType === '041' ? sellDepositTemplateCode : templateCode)) refuse('请选择电子合同')
  return { eqbFileDownloadUrl: wholeLink(contractAddress(newNumber('YL'))) }
}
