import type { FeeApplication, WorkClaim } from '@/api/feeApplication'
import { feesFor } from '@/dict/feeKinds'
import { orderOf } from '../cars/store'
import { refuse } from '../core/answer'
import { only } from '../core/records'
import type { Caller } from '../core/sessions'
import { standing } from './submission'

const kept = [
  'mtNo',
  'feeTyp',
  'settleType',
  'traderId',
  'traderName',
  'traderTyp',
  'recInfoId',
  'feeApplyInfoList',
  'feeInvoiceInfoVos',
  'applyFileDtoList',
  'applyRemarks',
  'lastBatchNo',
] as const

/** The fees of a claim for a work order, which may be claimed once. Of the work order it keeps the number alone. */
export function feesOfClaim(claim: WorkClaim, caller: Caller): FeeApplication & { mtNo: string } {
  const { mtNo } = claim
  const { workOrders = [] } = orderOf(claim.feeApplyInfoList[0]?.carOrderNo ?? '', caller)
  const work = workOrders.find((one) => one.mtNo === mtNo) ?? refuse('整备单不存在')
  if (work.auditStatus !== 'S' || work.status === 'MT_CANCEL') refuse('整备单未通过审核或已取消')
  if (standing(caller).some((application) => application.mtNo === mtNo)) refuse('整备单已有费用申请')
  return { ...only(claim, ...kept), sceneTyp: feesFor.workOrder }
}
