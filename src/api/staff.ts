/*
 * Looks up staff page by page and reassigns the roles they hold in orders. The request types
 * differ in the order's key or in the field that carries the person, so switching a caller to
 * another role means changing its payload as well as the endpoint.
 */
import { endpoint, listEndpoint } from './endpoint'
import type { OrderKey } from './order'
import type { PageRequest } from './paging'

export interface StaffMember {
  carUsrId: string
  name: string
  phone?: string
  deptId: string
}

/**
 * Both conditions can be left out; `deptId` may also be null, so an unset department can be passed
 * on as it is.
 */
export const getOperList = listEndpoint<PageRequest & { nameAndPhone?: string; deptId?: string | null }, StaffMember>(
  'POST /kvrs/cus/getCustUserList',
)

/** Each of these gives one role of an order to another member of the staff. */
export const updateOrdPurcUser = endpoint<OrderKey & { purcUserId: string }>('POST /kvrs/mercApp/ordPurcUser/update')
export const updateOrdPurcOperator = endpoint<OrderKey & { purcOperatorUserId: string }>(
  'POST /kvrs/mercApp/ordPurcOperator/update',
)
export const updateOrdSellOperator = endpoint<OrderKey & { sellOperatorUserId: string }>(
  'POST /kvrs/mercApp/ordSellOperator/update',
)
/**
 * Takes the name beside the id, unlike the other assignments here, so both must come from the same
 * member.
 */
export const updateOrdBookUser = endpoint<OrderKey & { bookSellerNm: string; bookSellerUserId: string }>(
  'POST /kvrs/app/ord/updateOrdBookUser',
)
export const recheckAssign = endpoint<OrderKey & { recheckPersonId: string }>('POST /mercApp/ord/car/recheckAssign')
/** of a group purchase */
export const updatePurc = endpoint<{ carCtrlOrdNo: string; purcUserId: string }>('POST /app/carCtrlPurc/updatePurc')
/** of a pre-sale */
export const carBookAssignSeller = endpoint<{ carBookOrdNo: string; carUsrId: string }>(
  'POST /mercApp/carBook/carBookAssignSeller',
)
