import type { FileRecord } from './files'
import { endpoint, listEndpoint, pageEndpoint } from './endpoint'
import type { PageRequest } from './paging'

// Papers and keys of cars: who has them, and the applications by which they change hands. All codes stand in
// `dict/documents`.

/** A car as the pages about its papers show it. */
export interface DocumentCar {
  carOrderNo: string
  carPicUrl?: string
  carNo?: string
  carBrand?: string
  vinNo?: string
  carCustomCode?: string
  /** status of its order */
  ordStatus?: string
}

/** A paper or key of a car. One that comes from the company's configuration has its type alone. */
export interface DocumentItem {
  materialType: string
  /** state of the latest application for it */
  status?: string
  /** who has it, if anybody */
  responUserId?: string
  responUserName?: string
  materialLocation?: string
  /** who applied last, when and for what */
  applyUserId?: string
  applyUserName?: string
  applyTime?: string
  operType?: string
  /** key of its history */
  materialDetailId?: string
}

/** Either the items of a car, or the types that the company manages, with commas between them. */
export interface CarDocuments {
  ordCarInfoVo?: DocumentCar
  materialItems?: DocumentItem[]
  configVal?: string
}

/** What an application asks for. */
export interface DocumentOperation {
  materialTypeList: string[]
  operType: string
  materialLocation?: string
}

/** An application as it is handed in. */
export interface DocumentRequest extends DocumentOperation {
  /** who has the items now, if anybody, and who is to have them */
  currResponUserId?: string
  currResponUserName?: string
  targetResponUserId?: string
  targetResponUserName?: string
  applyRemark?: string
  /** photos of type "1060" */
  applyFileDtoList?: FileRecord[]
}

/** A car, an application for one, or an application for all cars of a batch sale. */
export interface DocumentRow extends Partial<DocumentCar>, Partial<DocumentOperation> {
  materialApplyId?: string
  batchMaterialApplyId?: string
  batchMaterialNo?: string
  /** how many cars of each brand there are, as JSON text of `BrandCount[]` */
  carBrandStr?: string
  status?: string
}

export interface BrandCount {
  carBrandName: string
  carTotalNum: number
}

/** An application as it is read. */
export interface DocumentApplication extends DocumentOperation {
  ordCarInfoVo?: DocumentCar
  /** in place of the car for a batch application */
  batchMaterialBaseInfoVo?: { batchMaterialNo: string }
  status: string
  applyName: string
  applyTime: string
  applyRemark?: string
  applyFileRespVoList?: FileRecord[]
  /** who is responsible for the documents from then on */
  targetResponUserName?: string
  /** who is to answer, or has */
  confirmName?: string
  confirmRemark?: string
  /** photos of type "1061" */
  confirmFileRespVoList?: FileRecord[]
}

/** The answer to an application. */
export interface DocumentDecision {
  confirmType: 'CONFIRMED' | 'REJECTED'
  /** note, or the reason of a rejection */
  confirmDesc?: string
  /** photos as they are sent, and as they are read */
  confirmFileDtoList?: FileRecord[]
  kvrsFileDtoList?: FileRecord[]
}

/** Where an item is, and every application that named it. */
export interface DocumentCirculation {
  materialType: string
  location?: string
  responUserNm?: string
  status?: string
  ordCarInfoVo?: DocumentCar
  circulationRecords?: CirculationRecord[]
}

export interface CirculationRecord {
  applyRecordId?: string
  applyName: string
  applyTime: string
  operType: string
  status?: string
  confirmName?: string
}

export interface CirculationDetail {
  operType: string
  /** who is responsible from then on; not every back end tells */
  targetResponUserName?: string
  applyName: string
  applyTime: string
  applyRemark?: string
  applyFileRspList?: FileRecord[]
  confirmUserName?: string
  confirmTime?: string
  confirmDesc?: string
  confirmFileRspList?: FileRecord[]
}

/** "ALL" and "RESPON_ME" list cars; the others list applications by what the user has to do with them. */
export type DocumentQuery = PageRequest & {
  queryValue: string
  queryType: 'ALL' | 'RESPON_ME' | 'TO_CONFIRM_ME' | 'APPLY_ME' | 'CONFIRMED_ME'
}

export const materialListQryPage = pageEndpoint<DocumentQuery, DocumentRow>(
  'POST /mercApp/ordMaterial/materialList/qryPage',
)
export const materialRecordsQryPage = pageEndpoint<DocumentQuery, DocumentRow>(
  'POST /mercApp/ordMaterial/materialRecords/qryPage',
)
export const batchMaterialRecordsQryPage = pageEndpoint<DocumentQuery, DocumentRow>(
  'POST /mercApp/ordMaterial/batchMaterialRecords/qryPage',
)

