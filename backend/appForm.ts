import { formConfigQuery, getFormId } from '@/api/appForm'
import { answer } from './core/answer'
import { designedForms, formConfigs } from './sample/forms'

/** The fields as JSON text, or an empty text where the company has none. */
const asText = (fields: object | undefined) => (fields ? JSON.stringify(fields) : '')

answer(formConfigQuery, ({ formTyp }, { company }) => {
  const config = formConfigs.get(formTyp)
  const isIts = !config?.productCode || config.productCode === company.productCode
  return { formJson: asText(isIts ? config?.fields : undefined) }
})

answer(getFormId, ({ bizSceneCode = '', templateCode }) => {
  const form = designedForms.get(templateCode || bizSceneCode)
  return { formContent: asText(form && { fields: form.fields }) }
})
