/*
 * Turns a purchase into what its page, the list and the payment view read, and decides whether it
 * fits the list's filter. Car data has two sources: the entries of the form, which exist from the
 * start, and the orders, which approval creates. Counts and prices come from the form, states and
 * order numbers from the orders, and paid amounts from the payments' shares. Results are worked
 * out on each call, so nothing here has to be kept up to date.
 */
import type {
  GroupPurchaseFilter,
  GroupPurchaseOrder,
  GroupPurchasePayCar,
  GroupPurchaseRow,
  PayScene,
} from '@/api/groupPurchase'
import { approvals } from '@/dict/approval'
import { brandsOf } from '../cars/brands'
import type { Order } from '../cars/record'
import { shown } from '../cars/shown'
import { sumOf } from '../core/amounts'
import { withWholeLinks, wholeLink } from '../core/links'
import { holds, isChosen, isInDays, isInRange } from '../core/lists'
import { flows, newestFlow } from '../core/workflow'
import { contractAddress } from '../documents/contracts'
import { carCountOf } from './life'
import { moneyOfCar } from './money'
import { allOrdersOf, carsIn, type GroupPurchase, ordersOf } from './store'

function cancellationOf({ cancellation }: GroupPurchase): GroupPurchaseOrder['carCtrlPurcCancelVo'] {
  // keep and a new submit clear the cancellation, whereas cancel leaves it, so a cancelled
  // purchase still shows its reason files. The flow it names must still exist in flows.
  if (!cancellation) return undefined
  const { procInsId, files } = cancellation
  return { processInsId: procInsId, ordTaskId: flows.get(procInsId)!.ordTaskId, cancelFileRespVoList: files }
}

/** The cars as they were entered, each with the order and picture that it has got since. */
function carsOf(purchase: GroupPurchase) {
  const cars = ordersOf(purchase)
  return purchase.form.carInfoList?.map((car) => {
    // Matched by VIN, so an entry without one stays as it was entered. Its orders got VINs from
    // newVin that the entry doesn't know, and it may stand for several cars.
    const order = car.vinNo && cars.find(({ vinNo }) => vinNo === car.vinNo)
    return order ? { ...car, carOrderNo: order.carOrderNo, carPic: order.carPic } : car
  })
}

/** A purchase as its own page reads it. */
export function recordOf(purchase: GroupPurchase): GroupPurchaseOrder {
  const { carCtrlOrdNo, carCtrlSts, form, signers, isSigned, isApproved } = purchase
  const isOnline = form.signMod === '02'
  // With any other signMod there is no document: the preview map stays empty, contractPath is
  // undefined and the sign flag is 'N' even when the purchase is signed.
  const document = isOnline ? wholeLink(contractAddress(carCtrlOrdNo)) : undefined
  // The form is spread first so that the fields below win over its own, above all carInfoList,
  // which is replaced by the entries with their orders.
  return {
    ...form,
    carCtrlOrdNo,
    carCtrlSts,
    carInfoList: carsOf(purchase),
    contractInfo: signers.length ? [{ signerUrlList: withWholeLinks(signers) }] : [],
    previewContractOssUrlMap: document ? { 19: document } : {},
    contractPath: isSigned ? document : undefined,
    ctrlPurcContractSuccSignFlg: isOnline && isSigned ? 'Y' : 'N',
    ctrlPurcProcessInsId: newestFlow(approvals.groupPurchase, { carOrderNo: carCtrlOrdNo })?.procInsId,
    taskDoneFlag: isApproved,
    ctrlCarInputFlg: allOrdersOf(purchase).length > 0,
    carCtrlPurcCancelVo: cancellationOf(purchase),
  }
}

/** The state of its cars, where they share one. */
function carStatusOf(cars: Order[]) {
  // No orders give an empty set and differing states a larger one; both yield undefined. Three
  // cars in the same state yield that state.
  const states = new Set(cars.map((order) => shown(order).carStatus))
  return states.size === 1 ? [...states][0] : undefined
}

