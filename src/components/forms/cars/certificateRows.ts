import type { FieldSettings, FormTemplateField } from '@/components/forms/template/formTemplate'
import { date, select, text, title } from '@/components/forms/template/templateFields'

const configured = { defaultShow: true }
const insurance = { options: { Y: '有', N: '无' }, ...configured }
const insured = (flag: string): FieldSettings => ({ showWhen: (values) => values[flag] === 'Y', ...configured })

/** Former transfers, keys, insurances and inspection. */
export const certificateRows: FormTemplateField[] = [
  title('牌证信息'),
  text('carTransNum', '过户次数(次)', { inputType: 'number', ...configured }),
  text('carKeyNum', '钥匙数量(把)', { inputType: 'number', ...configured }),
  select('carCompulsoryInsureFlg', '交强险', insurance),
  date('carCompulsoryInsureDueDt', '交强险到期', insured('carCompulsoryInsureFlg')),
  select('carBusinessInsureFlg', '商业险', insurance),
  date('carBusinessInsureDueDt', '商业险到期', insured('carBusinessInsureFlg')),
  text('carBusinessInsureAmt', '商业险金额(元)', { inputType: 'money', ...insured('carBusinessInsureFlg') }),
  date('carAnnualInspectDueDt', '年检到期日', configured),
]
