import { optional, required } from '@/components/forms/rules/rules'
import type { FieldSettings, FormTemplateField } from '@/components/forms/template/formTemplate'
import { designedContract, select } from '@/components/forms/template/templateFields'

interface Template {
  /** the chosen template has fields of its own */
  hasFields?: boolean
  /** scene in which they are filled in, if they have one */
  scene?: string
}

export const ownFields = ({ hasFields, scene = '' }: Template): FormTemplateField => ({
  ...designedContract('contractFormParms', scene, 'templateCode'),
  required: true,
  rule: optional(),
  showWhen: () => Boolean(hasFields),
})

/**
 * The electronic contract of a form. The page draws its signers, in the slot "signers".
 * @param templates where the templates come from
 */
export const templateRows = (templates: FieldSettings, chosen: Template): FormTemplateField[] => [
  select('templateCode', '电子合同', {
    rule: required('请选择电子合同'),
    clear: false,
    sheetTitle: '选择电子合同',
    ...templates,
  }),
  ownFields(chosen),
  { type: 'own', name: 'signers' },
]
