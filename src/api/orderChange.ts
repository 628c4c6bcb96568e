import { endpoint } from './endpoint'
import type { Instalments } from './fullRecord'
import type { OrderKey, RemarkValues } from './order'

export interface SourceChange {
  purcCarSourceId?: string
  purcCarSourceRemark?: string
  sellCustomerSourceId?: string
  sellCustomerSourceRemark?: string
}

export const editCarCustomerSource = endpoint<OrderKey & SourceChange>('POST /app/carMng/editCarCustomerSource')
export const ordSellBelongsDeptUpdate = endpoint<OrderKey & { sellBelongsDeptId: string }>(
  'POST /kvrs/mercApp/ordSellBelongsDept/update',
)
export const installmentInfoUpdate = endpoint<OrderKey & Instalments>('POST /kvrs/mercApp/update/installmentInfo')
export const ordPurcParamUpdate = endpoint<
  OrderKey & {
    /** scene of the remark form, for example "PURC_REMARK_PARM" */
    bizSceneCode: string
    purcRemarkFormParms: RemarkValues
  }
>('POST /kvrs/mercApp/ordPurcParam/update')
/** Offers the car for sale before its seller has been paid in full. */
export const toSale = endpoint<OrderKey>('POST /kvrs/app/ord/toSale')
/** Declares the reconditioning of the car finished. */
export const carMaintain = endpoint<{ carId: string }>('POST /ordCar/mercApp/finish/carMaintain')
export const quickEnterDelete = endpoint<OrderKey>('POST /kvrs/quickEnter/delete')
/** Records afterwards to whom a sold car's title went. */
export const backTracking = endpoint<OrderKey & { ownerNm: string; ownerIdCard: string }>(
  'POST /kvrs/car/transfer/backTracking',
)
