import type { GroupPurchaseCar, GroupPurchaseForm } from '@/api/groupPurchase'
import { contractFor } from '@/dict/contractTypes'
import { at } from '@/dict/orderStatus'
import { keepApplication } from '../cars/applications'
import { carryOut } from '../cars/cancel'
import { replaceContract } from '../cars/contracts'
import { goOn } from '../cars/moves'
import type { Contract, Order } from '../cars/record'
import { isBought } from '../cars/shown'
import { entered, newOrder, orders } from '../cars/store'
import { refuse } from '../core/answer'
import { coverOf } from '../core/files'
import { hasValues } from '../core/lists'
import { newNumber } from '../core/records'
import type { Caller } from '../core/sessions'
import { now } from '../core/time'
import { contractAddress } from '../documents/contracts'
import { carPicture } from '../sample/carPicture'
import { preSales } from '../preSales/store'
import { passOnPayments } from './money'
import { allOrdersOf, carsIn, type GroupPurchase, ordersOf } from './store'

export const newVin = () => `L${newNumber('').slice(1)}`

/** Tells the cars of a purchase apart, also those that were entered together. */
const keyOf = ({ uuid }: GroupPurchaseCar, place: number, nth = 0) => `${uuid ?? place}/${nth}`

/** Whether an order is that of an entry with a VIN. */
export const isOwnCar = (order: Order, car: GroupPurchaseCar) =>
  Boolean(car.uuid) && order.carCtrlEntry === keyOf(car, 0)

/** What an entry tells of each of its cars. */
const cars = ({ form }: GroupPurchase) =>
  (form.carInfoList ?? []).flatMap((car, place) =>
    Array.from({ length: carsIn(car) }, (_, nth) => ({
      car,
      carCtrlEntry: keyOf(car, place, nth),
    })),
  )

/** What a car and its purchase tell of the order. */
function orderPartOf({ form }: GroupPurchase, car: GroupPurchaseCar): Partial<Order> {
  const { carBrand = '', carModelId = '', carBodyType = '', appeColor = '', kvrsFileRespVos: files = [] } = car
  const { ownerAccProperty = '', traderId, traderName, purcCarSourceId, purchaser, purcPerson, signMod } = form
  return {
    carBrand,
    carModelId,
    carBodyType,
    carColor: appeColor,
    carNo: car.carNo,
    mileage: car.mileage,
    firstLicDt: car.firstLicDt,
    ordCarFiles: files,
    carPic: coverOf(files) ?? carPicture(appeColor, carBodyType === '7'),
    purcPrice: Number(car.purcPrice),
    purcRemarkFormParms: car.purcRemarkFormParms,
    ownerAccProperty,
    traderId,
    traderName,
    purcCarSourceId,
    purcPersonId: purchaser,
    purcerNickNm: purcPerson,
    purcSignMethod: signMod === '01' ? 'OFFLINE' : 'ONLINE',
    carSellerName: form.sellerInfo?.sellerName,
  }
}

/** A car can be bought only once, whether by itself or with others. */
export function checkVins({ carCtrlOrdNo }: GroupPurchase, { carInfoList }: GroupPurchaseForm, caller: Caller) {
  const vins = (carInfoList ?? []).flatMap(({ vinNo }) => vinNo || [])
  const isElsewhere = (order: Order) => order.carCtrlOrdNo !== carCtrlOrdNo
  for (const [place, vin] of vins.entries()) {
    if (vins.indexOf(vin) < place) refuse(`车架号${vin}重复`)
    if (isBought(vin, caller, isElsewhere)) refuse(`${vin}已有采购订单`)
  }
}

/** Gives each car its order, or what has changed since it has one. That of a car that is bought no more ends. */
export function giveOrders(purchase: GroupPurchase, caller: Caller) {
  const { carCtrlOrdNo, form } = purchase
  const before = new Map(ordersOf(purchase).map((order) => [order.carCtrlEntry, order]))
  const ended = allOrdersOf(purchase).filter(({ ordSts }) => ordSts === at.cancelled)
  for (const { car, carCtrlEntry } of cars(purchase)) {
    const order =
      before.get(carCtrlEntry) ??
      entered(car.vinNo ?? '', caller) ??
      orders.add({ ...newOrder(caller), vinNo: newVin() })
    if (order.ordSts === at.entered) order.ordSts = at.purchaseSigning
    before.delete(carCtrlEntry)
    Object.assign(order, orderPartOf(purchase, car), { carCtrlOrdNo, carCtrlEntry, isInPurchase: true })
    order.vinNo = car.vinNo || order.vinNo
    const { purcServicePrice: otherPurcFee, kvrsFileRespVos: _, carOrderNo: _none, ...facts } = car
    keepApplication(order, { ...facts, otherPurcFee, signSaleVo: form.sellerInfo, brokerId: form.brokerId })
    const { carSellerName } = order
    for (const earlier of ended.filter(hasValues({ carCtrlEntry, carSellerName })))
      passOnPayments(purchase, earlier, order)
  }
  for (const order of before.values()) carryOut(order, 'purcCancelStatus', { cancelReason: '集采修改' })
  if (purchase.isSigned) signOrders(purchase)
}

const signedContract = ({ carCtrlOrdNo }: GroupPurchase, isOnline: boolean): Contract => ({
  contractBusiType: contractFor.purchase,
  contractName: '车辆集采合同',
  contractId: carCtrlOrdNo,
  contractStatus: 'S',
  contractOssUrl: isOnline ? contractAddress(carCtrlOrdNo) : undefined,
  signSuccTime: now(),
})

/** The photos of a contract on paper. */
export const photosOf = ({ kvrsFileRespVos = [] }: GroupPurchaseForm) =>
  kvrsFileRespVos.filter(({ fileType }) => fileType === '400').flatMap(({ filePathVoList }) => filePathVoList)

/** The photos of a contract that wasn't signed by link. */
function paperOf({ form, signers }: GroupPurchase) {
  const isSignedByLink = signers.length > 0 && signers.every(({ signStatus }) => signStatus === 'S')
  return isSignedByLink ? [] : photosOf(form)
}

/** The contract of a purchase is that of each of its cars. */
export function signOrders(purchase: GroupPurchase) {
  const paper = paperOf(purchase)
  for (const order of ordersOf(purchase)) {
    replaceContract(order, signedContract(purchase, !paper.length), paper)
    goOn(order)
  }
}

/** Changes the VIN of a car, which its purchase and pre-sale name too. */
function changeVin({ form }: GroupPurchase, order: Order, vinNo: string) {
  order.vinNo = vinNo
  const isIts = (car: GroupPurchaseCar, place: number) => car.vinNo && keyOf(car, place) === order.carCtrlEntry
  const car = form.carInfoList?.find(isIts)
  if (car) car.vinNo = vinNo
  const preSale = preSales.get(order.carBookOrdNo ?? '')
  if (preSale) preSale.vinNo = vinNo
}

/** Gives cars other VINs. They may also swap them. */
export function changeVins(purchase: GroupPurchase, changes: { order: Order; vinNo: string }[], caller: Caller) {
  const changed = changes.map(({ order }) => order)
  for (const [place, { vinNo }] of changes.entries()) {
    if (changes.findIndex((other) => other.vinNo === vinNo) < place) refuse(`车架号${vinNo}重复`)
    if (isBought(vinNo, caller, (order) => !changed.includes(order))) refuse(`${vinNo}已有采购订单`)
  }
  for (const { order, vinNo } of changes) changeVin(purchase, order, vinNo)
}
