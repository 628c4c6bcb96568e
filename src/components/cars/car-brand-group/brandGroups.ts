import type { Amount } from '@/api/amount'
import { amountOf, sumOf } from '@/utils/format'

export interface GroupedCar {
  carBrand?: string
  carModel?: string
  /** "BT": entered in bulk, `carNum` cars of one model */
  carInputMethod?: string
  carNum?: number | string
  purcServicePrice?: Amount
  vinNo?: string
}

interface BrandGroup {
  name: string
  price: number
  fee: number
  count: number
  total: number
  vins: string[]
}

/** Cars of one brand and price together, in the order of each group's first car. */
export function brandGroups(cars: GroupedCar[], priceField: string) {
  const groups = new Map<string, BrandGroup>()
  for (const car of cars) {
    const { carBrand = '', carModel = '', vinNo } = car
    const inBulk = car.carInputMethod === 'BT'
    const sentPrice = String((car as Record<string, unknown>)[priceField])
    const price = amountOf(sentPrice)
    const key = JSON.stringify(inBulk ? [carBrand, carModel, 'BT', sentPrice] : [carBrand, sentPrice])
    const entry = inBulk ? bulk(car, price) : single(car, price)
    const group = groups.get(key)
    if (!group) groups.set(key, entry)
    // Cars of a bulk that come one by one, each with its VIN, are all in the number of the first.
    else if (!inBulk || !vinNo)
      Object.assign(group, { total: sumOf([group.total, entry.total]), count: group.count + entry.count })
    if (vinNo) groups.get(key)!.vins.push(vinNo)
  }
  return [...groups.values()]
}

const single = ({ carBrand = '', purcServicePrice }: GroupedCar, price: number): BrandGroup => ({
  name: carBrand,
  price,
  fee: amountOf(purcServicePrice),
  count: 1,
  total: price,
  vins: [],
})

function bulk(car: GroupedCar, price: number): BrandGroup {
  const group = single(car, price)
  const count = Math.trunc(amountOf(car.carNum))
  const name = [car.carBrand, car.carModel].filter(Boolean).join(' ')
  return { ...group, name, count, total: sumOf([price * count]) }
}
