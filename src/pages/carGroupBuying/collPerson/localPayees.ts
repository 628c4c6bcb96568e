import { type GroupPurchaseForm, type GroupPurchasePayee, payeesBeside } from '@/api/groupPurchase'
import { getStorage, setStorage } from '@/platform/storage'
import { generateUUID } from '@/utils/common'

/** Copies of frequent payees came without an identifier once. */
const identified = (payee: GroupPurchasePayee) => ({ ...payee, uuid: payee.uuid || generateUUID() })

/** Gives the payees of a purchase over to the pages that edit them, with whoever sells its cars. */
export function keepForPayees(purchase: Partial<GroupPurchaseForm>) {
  const { sellerInfo } = purchase
  setStorage('SELL_PERSON_INFO', sellerInfo && { sellerTyp: sellerInfo.sellerTyp })
  setStorage('COll_PERSON_LIST', payeesBeside(purchase)?.map(identified))
}

export const isSoldByCompany = () => getStorage('SELL_PERSON_INFO')?.sellerTyp === '02'

export const localPayees = () => (getStorage('COll_PERSON_LIST') ?? []) as GroupPurchasePayee[]

const keep = (payees: GroupPurchasePayee[]) => setStorage('COll_PERSON_LIST', payees)

/** Puts a payee in the place that he had, or at the end. */
export function keepPayee(payee: GroupPurchasePayee) {
  const payees = localPayees()
  const isKnown = payees.some(({ uuid }) => uuid === payee.uuid)
  keep(isKnown ? payees.map((known) => (known.uuid === payee.uuid ? payee : known)) : [...payees, identified(payee)])
}

export const dropPayee = ({ uuid }: GroupPurchasePayee) => keep(localPayees().filter((payee) => payee.uuid !== uuid))
