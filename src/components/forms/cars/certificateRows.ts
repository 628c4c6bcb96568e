/*
 * Lists the fields for a car's transfers, keys, insurances and inspection. The two insurance
 * answers steer the rows after them: a due date, and for the business insurance also an amount,
 * depends on its flag.
 */
import type { CarDescription } from '@/api/carInfo'
import type { Field } from '@/components/forms/template/fieldTypes'
import { date, select, text, title } from '@/components/forms/template/fields'

const configured = { defaultShow: true }
const insurance = { options: { Y: '有', N: '无' }, ...configured }
/**
 * Only 'Y' shows the row; 'N' and an unanswered flag both hide it.
 */
const compulsory = { showWhen: (car: CarDescription) => car.carCompulsoryInsureFlg === 'Y', ...configured }
const business = { showWhen: (car: CarDescription) => car.carBusinessInsureFlg === 'Y', ...configured }

/** Former transfers, keys, insurances and inspection. */
export const certificateRows: Field<CarDescription>[] = [
  title('牌证信息'),
  text('carTransNum', '过户次数(次)', { inputType: 'number', ...configured }),
  text('carKeyNum', '钥匙数量(把)', { inputType: 'number', ...configured }),
  select('carCompulsoryInsureFlg', '交强险', insurance),
  date('carCompulsoryInsureDueDt', '交强险到期', compulsory),
  select('carBusinessInsureFlg', '商业险', insurance),
  date('carBusinessInsureDueDt', '商业险到期', business),
  text('carBusinessInsureAmt', '商业险金额(元)', { inputType: 'money', ...business }),
  date('carAnnualInspectDueDt', '年检到期日', configured),
]
