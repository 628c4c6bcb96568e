import type { OrderKey } from '@/api/order'
import type { StoredPurchase } from '@/api/purchase'
import { sumOf } from '../core/amounts'
import { coverOf, readGroups } from '../core/files'
import { Records } from '../core/records'
import { carPicture } from '../sample/carPicture'
import { deposits } from '../sample/prePurchases'
import { sampleApplication } from '../sample/purchases'
import { partnersInForm } from './partnership'
import type { Order } from './record'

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

/** What an order takes over of its purchase. */
export function orderPartOf(form: Application, order: Order): Partial<Order> {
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

/** What was paid before a purchase, as its form names it. */
export const namedDeposits = ({ purcDepositOrdNoList = [] }: Application) =>
  purcDepositOrdNoList.flatMap((ordNo) => deposits.get(ordNo) ?? [])

/** What was paid before the purchase and is deducted from its price. */
export const depositsIn = (form: Application) => sumOf(namedDeposits(form).map(({ payAmount }) => payAmount))
export const depositsOf = (order: Order) => namedDeposits(formOf(order))
