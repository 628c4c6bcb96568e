import { text, title } from '@/components/forms/template/templateFields'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'

/** Former transfers, keys, insurances and inspection. */
export const certificateRows: FormTemplateField[] = [title('牌证信息'), text('carTransNum', '过户次数(次)')]
