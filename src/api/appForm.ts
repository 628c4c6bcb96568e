import { endpoint } from './endpoint'

/** What a company decides about one field of a form. */
export interface FieldConfig {
  name: string
  isShow?: boolean
  isRequired?: boolean
  /** what the field starts with */
  defaultValue?: unknown
}

/** `formJson`: a list of `FieldConfig` as JSON text */
export const formConfigQuery = endpoint<{ formTyp: string }, { formJson: string }>(
  'POST /pubbase/appConfig/getFormConfig',
)
export const getFormConfig = (formTyp: string) => formConfigQuery({ formTyp })

/** A form designed on the back end, as JSON text. */
export interface DesignedForm {
  formContent?: string
}

/** Answers nothing where the company has designed none. */
export const getFormId = endpoint<{ bizSceneCode?: string; templateCode?: string }, DesignedForm | undefined>(
  'POST /pubbase/appConfig/getFormId',
)
export const FileUpload = endpoint<object>('POST /kvrs/pubbase/file/uploadPlain')