export const ordMaterialDetailQry = endpoint<{ carOrderNo: string }, CarDocuments>(
  'POST /mercApp/ordMaterial/detailQry',
)
export const queryMaterialConfig = endpoint<void, CarDocuments>('POST /mercApp/ordMaterial/queryMaterialConfig')
/** The company's places with their names, for the type "MATERIAL_LOC_CONFIG". */
export const materialConfig = listEndpoint<{ materialConfigType: string }, { key: string; value: string }>(
  'POST /mercApp/ordMaterial/materialConfig/query',
)

export const ordMaterialSubmitApply = endpoint<DocumentRequest & { carOrderNo: string }>(
  'POST /mercApp/ordMaterial/submitApply',
)
export const batchSubmitApply = endpoint<DocumentRequest & { carBatchSellNo: string }>(
  'POST /mercApp/ordMaterial/batchSubmitApply',
)

interface SingleKey {
  applyRecordId: string
}
interface BatchKey {
  batchMaterialApplyId: string
}

export const applyRecordDetailQry = endpoint<SingleKey, DocumentApplication>(
  'POST /mercApp/ordMaterial/applyRecord/detailQry',
)
export const batchApplyRecordDetailQry = endpoint<BatchKey, DocumentApplication>(
  'POST /mercApp/ordMaterial/batchApplyRecord/detailQry',
)
/** The cars that a batch application covers. */
export const batchDetailOrdListQry = pageEndpoint<BatchKey & PageRequest, { ordCarInfoVo: DocumentCar }>(
  'POST /mercApp/ordMaterial/batchDetailOrdQry/qryPage',
)
export const applyRecordConfirmOper = endpoint<DocumentDecision & SingleKey>(
  'POST /mercApp/ordMaterial/applyRecord/confirmOper',
)
export const batchConfirmApply = endpoint<DocumentDecision & BatchKey>(
  'POST /mercApp/ordMaterial/applyRecord/batchConfirmOper',
)
export const applyRecordCancel = endpoint<SingleKey>('POST /mercApp/ordMaterial/applyRecord/cancel')
export const batchCancelApply = endpoint<BatchKey>('POST /mercApp/ordMaterial/applyRecord/batchCancel')
export const applyRecordDelete = endpoint<SingleKey>('POST /mercApp/ordMaterial/applyRecord/delete')

export const circulaRecordQuery = endpoint<{ materialDetailId: string }, DocumentCirculation>(
  'POST /mercApp/ordMaterial/circulaRecord/query',
)
export const circulaRecordDetailQry = endpoint<SingleKey, CirculationDetail>(
  'POST /mercApp/ordMaterial/circulaRecord/detailQry',
)
export const batchDetailQry = endpoint<object>('POST /mercApp/ordMaterial/batchDetailQry')

/** A paper of a car as it is entered by the car's VIN. */
export interface EnteredDocument {
  vinCode: string
  docType: string
  location: string
  remark: string
  attachments: DocumentAttachment[]
}

export interface DocumentAttachment {
  fileName: string
  fileSize: number
  /** ending of the name */
  fileType: string
  fileUrl: string
  uploadTime: string
}

/** The address is ours, like those in `collectionPages`. */
export const saveDocument = endpoint<EnteredDocument>('POST /kvrs/standard/saveMaterial')

/**
 * What can be done with an application, be it for one car or for a batch sale. "batch_" before the single number names
 * a batch as well.
 */
export function applicationOf({ applyRecordId = '', batchMaterialApplyId }: Partial<SingleKey & BatchKey>) {
  const batch = batchMaterialApplyId || applyRecordId.match(/^batch_(.+)/)?.[1]
  if (!batch) {
    const key = { applyRecordId }
    return {
      key,
      read: () => applyRecordDetailQry(key),
      answer: (decision: DocumentDecision) => applyRecordConfirmOper({ ...decision, ...key }),
      revoke: () => applyRecordCancel(key),
      remove: () => applyRecordDelete(key),
    }
  }
  const key = { batchMaterialApplyId: batch }
  return {
    key,
    read: () => batchApplyRecordDetailQry(key),
    answer: (decision: DocumentDecision) => batchConfirmApply({ ...decision, ...key }),
    revoke: () => batchCancelApply(key),
  }
}
