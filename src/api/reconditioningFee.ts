import { endpoint } from './endpoint'
import type { FeeApplication, FeeEntry } from './feeApplication'
import type { FeePayeeRecord } from './feePayee'

/** The fees of one reconditioning company, with its payee's own fields. */
export type ReconditioningGroup = FeeEntry &
  Partial<Pick<FeePayeeRecord, 'recName' | 'recPhone' | 'recBnkNm' | 'recAcctInfoType' | 'recCardNo'>>

export interface StoredReconditioningFees
  extends Pick<FeeApplication, 'feeTyp' | 'settleType'>, Pick<FeeEntry, 'carBrand' | 'vinNo' | 'carPicUrl'> {
  /** its number, by which another one takes its place */
  taskBatchNo: string
  carOrderNo?: string
  /** "TO_AUDIT", "S", "F" or "C" */
  carAssessResult: string
  feeApplyRecInfoRspVoList: ReconditioningGroup[]
}

/** Applies for the fees of a car's reconditioning, for each company that did it. */
export const carMaintenceApply = endpoint<FeeApplication>('POST /kvrs/purchase/carMaintenceApply')
export const detailNew = endpoint<
  { ordTaskId: string; flowInstanceId: string; flowTaskId?: string },
  StoredReconditioningFees
>('POST /kvrs/ordFee/carMaintenceApply/detailNew')
