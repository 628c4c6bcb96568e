/*
 * Answers the calls on fee items. Reading filters one common list, while adding, changing and
 * deleting go to functions that take the request and the caller just as they arrive.
 */
import {
  compFeeAdd,
  compFeeDel,
  compFeeDetail,
  compFeeList,
  compFeeUpdate,
  feeList,
  getMaintainCompList,
  ordFeeDel,
  qryCompFeeGroupList,
} from '@/api/fee'
import { deleteEntry } from './books/writing'
import { answer } from './core/answer'
import { hasValues, pageOf } from './core/lists'
import { addItem, changeItem, deleteItem, feeItemOf } from './fees/items'
import { feeGroups, feeItems, isFor, isOfPayment } from './sample/feeItems'
import { maintainers } from './sample/workshops'

answer(qryCompFeeGroupList, ({ catalogTyp }) => ({
  feeGroupRspVoList: feeGroups.filter((group) => group.catalogTyp === catalogTyp),
}))

// Goes by what the caller may use, without the items of payment; compFeeList below asks for the
// company's own compId instead.
answer(feeList, ({ feeTyp, catalogTyp, feeCode, expenseGroup, expenseGroupId, groupSubType }, caller) =>
  feeItems
    .filter(hasValues({ feeTyp, catalogTyp, feeCode, expenseGroup, expenseGroupId, groupSubType }))
    .filter((item) => isFor(item, caller) && !isOfPayment(item)),
)

answer(compFeeList, ({ feeTyp, ...page }, { company }) =>
  pageOf(feeItems.filter(hasValues({ feeTyp, compId: company.id })), page),
)
answer(compFeeDetail, feeItemOf)
answer(compFeeAdd, addItem)
answer(compFeeUpdate, changeItem)
answer(compFeeDel, deleteItem)

// This removes an entry of the books, not a fee item.
answer(ordFeeDel, deleteEntry)

answer(getMaintainCompList, () => [...maintainers.values()])
