/*
 * Makes the half-filled forms that a user finds among his drafts, and titles and removes drafts.
 * Each form is stored as a JSON string, and its title is read back from that string. Sales and
 * fees take their cars from the orders store, so the orders must be there when the records are
 * filled.
 */
import type { DraftRecord, DraftTyp } from '@/api/draft'
import { at } from '@/dict/orderStatus'
import { orders } from '../cars/store'
import { Records } from '../core/records'
import type { Caller } from '../core/sessions'
import { stamp } from '../core/time'
import { models } from './carModels'
import { car, formWith } from './groupPurchaseForms'

export interface Draft extends DraftRecord {
  userId: string
  compId: string
}

/**
 * Only the fields that a title needs, gathered from several kinds of form, hence all optional.
 */
interface Form {
  vinNo?: string
  carBrand?: string
  carBrandModel?: string
  /** seller or buyer */
  name?: string
  perName?: string
  compName?: string
  signSaleVo?: { sellerName?: string }
  /** of a group purchase: what its cars come to, and its seller */
  carInfoMoney?: string
  sellerInfo?: { sellerName?: string }
}

/** What a form is about, for the list of drafts. The car may be known by its order only. */
export function titleOf(jsonStr: string, car: Pick<Form, 'vinNo' | 'carBrand'> = {}) {
  // Commas are taken out of carInfoMoney below because a comma separates the parts of a title.
  // Empty parts are dropped, so a form without a VIN begins with its car.
  const { vinNo, carBrand, carBrandModel, signSaleVo, ...form }: Form = JSON.parse(jsonStr)
  // When signSaleVo is present, sellerInfo is not consulted, even if the seller's name is empty;
  // the search then goes on with perName, compName and name.
  const person = (signSaleVo ?? form.sellerInfo)?.sellerName || form.perName || form.compName || form.name
  return [
    vinNo || car.vinNo,
    carBrand || carBrandModel || car.carBrand || form.carInfoMoney?.replaceAll(',', ''),
    person,
  ]
    .filter(Boolean)
    .join(',')
}

/**
 * Counts the drafts made in this filling; both the id and the age of a draft come from it.
 */
let made = 0

/**
 * Fields in more come last and override the defaults, the title included.
 */
function draft(draftTyp: DraftTyp, form: object, more: Partial<Draft> = {}): Draft {
  const jsonStr = JSON.stringify(form)
  // Raises the counter before the id below reads it. The first draft is DR1001, about 5.3 hours
  // old, and each further one is as much older.
  const createTime = stamp(Date.now() - ++made * 19_000_000)
  const owner = { userId: 'U1', compId: 'C1001' }
  return { id: `DR${1000 + made}`, ...owner, draftTyp, jsonStr, draftTitle: titleOf(jsonStr), createTime, ...more }
}

const sellers = ['李建国', '吴晓燕', '赵文博', '上海捷运汽车租赁有限公司']
const remarks: Record<number, string> = { 0: '卖方周六带登记证书来店', 3: '等检测报告，价格还可以再谈' }

const purchases = () =>
  Array.from({ length: 13 }, (_, index) => {
    const model = models[(index * 5) % models.length]!
    // The numbers keep 8 and 4 digits up to index 12, so each VIN has 17 characters. Index 6 has
    // none, to show a title without it.
    const form = {
      purcPerson: '陈立',
      purchaser: 'U1',
      deptId: 'D10',
      vinNo: index === 6 ? '' : `LSVAB${41_872_301 + index * 6113}${1021 + index * 17}`,
      carBrand: model.modelName,
      carModelId: model.carModelId,
      ownerAccProperty: 'PUBLIC',
      purcPrice: 98_000 + index * 7500,
      signSaleVo: { sellerTyp: '01', sellerName: sellers[index % sellers.length] },
    }
    return draft('01', form, { remark: remarks[index] })
  })

const sales = () =>
  orders
    .filter(({ ordSts }) => ordSts === at.toSell)
    .slice(0, 2)
    .map(({ carOrderNo, vinNo, carBrand }) =>
      draft('07', { vinNo, carBrand, perName: '黄志强', sellAmt: '128000' }, { relationBizNo: carOrderNo }),
    )

const fee = (feeName: string, feeAmount: string) => ({ feeName, feeAmount })

function fees() {
  const cars = orders.filter(({ ordSts, compId }) => ordSts === at.toSell && compId === 'C1001')
  // Parking asks for places 0 to 2, so C1001 needs at least three cars to sell; with fewer, the
  // destructuring throws.
  const feesOf = (place: number, ...expFeeItemVos: object[]) => {
    const { carOrderNo, vinNo, carBrand } = cars[place]!
    return { carOrderNo, vinNo, carBrand, expFeeItemVos }
  }
  const repairs = [feesOf(0, fee('机电维修', '1280'), fee('精洗美容', '260.5'))]
  const parking = ['停车费', '拖车运输费', '停车费'].map((name, place) => feesOf(place, fee(name, '150')))
  const rent = [{ expFeeItemVos: [fee('场地租金', '36000')] }]
  return [
    draft('09', { feeTyp: 'CAR_EXPENSES', feeApplyInfoList: repairs }),
    draft('09', { feeTyp: 'CAR_EXPENSES', feeApplyInfoList: parking }),
    draft('09', { feeTyp: 'DAILY_EXPENSES', feeApplyInfoList: rent }, { remark: '三季度' }),
  ]
}

/** A group purchase whose contract is still to be chosen. */
const purchaseDraft = () => ({
  ...formWith([car(31), car(32, 4)], { templateCode: '' }),
  task: 'new',
  bizNo: 'draft-of-a-group-purchase',
  carInfoMoney: '共5辆',
})

/** Forms that were left half filled, the latest first. */
export const drafts = new Records<Draft>('id', () => {
  // Starting again from 0 gives a refill the same ids.
  made = 0
  // The order matters: whatever is made first is the latest draft.
  return [...purchases(), ...sales(), ...fees(), draft('10', purchaseDraft())]
})

/** A draft goes once its form has been sent. */
export function dropDraft({ draftId = '' }: { draftId?: string }, { user }: Caller) {
  // Another user's draft stays, and an unknown id changes nothing.
  if (drafts.get(draftId)?.userId === user.id) drafts.delete(draftId)
}
