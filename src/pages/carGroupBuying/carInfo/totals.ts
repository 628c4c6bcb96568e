import type { GroupPurchaseCar } from '@/api/groupPurchase'
import { amountOf, money, sumOf } from '@/utils/format'

const numberOf = ({ carInputMethod, carNum }: GroupPurchaseCar) =>
  ({ SG: 1, BT: Math.trunc(amountOf(carNum)) })[carInputMethod] ?? 0

/** What the cars come to, to the cent. */
const total = (cars: GroupPurchaseCar[], price: 'purcPrice' | 'purcServicePrice') =>
  (sumOf(cars.map((car) => Math.round(amountOf(car[price]) * 100) * numberOf(car))) / 100).toFixed(2)

const countOf = (cars: GroupPurchaseCar[]) => sumOf(cars.map(numberOf))

export const summaryOf = (cars: GroupPurchaseCar[]) => `共${countOf(cars)}辆·¥${money(total(cars, 'purcPrice'))}`

export const feeSummaryOf = (cars: GroupPurchaseCar[]) => `服务费：¥${money(total(cars, 'purcServicePrice'))}`

/** The cars as the purchase takes them, with what they come to. Without a car there is nothing. */
export const carsForPurchase = (cars: GroupPurchaseCar[]) =>
  cars.length
    ? {
        carInfoList: cars,
        carInfoMoney: summaryOf(cars),
        sumPurcPrice: total(cars, 'purcPrice'),
        batchPurcServicePrice: total(cars, 'purcServicePrice'),
      }
    : { carInfoList: null, carInfoMoney: '', sumPurcPrice: null, batchPurcServicePrice: null }
