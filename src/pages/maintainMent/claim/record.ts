import type { FeeApplication, FeeItem, WorkClaim } from '@/api/feeApplication'
import type { ReconditioningOrder, WorkOrderLine } from '@/api/recondition'
import type { FeeForm } from '../../orderDetail/otherFee/feeItem/template'
import { totalOfItems } from '../../orderDetail/otherFee/application/totals'

/** What was done, as the fee that is claimed for it. */
const lineOf = ({ itemNm, itemAmt, itemRemark }: WorkOrderLine, formId: number) => ({
  formId,
  feeName: '',
  feeAmount: Number(itemAmt) ? itemAmt : '',
  payApplyRemarks: `整备项：${itemNm}；\n整备说明：${itemRemark ?? ''}`,
})

/** The work and who bears its cost. */
export type ClaimHead = Omit<ReconditioningOrder, 'kvrsFileRespVoList'> &
  Pick<FeeApplication, 'settleType' | 'traderId' | 'traderName' | 'traderTyp'> &
  Pick<WorkClaim, 'kvrsFileDtoList'>

/** What a work order has cost, as it is entered. */
export function claimOf({ kvrsFileRespVoList, ...work }: ReconditioningOrder) {
  const lines: (FeeItem & FeeForm & { formId: number })[] = work.extMaintainDetailVos.map(lineOf)
  const head: ClaimHead = { ...work, settleType: 'CASH_SETTLE', kvrsFileDtoList: kvrsFileRespVoList ?? [] }
  const proofs: Pick<FeeApplication, 'applyFileDtoList' | 'applyRemarks'> = {}
  return {
    head,
    lines,
    proofs,
    totalOfWork: totalOfItems(lines),
  }
}

/** The claim as it is sent, from what its forms give. */
export const applicationOf = (head: ClaimHead, expFeeItemVos: FeeItem[], more: Partial<FeeApplication>): WorkClaim => ({
  ...head,
  ...more,
  feeTyp: 'CAR_EXPENSES',
  feeApplyInfoList: [{ carBrand: head.carBrand, carOrderNo: head.carOrderNo, catalogTyp: 'CAR_FEE', expFeeItemVos }],
})
