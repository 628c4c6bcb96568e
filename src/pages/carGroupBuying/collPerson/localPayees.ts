import type { GroupPurchaseForm, GroupPurchasePayeeEntry } from '@/api/groupPurchase'
import { sendAnswer } from '@/platform/pages'
import { getStorage, setStorage } from '@/platform/storage'
import { generateUUID } from '@/utils/common'
import type { ToPageResult } from '@/utils/pickerAnswers'

/** Copies of frequent payees came without an identifier once. */
const identified = (payee: GroupPurchasePayeeEntry) => ({ ...payee, uuid: payee.uuid || generateUUID() })

/** Gives the payees of a purchase over to the pages that edit them, with whoever sells its cars. */
export function keepForPayees({ sellerInfo, recInfoList }: Partial<GroupPurchaseForm>) {
  setStorage('SELL_PERSON_INFO', sellerInfo && { sellerTyp: sellerInfo.sellerTyp })
  setStorage('COll_PERSON_LIST', recInfoList?.map(identified))
}

export const isSoldByCompany = () => getStorage('SELL_PERSON_INFO')?.sellerTyp === '02'

export const localPayees = () => (getStorage('COll_PERSON_LIST') ?? []) as GroupPurchasePayeeEntry[]

/** Keeps the payees and tells the form of the purchase, whose field waits under `toPageKey`. */
function keep(payees: GroupPurchasePayeeEntry[], toPageKey: string) {
  setStorage('COll_PERSON_LIST', payees)
  const recInfoList = payees.length ? payees : null
  const answer: ToPageResult = { toPageKey, value: { recInfoList }, showValue: recInfoList ? '已完善' : '' }
  sendAnswer(toPageKey, answer)
}

/** Puts a payee in the place that he had, or at the end. */
export function keepPayee(payee: GroupPurchasePayeeEntry, toPageKey: string) {
  const payees = localPayees()
  const isKnown = payees.some(({ uuid }) => uuid === payee.uuid)
  keep(
    isKnown ? payees.map((known) => (known.uuid === payee.uuid ? payee : known)) : [...payees, identified(payee)],
    toPageKey,
  )
}

export const dropPayee = ({ uuid }: GroupPurchasePayeeEntry, toPageKey: string) =>
  keep(
    localPayees().filter((payee) => payee.uuid !== uuid),
    toPageKey,
  )
