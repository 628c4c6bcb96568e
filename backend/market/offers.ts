import type { CarSource } from '@/api/carMarket'
import type { SentFileRecord } from '@/utils/files/fileGroups'
import type { Order } from '../cars/record'
import { orderOf } from '../cars/store'
import { refuse } from '../core/answer'
import { readGroups } from '../core/files'
import { newNumber } from '../core/records'
import type { Caller } from '../core/sessions'
import { now } from '../core/time'
import { staff } from '../sample/staff'
import { isOnSale, ownSource, type Source, sources } from './sources'

/** A car has one source, which can be taken down and put up again. */
const sourceOfCar = ({ carOrderNo }: Order) => sources.find((source) => source.carOrderNo === carOrderNo)

/** Refuses a car that can't be offered, or is offered already. */
export function checkOffer(order: Order) {
  if (!isOnSale(order)) refuse('该车辆不在售，不能上架车源广场')
  if (sourceOfCar(order)?.status === 'UP') refuse('该车辆已在车源广场上架')
}

/** What a new source of a car begins with: what it was offered with before, or what the company marked for dealers. */
export const startOf = (order: Order, price?: string) => {
  const { contactUserId, ...before } = sourceOfCar(order) ?? { price, ordCarFiles: order.ordCarFiles }
  const member = staff.get(contactUserId ?? '')
  return { price: before.price, ordCarFiles: before.ordCarFiles, contactUserId, contactUserName: member?.name }
}

type Sent = Partial<CarSource> & { carOrderNo: string; kvrsFileDtoList?: SentFileRecord[] }

export function offer({ carSourceNo, carOrderNo, kvrsFileDtoList, ...sent }: Sent, caller: Caller) {
  const order = orderOf(carOrderNo, caller)
  const known = carSourceNo ? ownSource(carSourceNo, caller) : sourceOfCar(order)
  const { price = '', contactUserId, status = 'UP' } = sent
  if (!/^(\d+\.?\d{0,4})?$/.test(String(price ?? ''))) refuse('请输入车源广场标价')
  if (contactUserId && staff.get(contactUserId)?.compId !== caller.company.id) refuse('销售对接人不存在')
  const isUpAgain = status === 'UP' && known?.status !== 'UP'
  if (!carSourceNo || isUpAgain) checkOffer(order)
  const source: Source = {
    carSourceNo: known?.carSourceNo ?? newNumber('CY'),
    compId: caller.company.id,
    carOrderNo,
    status,
    price,
    contactUserId,
    ordCarFiles: readGroups(kvrsFileDtoList),
    upTime: isUpAgain ? now() : known!.upTime,
  }
  sources.add(source)
}
