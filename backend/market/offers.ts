import type { CarSource } from '@/api/carMarket'
import type { FileRecord } from '@/api/files'
import { canBeOffered } from '../cars/onSale'
import type { Order } from '../cars/record'
import { shown } from '../cars/shown'
import { stockOf } from '../cars/stock'
import { orderOf } from '../cars/store'
import { refuse } from '../core/answer'
import { readGroups } from '../core/files'
import { newNumber, only } from '../core/records'
import type { Caller } from '../core/sessions'
import { now } from '../core/time'
import { staff } from '../sample/staff'
import { carOf, ownSource, shownSource, sources } from './sources'

/** A car has one source, which can be taken down and put up again. */
const sourceOfCar = ({ carOrderNo }: Order) => sources.find((source) => source.carOrderNo === carOrderNo)

/** Refuses a car that can't be offered, or is offered already. */
export function checkOffer(order: Order) {
  if (!canBeOffered(shown(order))) refuse('该车辆不在售，不能上架车源广场')
  if (sourceOfCar(order)?.status === 'UP') refuse('该车辆已在车源广场上架')
}

/** What a new source of a car begins with: what it was offered with before, or what the company marked for dealers. */
export function startOf(order: Order): Partial<CarSource> {
  const before = sourceOfCar(order)
  if (before) return only(shownSource(before), 'price', 'ordCarFiles', 'contactUserId', 'contactUserName')
  return { price: stockOf(order).prices.carSourceMarkedPrice, ordCarFiles: order.ordCarFiles }
}

type Sent = Partial<CarSource> & { carOrderNo: string; kvrsFileDtoList?: FileRecord[] }

export function offer({ carSourceNo, carOrderNo, kvrsFileDtoList, ...sent }: Sent, caller: Caller) {
  const order = carSourceNo ? carOf(ownSource(carSourceNo, caller)) : orderOf(carOrderNo, caller)
  const known = sourceOfCar(order)
  const { price = '', contactUserId, status = 'UP' } = sent
  if (!/^(\d+\.?\d{0,4})?$/.test(String(price ?? ''))) refuse('请输入车源广场标价')
  if (contactUserId && staff.get(contactUserId)?.compId !== caller.company.id) refuse('销售对接人不存在')
  const goesUp = !known || (status === 'UP' && known.status === 'DOWN')
  if (!carSourceNo || goesUp) checkOffer(order)
  sources.add({
    carSourceNo: known?.carSourceNo ?? newNumber('CY'),
    ...only(order, 'compId', 'carOrderNo'),
    status,
    price,
    contactUserId,
    ordCarFiles: readGroups(kvrsFileDtoList),
    upTime: goesUp ? now() : known.upTime,
  })
}
