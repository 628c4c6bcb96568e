import { endpoint, listEndpoint } from './endpoint'

/** A place where the company keeps cars. */
export interface StorePosition {
  id: string
  positionNm: string
}

/** `isFilterDelFlg`: "Y" leaves deleted places out */
export const positionList = listEndpoint<{ positionNm: string; isFilterDelFlg: 'Y' }, StorePosition>(
  'GET /mercApp/customer/position/qryList',
)
export const positionAdd = endpoint<{ positionNm: string }, { positionId: string }>(
  'POST /mercApp/customer/position/add',
)
/** Puts a car in its place. */
export const positionUpdate = endpoint<{ positionId: string; carId: string }>(
  'POST /mercApp/customer/ordCarPosition/update',
)
