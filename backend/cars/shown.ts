import { at, type OrderStatus } from '@/dict/orderStatus'
import { unconfirmedAmount } from '../collections/receipts'
import { sumOf } from '../core/amounts'
import { newestFirst } from '../core/lists'
import { allOwn, without } from '../core/records'
import type { Caller } from '../core/sessions'
import { dayOf } from '../core/time'
import { reportFlags } from '../queries/reportLogs'
import { namesOf } from '../sample/carModels'
import { companies } from '../sample/people'
import { saleContractsOf } from '../signings/store'
import { isPaid, leftToPay, paidToSeller } from './owed'
import { partnershipState } from './partnership'
import type { Order, Sale } from './record'
import { isOver, reached } from './status'
import { orders } from './store'
import { maintainStsOf } from './workOrders'

/** What the buyer has still to pay, but for what waits to be confirmed. In a batch nobody knows which car that is for. */
function leftToCollect({ sellRecTotalAmt, totalCarAmt, carBatchSellNo, ordCnlMainNo }: Sale) {
  const waiting = carBatchSellNo ? 0 : unconfirmedAmount(ordCnlMainNo)
  return Math.max(0, sumOf([sellRecTotalAmt, -totalCarAmt, -waiting]))
}

const isStandard = ({ compId }: Order) => companies.get(compId)!.productCode === 'STD'

function carStatusOf(order: Order) {
  if (order.ordSts === at.entered) return 'ENTER'
  if (order.ordSts === at.done) return 'SOLD'
  if (isOver(order)) return 'ABANDON'
  // There a sale is no more than its contract.
  if (isStandard(order)) return saleContractsOf(order).length ? 'IN_SALE' : 'TO_SALE'
  if (reached(order, at.saleInApproval)) return 'IN_SALE'
  return reached(order, at.toSell) ? 'TO_SALE' : 'PURCHASING'
}

/** There the status follows the contracts too. */
const standardStatuses: Record<string, OrderStatus> = { TO_SALE: at.toSell, IN_SALE: at.selling }

const stages: Record<string, string> = { SOLD: '30', ABANDON: '30', TO_SALE: '20', IN_SALE: '20' }

function paymentOf(order: Order) {
  if (isOver(order)) return 'N'
  if (isPaid(order)) return 'S'
  return paidToSeller(order) ? 'P' : 'U'
}

const daysBetween = (from: string, until: number) => Math.floor((until - Date.parse(from)) / 86_400_000)
const daysSince = (date: string) => daysBetween(date, Date.now())

export const boughtOn = ({ purcCompleteTime, ordCrtTm }: Order) => purcCompleteTime ?? dayOf(ordCrtTm)

/** How long the company has had a car, or had it until it was sold. */
export function daysHeld(order: Order) {
  const soldOn = order.sale?.sellCompleteTime
  return daysBetween(boughtOn(order), soldOn ? Date.parse(soldOn) : Date.now())
}

/** A car that stands there isn't in stock any more. */
const gone = ['OUTBOUND', 'ABOLISH']

/** What follows from the status of an order, unless the company has said otherwise. */
function derived(order: Order) {
  const { ordSts, sale, inventorySts } = order
  const carStatus = carStatusOf(order)
  const ordStage = stages[carStatus] ?? '10'
  // A sold car stands there until somebody hands it out.
  const status = inventorySts ?? (ordStage === '20' || carStatus === 'SOLD' ? 'STORAGE' : 'NOT_MARK')
  return {
    productCode: companies.get(order.compId)!.productCode,
    carStatus,
    ordSts: (isStandard(order) && standardStatuses[carStatus]) || ordSts,
    ordStage,
    hasOrdFlag: order.hasOrdFlag ?? (ordSts === at.entered ? 'N' : 'Y'),
    carBookSts: order.carBookOrdNo ? 'RESERVED' : 'NOT_BOOKED',
    inventorySts: status,
    inventoryDays: ordStage === '20' && !gone.includes(status) ? daysSince(order.enterTime!) : undefined,
    maintainSts: maintainStsOf(order),
    maintainPersonId: order.workOrders?.at(-1)?.mtPersonId,
    recheckSts: order.recheckSts ?? 'NOT_INIT',
    copartnerSts: partnershipState(carStatus, order.partnership),
    carHandoverFlg: order.carHandoverFlg ?? 'N',
    ...reportFlags(order),
    carEndorseSts: order.carEndorseSts ?? (reached(order, at.paying) ? 'TO_COMMIT' : 'INIT'),
    carTransSts: sale?.carTransSts ?? (reached(order, at.selling) ? 'TO_COMMIT' : 'INIT'),
    purcPaySts: paymentOf(order),
    notPayAmount: leftToPay(order),
    collectedAmt: sale && reached(order, at.selling) ? leftToCollect(sale) : 0,
    sellTyp: sale?.sellTyp ?? 'SINGLE',
    checkoutStatus: sale?.checkoutStatus ?? 'N',
    delegateContractFlg: ordSts === at.consignmentSettling && order.ordPurcInfoFlg !== false && !sale?.delegateSigned,
  }
}

type Derived = ReturnType<typeof derived>

type Hidden = 'sale' | 'workOrders' | 'partnership' | 'exchange' | 'cancelledSales'

/** An order as lists and pages read it: its record, its sale, and all that follows from its status. */
export type ShownOrder = Omit<Order & Partial<Sale>, Hidden | keyof Derived> & Derived

export function shown(whole: Order): ShownOrder {
  const { sale, ...order } = without(whole, 'workOrders', 'partnership', 'exchange', 'cancelledSales')
  return { ...order, ...sale, ...namesOf(order.carModelId), ...derived(whole) }
}

/** The cars of a company as lists show them. */
export const carsOf = (compId: string) => orders.filter((order) => order.compId === compId).map(shown)

/** Whether the company has a car, or is about to have it; one that was only entered is known at least. */
export function isKept(order: Order) {
  const { carStatus, inventorySts } = shown(order)
  return !['SOLD', 'ABANDON'].includes(carStatus) && inventorySts !== 'ABOLISH'
}

/** A car that is still the company's own, or about to be, can't be bought once more. */
export const isBought = (vinNo: string, caller: Caller, counts: (order: Order) => boolean = () => true) =>
  allOwn(orders, caller).some(
    (order) => order.vinNo === vinNo && order.ordSts !== at.entered && counts(order) && isKept(order),
  )

/** The company's order for a VIN. A car that came back has the newest of them. */
export const carByVin = (vin: string, caller: Caller) =>
  newestFirst(allOwn(orders, caller), 'ordCrtTm').find(
    (order) => order.vinNo === vin.toUpperCase() && shown(order).carStatus !== 'ABANDON',
  )

/** The same of several cars, by the first of them. */
export const cardOfSeveral = ({ carBrand, carPic }: Partial<Pick<Order, 'carBrand' | 'carPic'>>, carNum: number) => ({
  carModel: carNum > 1 ? `${carBrand}等${carNum}台` : carBrand,
  carPicUrl: carPic,
  carNum,
})

/** What the card of an approval shows of the car. */
export function cardOf(car: Pick<Order, 'carOrderNo' | 'vinNo' | 'carBrand' | 'carPic'>) {
  const { carOrderNo, vinNo, carBrand: carModel, carPic: carPicUrl } = car
  return { carOrderNo, vinNo, carModel, carPicUrl }
}
