import type { Amount } from '@/api/amount'
import type { CollectionSupplement } from '@/api/standardCollection'
import { nameOf, shownFields } from '@/components/forms/car-form-dynamic/formDynamicUtils'
import { required } from '@/components/forms/rules/rules'
import { incomeItem } from '@/components/forms/template/chosen'
import type { Field, OwnField, PageField, SelectField, TextField } from '@/components/forms/template/fieldTypes'
import { opens, select, text } from '@/components/forms/template/fields'
import { incomeTypes } from '@/dict/collection'
import { collectionChannels } from '@/dict/standardMoney'
import type { KeyOf } from '@/utils/keys'

// The rows with which collections and payments tell what their money is for. A form says what is different about them:
// `{ ...car, showWhen: … }`.

/** What the rows need of the record of a form. */
type With<Name extends keyof CollectionSupplement> = Pick<CollectionSupplement, Name>

/** An amount to be read only. */
export const figure = <R>(name: KeyOf<R, Amount>, label: string): OwnField<R> => ({ type: 'own', name, label })

export const amount = <R>(name: TextField<R>['name'], label: string, missing: string): TextField<R> =>
  text(name, label, { inputType: 'money', rule: required(missing) })

/** `maySelect` tells the codes of those that are offered. */
export const channel: SelectField<With<'payMode'>> = select('payMode', '收款方式', {
  options: collectionChannels,
  rule: required('请选择收款方式'),
})

/** The number that takes cards and codes. Those to choose from are a `ListedChoice`. */
export const merchant: SelectField<With<'posMercNo'>> = select('posMercNo', '收款商户号', {
  rule: required('请选择收款商户号'),
})

export const car: PageField<With<'carBrand' | 'carOrderNo'>> = opens(
  'carBrand',
  '关联车辆',
  '/pages/pagesStandard/signMent/signAdd/selectCar',
  {
    placeholder: '请选择关联车辆',
    takes: ({ carBrand, carOrderNo }) => ({ carBrand, carOrderNo }),
    rule: required('请选择关联车辆'),
  },
)

type Linked = With<'carOrderNo' | 'payMode' | 'bizNo' | 'relatedContractNo' | 'contractName'>

/** @param typ "03" the agreements with the seller of the car, "04" those with its buyer */
const agreement = (typ: '03' | '04'): PageField<Linked> =>
  opens('contractName', '关联协议', '/pages/pagesStandard/collMent/collAdd/selectAgree', {
    placeholder: '请选择关联协议',
    query: ({ carOrderNo, payMode }) => (carOrderNo ? { carOrderNo, payMode, typ } : '请先选择关联车辆'),
    takes: ({ bizNo }) => ({ bizNo, relatedContractNo: bizNo }),
    rule: required('请选择关联协议'),
  })
export const purchaseAgreement = agreement('03')
export const saleAgreement = agreement('04')

/** The body that gets the money. Those to choose from are a `ListedChoice`. */
export const receiver: SelectField<With<'payeeId'>> = select('payeeId', '收款方', { rule: required('请选择收款方') })

export const feeType: SelectField<With<'feeTyp' | 'feeId' | 'feeNm'>> = select('feeTyp', '费用类型', {
  options: incomeTypes,
  clearValueKey: ['feeId', 'feeNm'],
  rule: required('请选择费用类型'),
})

export const feeItem: PageField<With<'feeTyp' | 'feeId' | 'feeNm'>> = opens(
  'feeNm',
  '费用项',
  '/pages/pagesStandard/collMent/collAdd/feeList',
  {
    placeholder: '请选择费用项',
    query: ({ feeTyp: catalogTyp }) => (catalogTyp ? { catalogTyp } : '请先选择费用类型'),
    takes: incomeItem,
    rule: required('请选择费用项'),
  },
)

export const remark: TextField<With<'payRemarks'>> = text('payRemarks', '收款备注', { inputType: 'textarea' })

/** What goes with the value of a row. */
const companions: Record<string, string[]> = {
  carBrand: ['carOrderNo'],
  contractName: ['bizNo', 'relatedContractNo', 'contractAmt', 'receivedAmount'],
  feeNm: ['feeId'],
}

/** The record to send. What a choice has hidden, or taken away, is an empty text. */
export function sentFrom<R extends object>(rows: Field<R>[], record: R): R {
  const shown = shownFields(rows, record).map((row) => nameOf(row))
  const hidden = rows
    .map((row) => nameOf(row) ?? '')
    .flatMap((name) => (shown.includes(name) ? [] : [name, ...(companions[name] ?? [])]))
  return Object.fromEntries(
    Object.entries(record).map(([name, value]) => [name, hidden.includes(name) ? '' : (value ?? '')]),
  ) as R
}
