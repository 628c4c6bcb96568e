import type { Amount } from '@/utils/format'
import type { FileRecord } from '@/utils/files/fileGroups'
import { endpoint } from './endpoint'
import type { OrderKey } from './order'
import type { PageOf, PageRequest } from './paging'

export interface FeeItem {
  feeName: string
  feeAmount: Amount
  costGenerationTime?: string
  payApplyRemarks?: string
  /** a remark that no payee sees */
  internalRemark?: string
  kvrsFileRespVo?: FileRecord[]
}

/** The fees of one car; those of daily expenses stand in one entry without a car. */
export interface FeeEntry extends Partial<OrderKey> {
  carBrand?: string
  vinNo?: string
  carPic?: string
  carPicUrl?: string
  carId?: string
  expFeeItemVos: FeeItem[]
}

/** An application for the payment of other fees, of one or more cars or of none. */
export interface FeeApplication {
  taskBatchNo?: string
  feeTyp?: 'CAR_EXPENSES' | 'DAILY_EXPENSES'
  /** what the application belongs to, for example "COP_SETTLE" the settlement of a partner */
  sceneTyp?: string
  /** the fees, car by car */
  feeApplyInfoList: FeeEntry[]
  auditOpinion?: string
  kvrsFileRespVos?: FileRecord[]
}

export interface FeeUnderApproval extends OrderKey {
  carBrand: string
  feeTyp: string
  /** company that reconditions the car */
  mtCompNm?: string
  groupSubType?: string
  expenseGroup?: string
  kvrsFileDtoList?: FileRecord[]
}

export interface FeeApplicationFilter {
  ordTaskType: '90'
  /** tab of the list */
  category?: string
  vinNoOrdNoOrCarBrand?: string
  sortBy?: string
  sortOrder?: string
  taskBatchNo?: string
}

/** Lists the cars that an application, or the fees of the batch sale `carBatchSellNo`, may cover. */
export const feeApplyOrdList = endpoint<PageRequest & { carBrand: string; carBatchSellNo?: string }, PageOf<OrderKey>>(
  'POST /kvrs/pur/feeApply/ordList',
)
/** Warns of fees that look like duplicates. */
export const feeItemApplyWarn = endpoint<
  Pick<FeeApplication, 'feeApplyInfoList'>,
  { warnFlag: string; warnMsgList: string[] }
>('POST /kvrs/purchase/feeItemApplyWarn')
export const expenseItemsPay = endpoint<FeeApplication>('POST /kvrs/purchase/feeItemPayNew')
export const feeApproveDetail = endpoint<{ ordTaskId: string; flowInstanceId: string }, FeeUnderApproval>(
  'POST /kvrs/ordFee/feeApprove/detailNew',
)

export const ordFeeApplyPageList = endpoint<PageRequest & FeeApplicationFilter, PageOf<{ taskBatchNo: string }>>(
  'GET /mercApp/ordFeeApply/pageList',
)
/** Answers the sum in yuan and in ten thousand yuan. */
export const qryFeeApplySumInfo = endpoint<FeeApplicationFilter, { feeApplySumAmt: Amount; feeApplySumAmtWan: Amount }>(
  'POST /mercApp/ordFeeApply/qryFeeApplySumInfo',
)
export const ordFeeApplyDetail = endpoint<
  { ordTaskId: string; flowInstanceId?: string; feeBatchNo?: string },
  FeeApplication
>('POST /mercApp/ordFeeApply/qryFeeDetail')
export const ordFeeApplyDelete = endpoint<{ taskBatchNo: string }>('POST /mercApp/ordFeeApply/delete')
export const detailByBatchNo = endpoint<{ feeBatchNo: string }, FeeApplication>(
  'POST /pc/ordFeeApply/detail/byBatchNo',
  { isPC: true },
)
