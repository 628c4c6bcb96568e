/*
 * Turns stored items and applications into the shapes that the client's document types ask for.
 * The functions write nothing: they look names up in staff and cars up in orders, and build new
 * objects at each call. An item's history comes from applicationsFor, newest first, so its first
 * entry stands for the item's present status. For an application, isBatch decides whether one car
 * or a batch number is shown.
 */
import type {
  CirculationDetail,
  CirculationRecord,
  DocumentApplication,
  DocumentCar,
  DocumentCirculation,
  DocumentItem,
  DocumentRow,
} from '@/api/document'
import { brandsOf } from '../cars/brands'
import type { Order } from '../cars/record'
import { orders } from '../cars/store'
import { only } from '../core/records'
import { staff } from '../sample/staff'
import { type Application, applicationsFor, isBatch } from './applications'
import type { Item } from './items'

/**
 * Gives undefined where staff has no such record, so a name can be missing from a result. The id
 * itself can be absent too: an application to DELIVER stores no targetResponUserId.
 */
const nameOf = (userId?: string) => staff.get(userId ?? '')?.name

/**
 * The picture and the order status go out under other names than the order has for them.
 */
export const carOf = (order: Order): DocumentCar => ({
  ...only(order, 'carOrderNo', 'carNo', 'carBrand', 'vinNo', 'carCustomCode'),
  carPicUrl: order.carPic,
  ordStatus: order.ordSts,
})

/**
 * Keeps the order of carOrderNos. Each number must have its order in the store, as carOf reads
 * fields of what it gets and would throw on undefined.
 */
export const carsIn = ({ carOrderNos }: Application) => carOrderNos.map((number) => carOf(orders.get(number)!))

export function shownItem(item: Item): DocumentItem {
  // Applications of any status count, so a rejected or revoked one is shown until a newer one
  // names the item. Once a rejected one is removed, the one before it shows again.
  const [latest] = applicationsFor(item)
  // An item that no application has named gets only its own fields and its holder's name, since
  // spreading undefined adds nothing.
  return {
    ...item,
    responUserName: nameOf(item.responUserId),
    ...(latest && {
      ...only(latest, 'status', 'applyUserId', 'applyTime', 'operType'),
      applyUserName: nameOf(latest.applyUserId),
    }),
  }
}

/**
 * "batch_PZ7" becomes "PZ7". The short form is no key of applications, so the prefix has to be put
 * back before a lookup.
 */
const numberOfBatch = ({ applyRecordId }: Application) => applyRecordId.replace('batch_', '')

/**
 * A single application is shown as its one car with the full applyRecordId; one for a batch has no
 * car fields, only its number and the brands.
 */
export function rowOf(application: Application): DocumentRow {
  const asked = only(application, 'materialTypeList', 'operType', 'materialLocation', 'status')
  if (!isBatch(application)) return { ...asked, ...carsIn(application)[0], materialApplyId: application.applyRecordId }
  const number = numberOfBatch(application)
  // The brands travel as JSON text within one string field, so whoever reads it has to parse it.
  const carBrandStr = JSON.stringify(brandsOf(carsIn(application)))
  return { ...asked, batchMaterialApplyId: number, batchMaterialNo: number, carBrandStr }
}

/**
 * Carries either the batch number or the car, not both, so a reader can tell the two kinds apart
 * by which field is there.
 */
export const shownApplication = (application: Application): DocumentApplication => ({
  ...only(application, 'materialTypeList', 'operType', 'materialLocation', 'status', 'applyTime', 'applyRemark'),
  ...(isBatch(application)
    ? { batchMaterialBaseInfoVo: { batchMaterialNo: numberOfBatch(application) } }
    : { ordCarInfoVo: carsIn(application)[0] }),
  applyName: nameOf(application.applyUserId)!,
  applyFileRespVoList: application.applyFiles,
  targetResponUserName: nameOf(application.targetResponUserId),
  confirmName: nameOf(application.confirmUserId),
  confirmRemark: application.confirmDesc,
  confirmFileRespVoList: application.confirmFiles,
})

const recordOf = (application: Application): CirculationRecord => ({
  ...only(application, 'applyRecordId', 'applyTime', 'operType', 'status'),
  applyName: nameOf(application.applyUserId)!,
  confirmName: nameOf(application.confirmUserId),
})

/**
 * The status is that of the newest application and stays undefined for an item without any, whose
 * list of records is then empty.
 */
export function circulationOf(item: Item): DocumentCirculation {
  const all = applicationsFor(item)
  return {
    materialType: item.materialType,
    location: item.materialLocation,
    responUserNm: nameOf(item.responUserId),
    status: all[0]?.status,
    ordCarInfoVo: carOf(orders.get(item.carOrderNo)!),
    circulationRecords: all.map(recordOf),
  }
}

/**
 * Much of this is also in shownApplication, but the file lists and the confirmer's name and remark
 * have other field names here. While the application is pending, confirmUserName already tells who
 * is to answer, though confirmTime is still undefined.
 */
export const circulationDetail = (application: Application): CirculationDetail => ({
  ...only(application, 'operType', 'applyTime', 'applyRemark', 'confirmTime', 'confirmDesc'),
  applyName: nameOf(application.applyUserId)!,
  applyFileRspList: application.applyFiles,
  targetResponUserName: nameOf(application.targetResponUserId),
  confirmUserName: nameOf(application.confirmUserId),
  confirmFileRspList: application.confirmFiles,
})
