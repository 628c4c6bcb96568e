/*
 * Builds what pages read of pre-sales and their collections out of the stored record and what is
 * derived at the time of reading. Stored fields are spread first and derived ones after them, so
 * the derived status replaces the stored one under the same name. Nothing is written back.
 */
import type { CollectionDetail, PreSaleCollection, PreSaleOrder } from '@/api/preSale'
import { formOf } from '../cars/applications'
import { shown } from '../cars/shown'
import { orders } from '../cars/store'
import { sumOf } from '../core/amounts'
import { without } from '../core/records'
import type { Caller } from '../core/sessions'
import { newestFlow } from '../core/workflow'
import { receivingBodies } from '../tradeParties/store'
import { cancellation, collectionStatus, isDeductible, statusOf } from './state'
import type { Collection, PreSale } from './store'

/** What the car tells: its model, also when that was entered later, its trade mode, and who receives its money. */
function carPartOf({ carOrderNo = '', carBrandModel }: PreSale, caller: Caller) {
  // A pre-sale without a car looks up the empty number.
  const car = orders.get(carOrderNo)
  // With no car found nothing is spread, so the model typed into the pre-sale stays as it is.
  if (!car) return {}
  const bodies = receivingBodies(caller)
  // The car's own trader comes first, then the first body that the caller has; with no bodies at
  // all, both trader fields stay undefined.
  const trader = bodies.find(({ bodyId }) => bodyId === car.traderId) ?? bodies[0]
  return {
    carBrandModel: carBrandModel || car.carBrand,
    hasOrdFlag: shown(car).hasOrdFlag,
    ownerAccProperty: car.ownerAccProperty,
    traderId: trader?.bodyId,
    traderName: trader?.bodyName,
    brokerId: formOf(car).brokerId,
  }
}

/**
 * Deposits in these states no longer count towards depositAmt.
 */
const givenBack = ['CANCEL', 'REFUNDED']

/**
 * Adds up recAmount, not the net amount. With deposits of 5000 and 3000, the second REFUNDED, only
 * the 5000 counts.
 */
const depositOf = ({ recInfoRspVoList }: PreSale) =>
  sumOf(
    recInfoRspVoList
      .filter(({ recTyp, status }) => recTyp === 'DEPOSIT' && !givenBack.includes(status))
      .map(({ recAmount }) => recAmount),
  )

/**
 * A collection stored as REC_DONE reads DEDUCTEDING once an unfinished sale lists its number, and
 * isDeduct then turns to N.
 */
const shownCollection = (preSale: PreSale, money: Collection): PreSaleCollection => ({
  ...money,
  carBookOrdNo: preSale.carBookOrdNo,
  recvSuccAmt: money.netRecAmount,
  status: collectionStatus(preSale, money),
  isDeduct: isDeductible(preSale, money) ? 'Y' : 'N',
})

/** A collection as its own pages read it. Only its order at the cashier tells what is still due. */
export const collectionDetail = (preSale: PreSale, money: Collection): CollectionDetail => ({
  ...shownCollection(preSale, money),
  id: money.cnlOrdNo ?? money.ordNo,
  carOrderNo: preSale.carBookOrdNo,
  totalAmount: money.recAmount,
})

/** A pre-sale as its pages read it. */
export function shownPreSale(preSale: PreSale, caller: Caller): PreSaleOrder {
  // A pre-sale without a cancellation flow gets undefined for both ids.
  const flow = newestFlow(cancellation, { carBookOrdNo: preSale.carBookOrdNo })
  return {
    ...without(preSale, 'compId', 'bookSellerUserId', 'sellerUserId'),
    ...carPartOf(preSale, caller),
    status: statusOf(preSale),
    depositAmt: depositOf(preSale),
    procInsId: flow?.procInsId,
    ordTaskId: flow?.ordTaskId,
    recInfoRspVoList: preSale.recInfoRspVoList.map((money) => shownCollection(preSale, money)),
  }
}
