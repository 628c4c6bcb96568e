import {
  AdvPreviewPurch,
  applyUpdate,
  carReplaceList,
  isBlackAccQur,
  qryReplaceCarInfo,
  qryRepurchaseCar,
  type ReplacementCar,
  type ReplacementQuery,
} from '@/api/orderForm'
import { formOf } from './cars/applications'
import type { Order } from './cars/record'
import { tradeInOf } from './cars/sales'
import { carsOf, type ShownOrder } from './cars/shown'
import { reached } from './cars/status'
import { orderOf, orders } from './cars/store'
import { answer, refuse } from './core/answer'
import { wholeLink } from './core/links'
import { newNumber, pageOf } from './core/records'
import type { Context } from './core/sessions'
import { contractAddress } from './documents/contracts'
import { payeesOf } from './payee'
import { resubmit } from './purchase'

/** Partners are agreed on with the purchase and stay as they are when it changes. */
answer(applyUpdate, (form, context) => {
  resubmit({ ...form, carPartnerInfoUptFlg: 'N' }, context, 'changePurchase')
})

answer(AdvPreviewPurch, ({ templateCode }) => {
  if (!templateCode) refuse('请选择电子合同')
  return { eqbFileDownloadUrl: wholeLink(contractAddress(newNumber('YL'))) }
})

answer(qryRepurchaseCar, ({ vinNo }, { company }) => {
  const isSold = orders.find((order) => order.compId === company.id && order.vinNo === vinNo && order.ordSts === '14')
  return { buyBackCarFlg: isSold ? 'Y' : 'N' }
})

/** Whom the bank doesn't open electronic accounts for. */
const blacklist = ['赵文博']

answer(isBlackAccQur, ({ recInfo }, context) => {
  const payees = recInfo.flatMap((key) => payeesOf(key, context))
  const recName = payees.find(({ sellerRecName }) => blacklist.includes(sellerRecName))?.sellerRecName
  return { blackFlag: recName ? 'Y' : 'N', recName }
})

/** The car for which this one was taken, as its purchase form shows it. */
function exchangedFor(order: Order, context: Context): ReplacementCar {
  const { carReplaceFlg, replaceCarOrderNo, replaceCarPurcDdtAmt } = formOf(order)
  if (carReplaceFlg !== 'Y' || !replaceCarOrderNo) return { carPurcReplaceFlg: 'N' }
  const { vinNo, carNo, carBrand, sale } = orderOf(replaceCarOrderNo, context)
  return {
    carPurcReplaceFlg: 'Y',
    purcReplaceVinNo: vinNo,
    purcReplaceCarNo: carNo,
    purcReplaceCarBrand: carBrand,
    purcReplaceCarOrderNo: replaceCarOrderNo,
    replaceCarPurcDdtAmt,
    replaceCarSellAmt: sale?.buyerPrice,
  }
}

/** The car that was taken for this one, as its sale form shows it. */
function tradedIn(order: Order): ReplacementCar {
  const { car, isFixed, deduction } = tradeInOf(order) ?? {}
  if (!car) return { carSellReplaceFlg: 'N', sellReplaceAllowUptFlg: 'Y' }
  return {
    carSellReplaceFlg: 'Y',
    sellReplaceAllowUptFlg: isFixed ? 'N' : 'Y',
    sellReplaceVinNo: car.vinNo,
    sellReplaceCarBrand: car.carBrand,
    sellReplaceCarOrderNo: car.carOrderNo,
    sellReplacePurcPrice: car.purcPrice,
    replaceCarSellDdtAmt: Number(deduction || 0),
  }
}

answer(qryReplaceCarInfo, ({ carOrderNo }, context) => {
  const order = orderOf(carOrderNo, context)
  return { ...exchangedFor(order, context), ...tradedIn(order) }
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