/**
 * inputCarFlg looks at all orders, so it remains 'Y' after they have been cancelled, while
 * carStatus depends on those from ordersOf.
 */
export function rowOf(purchase: GroupPurchase): GroupPurchaseRow {
  const { carCtrlOrdNo, carCtrlSts, createTime, form } = purchase
  const cars = ordersOf(purchase)
  return {
    carCtrlOrdNo,
    carCtrlOrdSts: carCtrlSts,
    carCtrlCarNum: carCountOf(form),
    carCtrlCarPrice: priceOf(purchase),
    carStatus: carStatusOf(cars),
    ownerAccProperty: form.ownerAccProperty,
    carPageVos: brandsOf(form.carInfoList ?? []),
    inputCarFlg: allOrdersOf(purchase).length ? 'Y' : 'N',
    carCtrlPurcUsrName: form.purcPerson,
    carCtrlCreateTime: createTime,
  }
}

/**
 * purcPrice is the price of one car: an entry for 3 cars at 50000 counts as 150000. Service fees
 * aren't included.
 */
const priceOf = ({ form }: GroupPurchase) =>
  sumOf((form.carInfoList ?? []).map((car) => Number(car.purcPrice) * carsIn(car)))

/** Whether a purchase fits the filter of the list. */
export function fits(purchase: GroupPurchase, { carInfo, ...filter }: GroupPurchaseFilter & { carInfo: string }) {
  const { form, carCtrlSts, createTime, finTime } = purchase
  // Both sources are searched. The entries make a purchase findable before it has orders, and the
  // orders add the VINs that newVin made up.
  const cars = [...(form.carInfoList ?? []), ...ordersOf(purchase)]
  const brands = cars.map(({ carBrand }) => carBrand)
  const vins = cars.map(({ vinNo }) => vinNo)
  // Every condition must hold. finTime is undefined until goOnPaying has completed the purchase.
  return (
    holds(carInfo, purchase.carCtrlOrdNo, ...brands, ...vins, form.purcPerson, form.sellerInfo?.sellerName) &&
    isChosen(filter.ownerAccPropertyList, form.ownerAccProperty) &&
    isChosen(filter.carCtrlStsList, carCtrlSts) &&
    isInRange(carCountOf(form), filter.sumPurcCarBegin, filter.sumPurcCarEnd) &&
    isInRange(priceOf(purchase), filter.sumPurcPriceBegin, filter.sumPurcPriceEnd) &&
    holds(filter.carBrandStr, ...brands) &&
    holds(filter.vinNoStr, ...vins) &&
    holds(filter.vinNo, ...vins) &&
    isInDays(createTime, filter.createTimeBegin, filter.createTimeEnd) &&
    isInDays(finTime, filter.finTimeBegin, filter.finTimeEnd)
  )
}

/**
 * Used for the service fee alone, so a car without one shows an empty field; the other amounts
 * keep their 0.
 */
const zeroless = (amount: number) => amount || ''

/** The order of a car with the money that is paid for it. */
export function payCarOf(purchase: GroupPurchase, order: Order): GroupPurchasePayCar {
  // For a price of 80000 with 30000 paid and 20000 applied for, 30000 is left. If the price drops
  // below what was paid, left is 0 and not negative.
  const of = (scene: PayScene) => moneyOfCar(purchase, order, scene)
  const [price, fee] = [of('02'), of('BPSP')]
  // The amounts follow the spread so that they replace any fields of the same name from shown.
  return {
    ...shown(order),
    purcPrice: price.price,
    payedPrice: price.paid,
    payingPrice: price.paying,
    toPayPrice: price.left,
    otherPurcFee: zeroless(fee.price),
    servicePayedPrice: fee.paid,
    servicePayingPrice: fee.paying,
    serviceToPayPrice: fee.left,
  }
}
