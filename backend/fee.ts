import { feeList, getMaintainCompList, qryCompFeeGroupList } from '@/api/fee'
import { answer } from './core/answer'
import { hasValues } from './core/lists'
import { feeGroups, feeItems, maintainers } from './sample/dictionariesFee'

answer(qryCompFeeGroupList, ({ catalogTyp }) => ({
  feeGroupRspVoList: feeGroups.filter((group) => group.catalogTyp === catalogTyp),
}))

answer(feeList, ({ feeTyp, catalogTyp, feeCode, expenseGroup, expenseGroupId, groupSubType }) =>
  feeItems.filter(hasValues({ feeTyp, catalogTyp, feeCode, expenseGroup, expenseGroupId, groupSubType })),
)

answer(getMaintainCompList, () => [...maintainers.values()])
