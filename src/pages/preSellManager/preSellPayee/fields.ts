import { qryReceList } from '@/api/collection'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { asks, select, text, title } from '@/components/forms/template/templateFields'
import { collectionTypes, preSaleCollectionStates } from '@/dict/preSale'
import { labelsOf } from '@/dict/statuses'

/** @param isOrdered the money is already asked for, so that its kind and amount stay */
export const collectionFields = (isOrdered: boolean): FormTemplateField[] => [
  title('收款信息'),
  select('recTyp', '类型', { required: true, options: collectionTypes, disabled: isOrdered }),
  text('recAmount', '金额', { inputType: 'money', required: true, disabled: isOrdered }),
  select('payeeId', '收款方', { required: true, ...asks(qryReceList, ['bodyName', 'bodyId']) }),
  select('status', '状态', {
    options: labelsOf(preSaleCollectionStates),
    disabled: true,
    showBy: 'editMode',
    showAtValue: 'N',
  }),
  text('remark', '备注', { inputType: 'textarea' }),
]
