import { entryTemplate } from '@/components/forms/cars/entryTemplate'
import { basicForm, paperContract, salesperson, signMethod } from '@/components/forms/sale/template/basicForm'
import { picked, text, title } from '@/components/forms/template/fields'
import type { Field } from '@/components/forms/template/fieldTypes'
import { tradeMode, tradeParty } from '@/components/forms/template/trade'
import type { ConsignedSale } from '../record'

/** Who sells the car and for whom, and how the contract is signed. */
export const tradeRows: Field<ConsignedSale>[] = [
  title('基础信息'),
  salesperson,
  { ...tradeMode, required: true, disabled: true },
  tradeParty,
  { ...signMethod, defaultValue: 'ONLINE' },
  paperContract,
  ...picked(entryTemplate, { carCatetory: { required: true, errorMsg: '请选择车辆类别' } }),
  ...picked(basicForm, { sellCustomerSourceId: {} }),
  text('cusSource', '客户来源备注', { regExp: '^.{0,10}$', errorMsg: '来源不能超过10字' }),
  ...picked(basicForm, { tagIdList: {} }),
]
