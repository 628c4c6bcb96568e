import type { OrderFilter } from '@/api/carOrder'

/** The filter without any condition. */
export const emptyFilter = (): OrderFilter => ({
  ownSts: '',
  ownerAccPropertyList: [],
  ordStsList: [],
  inventoryStsList: [],
  purcPayStsList: [],
  carEndorseStsList: [],
  carTransStsList: [],
  carHandoverFlgList: [],
  abandonCarIsExistedFlg: '',
  carBookSts: '',
  checkoutStatus: '',
  copartnerStsList: [],
  sellTyp: '',
  carBuyerName: '',
  carSellerName: '',
  purcCarSourceId: '',
  sellCustomerSourceId: '',
  tagIdList: [],
  recheckStsList: [],
  maintainStsList: [],
  maintainPersonId: '',
  recheckPersonId: '',
  isRecheckerAssigned: '',
})

/** The empty filter with what a text holds of another. A text that can't be read changes nothing. */
export function filterOf(text = ''): OrderFilter {
  try {
    return { ...emptyFilter(), ...JSON.parse(text) }
  } catch {
    return emptyFilter()
  }
}
