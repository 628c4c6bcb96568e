/*
 * Makes and updates pre-sales from forms that may carry more than they are allowed to change. Both
 * ways run through store, which picks the permitted fields, makes its checks and binds a car if a
 * VIN is given for the first time. An intention remembers the number of its pre-sale, so that a
 * repeated request finds it.
 */
import type { NewPreSale, PreSaleKey } from '@/api/preSale'
import { isGivenUp } from '@/dict/preSale'
import { refuse } from '../core/answer'
import { readGroups } from '../core/files'
import { only } from '../core/records'
import type { Caller } from '../core/sessions'
import { intentionOf } from '../intentions/store'
import { carWith, checkFree, checkUnsold, keep } from './cars'
import { checkBooked, latest } from './state'
import { buyerFields, newPreSale, type PreSale, preSaleOf, preSales } from './store'

const fields = [
  'carBrandModel',
  'carEstSellAmt',
  'carNo',
  'carVehicleType',
  'engineNo',
  'carProp',
  'sellerAddress',
  'firstLicDt',
  ...buyerFields,
] as const

type Form = Partial<NewPreSale>

/** What a form may change, however much of the record it sends along. */
function changesIn(form: Form): Partial<PreSale> {
  // Fields missing from the form are left out altogether; as undefined they would wipe stored
  // values when assigned.
  const sent = only(form, ...fields.filter((field) => field in form))
  const { kvrsFileDtoList } = form
  return kvrsFileDtoList ? { ...sent, kvrsFileRespVos: readGroups(kvrsFileDtoList) } : sent
}

function store(preSale: PreSale, form: Form, caller: Caller) {
  const changes = changesIn(form)
  const vinNo = form.vinNo?.toUpperCase()
  // The stored number steps in if the form has none. A new pre-sale starts with an empty one, so
  // its form must bring a valid number.
  if (!/^1\d{10}$/.test(changes.phone ?? preSale.phone)) refuse('请输入正确的购车人手机号')
  if (preSale.vinNo && vinNo && vinNo !== preSale.vinNo) refuse('该预售单已绑定车辆，请通过换车预售更换')
  // A car is looked up only for the first VIN. Sending the bound one again changes nothing, and a
  // different one was refused above.
  const car = !preSale.vinNo && vinNo ? carWith(vinNo, changes, caller) : undefined
  if (car) {
    checkUnsold(car)
    checkFree(car)
  }
  // Nothing is written before this line, so a refused form leaves neither a pre-sale nor a newly
  // entered car.
  preSales.add(Object.assign(preSale, changes))
  // This follows the assignment because the brand of the car, if it has one, must win over the
  // brand in the form.
  if (car) keep(preSale, car)
}

/** An intention has one pre-sale, also when its first answer got lost. One that was cancelled takes no more money. */
export function makePreSale(form: NewPreSale, caller: Caller): PreSaleKey {
  const { crtType, intentNo } = form
  const wish = intentNo ? intentionOf(intentNo, caller).wish : undefined
  const before = wish?.carBookOrdNo && latest(preSaleOf(wish.carBookOrdNo, caller))
  if (before && !isGivenUp(before)) return only(before, 'carBookOrdNo')
  const preSale: PreSale = { ...newPreSale(caller), crtType, vinNo: '', name: '', phone: '' }
  store(preSale, form, caller)
  const { carBookOrdNo } = preSale
  // Without this link, a repeated request would make a second pre-sale.
  if (wish) wish.carBookOrdNo = carBookOrdNo
  return { carBookOrdNo }
}

export function updatePreSale(form: PreSaleKey & Form, caller: Caller) {
  const preSale = preSaleOf(form.carBookOrdNo, caller)
  checkBooked(preSale)
  store(preSale, form, caller)
}
