import type { FeeItem } from '@/api/feeApplication'
import type { Field } from '@/components/forms/template/fieldTypes'
import { changed } from '@/components/forms/template/fields'
import { type FeeForm, feeItemTemplate } from '../../otherFee/feeItem/template'

const shownFields = feeItemTemplate.filter(({ defaultShow }) => defaultShow !== false)

/** The fields of a fee for work on a car. It stands under its company, which can't be changed then. */
export const workFeeFields = ({ mtCompNm }: Partial<FeeItem>): Field<FeeForm>[] =>
  changed(shownFields, {
    carBrand: { query: () => ({ type: 'coll' }) },
    mtCompNm: { required: true, disabled: Boolean(mtCompNm) },
  })
