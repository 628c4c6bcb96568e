import { entryTemplate } from '@/components/forms/cars/entryTemplate'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { picked, text, title } from '@/components/forms/template/templateFields'
import { tradeMode, tradeParty } from '@/components/forms/template/tradeFields'
import { basicForm } from '@/pages/carSell/template/basicForm'
import { hasPermi } from '@/store/permission'

/** Who sells the car and for whom, and how the contract is signed. */
export const tradeRows: FormTemplateField[] = [
  title('基础信息'),
  ...picked(basicForm, { salesperson: { name: 'salePerson', showWhen: () => hasPermi('allocation:sellPerson') } }),
  { ...tradeMode, required: true, disabled: true },
  { ...tradeParty, params: [...tradeParty.params!, { name: 'qryPerson', valueKey: 'salesPerson' }] },
  ...picked(basicForm, { sellSignMethod: { defaultValue: 'ONLINE' }, idCardFace: {} }),
  ...picked(entryTemplate, { carCatetory: { required: true, errorMsg: '请选择车辆类别' } }),
  ...picked(basicForm, { sellCustomerSourceId: {} }),
  text('cusSource', '客户来源备注', { regExp: '^.{0,10}$', errorMsg: '来源不能超过10字' }),
  ...picked(basicForm, { tagIdList: {} }),
]
