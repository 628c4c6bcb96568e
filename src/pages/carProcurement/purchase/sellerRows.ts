import { text, title } from '@/components/forms/template/templateFields'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'

/** Who sells the car. */
export const sellerRows: FormTemplateField[] = [title('卖方信息'), text('sellerName', '售车人名称')]
