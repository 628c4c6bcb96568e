import type { FeeApplication, FeeItem, WorkClaim } from '@/api/feeApplication'
import type { ReconditioningOrder, WorkOrderLine } from '@/api/recondition'
import { totalOfItems } from '../../orderDetail/otherFee/application/totals'

/** What was done, as the fee that is claimed for it. */
const lineOf = ({ itemNm, itemAmt, itemRemark }: WorkOrderLine, formId: number) => ({
  formId,
  feeName: '',
  feeAmount: Number(itemAmt) ? itemAmt : '',
  payApplyRemarks: `整备项：${itemNm}；\n整备说明：${itemRemark ?? ''}`,
})

/** What a work order has cost, as it is entered. */
export function claimOf({ kvrsFileRespVoList, ...work }: ReconditioningOrder) {
  const lines: (FeeItem & { formId: number })[] = work.extMaintainDetailVos.map(lineOf)
  const payer: Pick<FeeApplication, 'settleType' | 'traderId' | 'traderName' | 'traderTyp'> = {
    settleType: 'CASH_SETTLE',
  }
  const proofs: Pick<FeeApplication, 'applyFileDtoList' | 'applyRemarks'> = {}
  return {
    head: { ...work, ...payer, kvrsFileDtoList: kvrsFileRespVoList ?? [] },
    lines,
    proofs,
    totalOfWork: totalOfItems(lines),
  }
}

/** The claim as it is sent, from what its forms give. */
export const applicationOf = (
  head: ReturnType<typeof claimOf>['head'],
  expFeeItemVos: FeeItem[],
  more: Partial<FeeApplication>,
): WorkClaim => ({
  ...head,
  ...more,
  feeTyp: 'CAR_EXPENSES',
  feeApplyInfoList: [{ carBrand: head.carBrand, carOrderNo: head.carOrderNo, catalogTyp: 'CAR_FEE', expFeeItemVos }],
})
