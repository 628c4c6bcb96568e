import { presentFields } from '@/components/forms/template/former'
import { shownFields, type FormValues, nameOf } from '@/components/forms/car-form-dynamic/formDynamicUtils'
import { optional, required } from '@/components/forms/rules/rules'
import { incomeItem } from '@/components/forms/template/chosen'
import type { FieldSettings, FormTemplateField } from '@/components/forms/template/formTemplate'
import { opens, select, text } from '@/components/forms/template/templateFields'
import { incomeTypes } from '@/dict/collection'
import { collectionChannels } from '@/dict/standardMoney'

// The rows with which collections and payments tell what their money is for.

/** An amount to be read only. */
export const figure = (name: string, label: string, more?: FieldSettings): FormTemplateField => ({
  type: 'own',
  name,
  label,
  ...more,
})

export const amount = (name: string, label: string, missing: string) =>
  text(name, label, { inputType: 'money', rule: required(missing) })

/** @param channels codes of those that are offered */
export const channel = (channels: string[], more?: FieldSettings) =>
  select('payMode', '收款方式', {
    rule: required('请选择收款方式'),
    maySelect: channels,
    ...more,
    options: collectionChannels,
  })

/** The number that takes cards and codes; `more` brings those to choose from, see `useListedChoice`. */
export const merchant = (more: FieldSettings) =>
  select('posMercNo', '收款商户号', { rule: required('请选择收款商户号'), ...more })

export const car = (more?: FieldSettings) =>
  opens('carBrand', '关联车辆', '/pages/pagesStandard/signMent/signAdd/selectCar', {
    placeholder: '请选择关联车辆',
    rule: required('请选择关联车辆'),
    ...more,
    takes: ({ carBrand, carOrderNo }) => ({ carBrand, carOrderNo }),
  })

/** @param typ "03" the agreements with the seller of the car, "04" those with its buyer */
export const agreement = (typ: '03' | '04', more?: FieldSettings) =>
  opens('contractName', '关联协议', '/pages/pagesStandard/collMent/collAdd/selectAgree', {
    placeholder: '请选择关联协议',
    params: [
      { name: 'carOrderNo', valueKey: 'carOrderNo', required: true, missing: '请先选择关联车辆' },
      { name: 'payMode', valueKey: 'payMode' },
      { name: 'typ', valueKey: '', defaultValue: typ },
    ],
    rule: optional(),
    ...more,
    takes: ({ bizNo }) => ({ bizNo, relatedContractNo: bizNo }),
  })

/** The body that gets the money; `more` brings those to choose from, see `useListedChoice`. */
export const receiver = (more: FieldSettings) =>
  select('payeeId', '收款方', { rule: required('请选择收款方'), ...more })

export const feeType = (more?: FieldSettings) =>
  select('feeTyp', '费用类型', {
    rule: required('请选择费用类型'),
    clearValueKey: ['feeId', 'feeNm'],
    ...more,
    options: incomeTypes,
  })

export const feeItem = (more?: FieldSettings) =>
  opens('feeNm', '费用项', '/pages/pagesStandard/collMent/collAdd/feeList', {
    placeholder: '请选择费用项',
    params: [{ name: 'catalogTyp', valueKey: 'feeTyp', required: true, missing: '请先选择费用类型' }],
    rule: required('请选择费用项'),
    ...more,
    takes: incomeItem,
  })

export const remark = text('payRemarks', '收款备注', { inputType: 'textarea' })

/** What goes with the value of a row. */
const companions: Record<string, string[]> = {
  carBrand: ['carOrderNo'],
  contractName: ['bizNo', 'relatedContractNo', 'contractAmt', 'receivedAmount'],
  feeNm: ['feeId'],
}

/** The record to send. What a choice has hidden, or taken away, is an empty text. */
export function sentFrom<R extends object>(rows: FormTemplateField[], record: R): R {
  const shown = shownFields(presentFields(rows), record as FormValues).map(nameOf)
  const hidden = rows.flatMap(({ name = '' }) => (shown.includes(name) ? [] : [name, ...(companions[name] ?? [])]))
  return Object.fromEntries(
    Object.entries(record).map(([name, value]) => [name, hidden.includes(name) ? '' : (value ?? '')]),
  ) as R
}
