import type { GroupPurchaseForm, GroupPurchasePayeeEntry } from '@/api/groupPurchase'
import { getStorage, setStorage } from '@/platform/storage'
import { generateUUID } from '@/utils/common'

/** Copies of frequent payees came without an identifier once. */
const identified = (payee: GroupPurchasePayeeEntry) => ({ ...payee, uuid: payee.uuid || generateUUID() })

/** Gives the payees of a purchase over to the pages that edit them, with whoever sells its cars. */
export function keepForPayees({ sellerInfo, recInfoList }: Partial<GroupPurchaseForm>) {
  setStorage('SELL_PERSON_INFO', sellerInfo && { sellerTyp: sellerInfo.sellerTyp })
  setStorage('COll_PERSON_LIST', recInfoList?.map(identified))
}

export const isSoldByCompany = () => getStorage('SELL_PERSON_INFO')?.sellerTyp === '02'

export const localPayees = () => (getStorage('COll_PERSON_LIST') ?? []) as GroupPurchasePayeeEntry[]

const keep = (payees: GroupPurchasePayeeEntry[]) => setStorage('COll_PERSON_LIST', payees)

/** Puts a payee in the place that he had, or at the end. */
export function keepPayee(payee: GroupPurchasePayeeEntry) {
  const payees = localPayees()
  const isKnown = payees.some(({ uuid }) => uuid === payee.uuid)
  keep(isKnown ? payees.map((known) => (known.uuid === payee.uuid ? payee : known)) : [...payees, identified(payee)])
}

export const dropPayee = ({ uuid }: GroupPurchasePayeeEntry) =>
  keep(localPayees().filter((payee) => payee.uuid !== uuid))
