import type { EnteredFees } from '@/api/feeApplication'
import type { detailNew } from '@/api/reconditioningFee'
import { emptyTexts } from '@/utils/emptyTexts'
import { enteredEntry } from '../../otherFee/application/record'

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

/** A stored application as the start of a new one. */
export const workFeesAgain = (stored: Awaited<ReturnType<typeof detailNew>>): EnteredFees => ({
  ...stored,
  feeApplyInfoList: stored.feeApplyInfoList.map(enteredEntry),
})
