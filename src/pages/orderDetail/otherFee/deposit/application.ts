import type { DepositApplication, FeeItem, FeeType, FeeUnderApproval, StoredFeeApplication } from '@/api/feeApplication'
import type { QueryOf } from '@/routes'

/** What the deposit is for and who bears it. */
export const newDeposit = (query: Partial<QueryOf<'pages/orderDetail/otherFee/PurcReq'>>) => ({
  bizType: 'PREPURC_DEPOSIT' as const,
  bizNo: query.prePurcNo,
  carOrderNo: query.carOrderNo ?? '',
  carBrand: query.carBrand ?? '',
  replContractId: query.contractId ?? '',
  replContractName: query.replContractName ?? '',
  feeTyp: 'CAR_EXPENSES' as FeeType,
  expenseGroup: query.expenseGroup ?? 'NOT_GROUP',
  mtCompNm: '',
  settleType: 'CASH_SETTLE' as const,
  traderId: '',
  traderName: '',
})
type Deposit = ReturnType<typeof newDeposit>

/** What of it stays when it is applied for once more, in place of the one that came to nothing. */
export const keptDeposit = (before: FeeUnderApproval, { taskBatchNo: lastBatchNo }: StoredFeeApplication) => {
  const { carOrderNo, carBrand, feeTyp, expenseGroup, mtCompNm, groupSubType } = before
  return { carOrderNo, carBrand, feeTyp, expenseGroup, mtCompNm, groupSubType, lastBatchNo }
}

export const newFee = (): FeeItem => ({
  feeName: '预采定金（系统预制）',
  feeAmount: '',
  payApplyBeginTime: '',
  payApplyEndTime: '',
  kvrsFileDtoList: [],
})

/** The fee stands both in the application itself and in its only entry. */
export function applicationOf(deposit: Deposit, fee: FeeItem, recInfoId = ''): DepositApplication {
  const record = { ...deposit, recInfoId, feeItem: '', payAmount: '', expFeeItemVos: [fee] }
  return { ...record, feeApplyInfoList: [record] }
}
