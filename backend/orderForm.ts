import { carReplaceList, qryReplaceCarInfo, type ReplacementQuery } from '@/api/orderForm'
import type { StoredPurchase } from '@/api/purchase'
import type { Amount } from '@/utils/format'
import { reached, type ShownOrder } from './cars/shown'
import { carsOf, orderOf, orders } from './cars/store'
import { answer } from './core/answer'
import { pageOf, Records } from './core/records'

interface Exchange {
  /** of the purchase */
  carOrderNo: string
  /** of the car that its seller bought */
  replaceCarOrderNo: string
  replaceCarPurcDdtAmt?: Amount
}

/** Purchases from people who bought another car in exchange. */
const exchanges = new Records<Exchange>('carOrderNo', () => {
  const carOrderNo = orders.find(({ ordSts }) => ordSts === '042')!.carOrderNo
  const replaceCarOrderNo = orders.find(({ ordSts }) => ordSts === '14')!.carOrderNo
  return [{ carOrderNo, replaceCarOrderNo, replaceCarPurcDdtAmt: 20_000 }]
})

/** Keeps which car a purchase was exchanged for, or that it was for none. */
export function keepExchange(carOrderNo: string, purchase: StoredPurchase) {
  const { carReplaceFlg, replaceCarOrderNo, replaceCarPurcDdtAmt } = purchase
  exchanges.delete(carOrderNo)
  if (carReplaceFlg === 'Y' && replaceCarOrderNo) exchanges.add({ carOrderNo, replaceCarOrderNo, replaceCarPurcDdtAmt })
}

answer(qryReplaceCarInfo, ({ carOrderNo }, context) => {
  const exchange = exchanges.get(orderOf(carOrderNo, context).carOrderNo)
  if (!exchange) return { carPurcReplaceFlg: 'N' }
  const { vinNo, carNo, carBrand, sale } = orderOf(exchange.replaceCarOrderNo, context)
  return {
    carPurcReplaceFlg: 'Y',
    purcReplaceVinNo: vinNo,
    purcReplaceCarNo: carNo,
    purcReplaceCarBrand: carBrand,
    purcReplaceCarOrderNo: exchange.replaceCarOrderNo,
    replaceCarPurcDdtAmt: exchange.replaceCarPurcDdtAmt,
    replaceCarSellAmt: sale?.buyerPrice,
  }
})

const isEntered = ({ ordSts }: ShownOrder) => ordSts === '00'

/** A purchase is linked with a sale and the other way round. A car that was only entered may become either. */
const linkable: Record<ReplacementQuery['replaceCarListCategory'], (car: ShownOrder) => boolean> = {
  PURC_REPLACR: (car) => isEntered(car) || reached(car, '10'),
  SELL_REPLACE: (car) => reached(car, '00') && !reached(car, '091'),
}

answer(carReplaceList, ({ carBrand, carOrderNo, replaceCarListCategory, ...page }, { company }) => {
  const found = carsOf(company.id)
    .filter(
      (car) =>
        car.carOrderNo !== carOrderNo &&
        linkable[replaceCarListCategory](car) &&
        `${car.carBrand} ${car.vinNo}`.toLowerCase().includes(carBrand.toLowerCase()),
    )
    .toSorted((a, b) => b.ordCrtTm.localeCompare(a.ordCrtTm))
    .map((car) => ({ ...car, sellAmt: car.buyerPrice ?? car.purcPrice }))
  return pageOf(found, page)
})
