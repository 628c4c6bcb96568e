import type { FeeItem } from '@/api/feeApplication'
import type { FieldSettings, FormTemplateField } from '@/components/forms/template/formTemplate'
import { feeItemTemplate } from '../../otherFee/feeItem/template'

const shownFields = feeItemTemplate.filter(({ defaultShow }) => defaultShow !== false)

/** The fields of a fee for work on a car. It stands under its company, which can't be changed then. */
export function workFeeFields({ mtCompNm }: Partial<FeeItem>): FormTemplateField[] {
  const changes: Record<string, (field: FormTemplateField) => FieldSettings> = {
    carBrand: ({ params = [] }) => ({ params: [...params, { name: 'type', valueKey: '', defaultValue: 'coll' }] }),
    mtCompNm: () => ({ required: true, disabled: Boolean(mtCompNm) }),
  }
  return shownFields.map((field) => ({ ...field, ...changes[field.name ?? '']?.(field) }))
}
