import { qryReceList } from '@/api/collection'
import type { PreSaleCollection } from '@/api/preSale'
import { asks, select, text, title } from '@/components/forms/template/fields'
import type { Field } from '@/components/forms/template/fieldTypes'
import { collectionTypes, preSaleCollectionStates } from '@/dict/preSale'
import { labelsOf } from '@/dict/statuses'

/** A collection as its form holds it; `editMode` is "N" while it is only shown. */
type CollectionForm = Partial<PreSaleCollection> & { editMode?: string }

/** @param isOrdered the money is already asked for, so that its kind and amount stay */
export const collectionFields = (isOrdered: boolean): Field<CollectionForm>[] => [
  title('收款信息'),
  select('recTyp', '类型', { required: true, options: collectionTypes, disabled: isOrdered }),
  text('recAmount', '金额', { inputType: 'money', required: true, disabled: isOrdered }),
  select('payeeId', '收款方', { required: true, options: asks(qryReceList, ['bodyName', 'bodyId']) }),
  select('status', '状态', {
    options: labelsOf(preSaleCollectionStates),
    disabled: true,
    showWhen: ({ editMode }) => editMode === 'N',
  }),
  text('remark', '备注', { inputType: 'textarea' }),
]
