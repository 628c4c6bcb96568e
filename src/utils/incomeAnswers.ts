import type { PickerAnswer } from './pickerAnswers'

interface Income {
  id: number | string
  feeNm: string
}

const fieldsOf = ({ id: feeId, feeNm }: Income) => ({ feeNm, feeId })

/** What a form gets when an item of the company's income is chosen for it. */
export const incomeAnswers: PickerAnswer<Income>[] = [
  { when: { toPageKey: true }, toField: fieldsOf },
  { write: (item) => ({ formData: fieldsOf(item) }) },
]
