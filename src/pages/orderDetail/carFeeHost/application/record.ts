import type { EnteredFees, FeeEntry } from '@/api/feeApplication'
import type { ReconditioningGroup, StoredReconditioningFees } from '@/api/reconditioningFee'
import { emptyTexts } from '@/utils/emptyTexts'
import { enteredItem } from '../../otherFee/application/record'

type Opened = Pick<EnteredFees, 'carOrderNo' | 'carBrand' | 'expenseGroup'>

/** An application for what companies ask for their work on a car. */
export const newWorkFees = ({ carOrderNo, carBrand, expenseGroup = 'NOT_GROUP' }: Opened): EnteredFees => ({
  ...emptyTexts(['traderName', 'traderId', 'mtCompNm', 'payAmount', 'feeItem']),
  feeTyp: 'CAR_EXPENSES',
  settleType: 'CASH_SETTLE',
  carOrderNo,
  carBrand,
  expenseGroup,
  feeApplyInfoList: [],
})

/** A stored group with its payee where cards look for him. */
export function withPayee(group: ReconditioningGroup): FeeEntry {
  const { recInfoId, recName, recPhone, recBnkNm, recAcctInfoType, recCardNo, ...entry } = group
  const collInfo = { id: recInfoId, recName, recPhone, recBnkNm, recAcctInfoType, recCardNo }
  return { ...entry, ...(recInfoId && { recInfoId, collInfo }) }
}

/** A stored application as the start of a new one. */
export const workFeesAgain = ({ feeApplyRecInfoRspVoList, ...stored }: StoredReconditioningFees): EnteredFees => ({
  ...stored,
  feeApplyInfoList: feeApplyRecInfoRspVoList
    .map(withPayee)
    .map((entry) => ({ ...entry, expFeeItemVos: entry.expFeeItemVos.map(enteredItem) })),
})
