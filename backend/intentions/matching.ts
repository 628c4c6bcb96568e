import type { IntentionMatch } from '@/api/intention'
import type { Order } from '../cars/record'
import { carsOf, shown } from '../cars/shown'
import { orders } from '../cars/store'
import { newNumber } from '../core/records'
import { momentOf } from '../core/time'
import { modelOf } from '../sample/carModels'
import { staff } from '../sample/staff'
import { type Intention, isOpen } from './store'

const gone = ['IN_SALE', 'SOLD', 'ABANDON']

/** The search takes a while: the second time that an intention is read, the unsold cars of its series are there. */
export function look(intention: Intention) {
  if (!isOpen(intention) || ++intention.readings < 2) return
  const { compId, matches, wish } = intention
  for (const { carOrderNo, carModelId, carStatus } of carsOf(compId)) {
    const isKnown = matches.some((match) => match.carOrderNo === carOrderNo)
    if (!isKnown && !gone.includes(carStatus) && modelOf(carModelId)?.carSeriesId === wish.carSeriesId)
      matches.push({ id: newNumber('PP'), carOrderNo, status: '01' })
  }
  if (matches.length) intention.bizSts = '0102'
}

/** What a buyer is told of a car that was found for him. */
export function carFor(match: Intention['matches'][number]): IntentionMatch {
  const order = orders.get(match.carOrderNo) as Order
  const { ordSts, carPic, carBrand, networkPrice, carColor, mileage, purcPersonId, purcerNickNm, ordCrtTm } =
    shown(order)
  return {
    ...match,
    ordSts,
    carPic,
    carBrand,
    networkPrice,
    modelYear: modelOf(order.carModelId)?.modelYear,
    appeColor: carColor,
    mileage,
    purcerNickNm,
    purcerPhone: staff.get(purcPersonId)?.phone ?? '',
    ordCreateTime: momentOf(ordCrtTm),
  }
}
