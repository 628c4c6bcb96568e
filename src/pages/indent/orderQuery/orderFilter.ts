import type { OrderFilter } from '@/api/carOrder'
import { readJson } from '@/utils/json'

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
export const filterOf = (text = ''): OrderFilter => ({ ...emptyFilter(), ...readJson<OrderFilter>(text) })
