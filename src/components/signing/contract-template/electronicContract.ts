import type { RemarkValues } from '@/api/order'
import { required, unchecked } from '@/components/forms/rules/rules'
import { designedContract, select } from '@/components/forms/template/fields'
import type { AskedOptions, Field, PageField } from '@/components/forms/template/fieldTypes'

/** What a form keeps of its electronic contract. */
export interface ElectronicContract {
  templateCode?: string
  /** the template's further fields, as their form gave them */
  contractFormParms?: RemarkValues | ''
}

interface Template {
  /** the chosen template has fields of its own */
  hasFields?: boolean
  /** scene in which they are filled in, if they have one */
  scene?: string
}

export const ownFields = ({ hasFields, scene = '' }: Template): PageField<ElectronicContract> => ({
  ...designedContract<ElectronicContract>('contractFormParms', scene, 'templateCode'),
  required: true,
  rule: unchecked,
  showWhen: () => Boolean(hasFields),
})

/**
 * The electronic contract of a form. The page draws its signers, in the slot "signers".
 * @param templates where the templates come from
 */
export const contractRows = <R extends ElectronicContract>(
  templates: AskedOptions<R>,
  chosen: Template,
): Field<R>[] => {
  const rows: Field<ElectronicContract>[] = [
    select('templateCode', '电子合同', {
      rule: required('请选择电子合同'),
      clear: false,
      sheetTitle: '选择电子合同',
      options: templates as AskedOptions<ElectronicContract>,
    }),
    ownFields(chosen),
    { type: 'own', name: 'signers' },
  ]
  return rows as Field<R>[]
}
