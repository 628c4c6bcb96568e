import { text, title } from '@/components/forms/template/templateFields'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'

/** The papers of the car, and what they and the buyer tell of it. */
export const carRows: FormTemplateField[] = [
  title('车辆证件信息'),
  text('vinNo', 'VIN码', { inputType: 'vinNo', vinToCarBrand: true }),
]
