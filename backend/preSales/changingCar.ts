/*
 * Moves a buyer to another car by ending his pre-sale as REPLACED and making a successor. The
 * successor takes over the buyer's details and collections, and the two point to each other by
 * number. Checks come first, then the old car and contracts are let go, and the new car is bound
 * last.
 */
import type { PreSaleOrder } from '@/api/preSale'
import type { FileRecord } from '@/api/files'
import { refuse } from '../core/answer'
import { readGroups } from '../core/files'
import { only } from '../core/records'
import type { Caller } from '../core/sessions'
import { carWith, checkFree, checkUnsold, keep, release } from './cars'
import { endContracts } from './contracts'
import { statusOf } from './state'
import { buyerFields, newPreSale, type PreSale, preSaleOf, preSales } from './store'

/** What has nothing to do with the car. */
const ofBuyer = [...buyerFields, 'crtType', 'bookSellerUserId', 'bookSellerNm', 'sellerUserId', 'sellerName'] as const

type Form = Pick<PreSaleOrder, 'carBookOrdNo' | 'vinNo' | 'carBrandModel' | 'carEstSellAmt'> & {
  kvrsFileDtoList?: FileRecord[]
}

/** What the buyer had told and paid goes on with another car, also once his pre-sale was ended without a sale. */
export function changeCar(form: Form, caller: Caller) {
  const { carBookOrdNo, vinNo, carBrandModel, carEstSellAmt } = form
  const before = preSaleOf(carBookOrdNo, caller)
  const isEnded = ['COMPLETED', 'CANCELED'].includes(before.status)
  // An ended pre-sale passes by its stored status. Others must be plainly BOOKED, which shuts out
  // one in sale or with its cancellation under approval.
  if (!isEnded && statusOf(before) !== 'BOOKED') refuse('预售单当前状态不支持换车')
  if (!vinNo) refuse('请选择车辆')
  const car = carWith(vinNo.toUpperCase(), form, caller)
  // A cancelled pre-sale has already let its car go, so the same car may be chosen again after
  // all.
  if (car.carBookOrdNo === carBookOrdNo) refuse('请选择其他车辆')
  checkUnsold(car)
  checkFree(car)
  const successor: PreSale = {
    ...newPreSale(caller),
    ...only(before, ...ofBuyer),
    vinNo,
    carBrandModel,
    carEstSellAmt,
    kvrsFileRespVos: readGroups(form.kvrsFileDtoList),
    originCarBookOrdNo: carBookOrdNo,
    recInfoRspVoList: before.recInfoRspVoList,
  }
  release(before)
  endContracts(before)
  // The old pre-sale gets a new empty list, while the successor keeps the former one. If both held
  // it, the money would count twice and be found under the wrong pre-sale.
  Object.assign(before, { status: 'REPLACED', newCarBookOrdNo: successor.carBookOrdNo, recInfoRspVoList: [] })
  keep(preSales.add(successor), car)
}
