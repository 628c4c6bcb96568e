import { endpoint } from './endpoint'
import { type FeeApplication, type FeeEntry, type KnownPayee, sentFees } from './feeApplication'
import { ofFees } from './payeeNames'

/** The fees of one reconditioning company, with its payee's own fields. */
type ReconditioningGroup = FeeEntry & KnownPayee

function readGroup(group: ReconditioningGroup): FeeEntry {
  const { recInfoId, level, name, accountNo, bank, phone, ...entry } = ofFees.read(group)
  return { ...entry, ...(recInfoId && { recInfoId, payee: { id: recInfoId, level, name, accountNo, bank, phone } }) }
}

export interface StoredReconditioningFees
  extends Pick<FeeApplication, 'feeTyp' | 'settleType'>, Pick<FeeEntry, 'carBrand' | 'vinNo' | 'carPicUrl'> {
  /** its number, by which another one takes its place */
  taskBatchNo: string
  carOrderNo?: string
  /** "TO_AUDIT", "S", "F" or "C" */
  carAssessResult: string
  feeApplyRecInfoRspVoList?: ReconditioningGroup[]
}

/** Applies for the fees of a car's reconditioning, for each company that did it. */
export const carMaintenceApply = endpoint<FeeApplication>('POST /kvrs/purchase/carMaintenceApply').sends(
  sentFees<FeeApplication>,
)
export const detailNew = endpoint<
  { ordTaskId: string; flowInstanceId: string; flowTaskId?: string },
  StoredReconditioningFees
>('POST /kvrs/ordFee/carMaintenceApply/detailNew').reads(({ feeApplyRecInfoRspVoList: groups = [], ...stored }) => ({
  ...stored,
  feeApplyInfoList: groups.map(readGroup),
}))
