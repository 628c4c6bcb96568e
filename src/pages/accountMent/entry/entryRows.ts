import { feeDownList } from '@/api/bookkeeping'
import { modelLine } from '@/components/cars/car-card/carFacts'
import { required } from '@/components/forms/rules/rules'
import type { Field } from '@/components/forms/template/fieldTypes'
import { asks, opens, select, text } from '@/components/forms/template/fields'
import { entryTypes, incomeTypes } from '@/dict/collection'
import { incomeFirst } from '@/dict/fees'
import type { OptionItem } from '@/dict/types'
import { optionOf } from '@/utils/options'
import type { Entry } from './entry'
import type { BroughtOptions } from './useBroughtOptions'
import { choosesInitiator } from './useInitiators'

/** The fee codes of what trader and broker settle with each other. Both sides have an entry. */
const settlements = ['TRANSFER_SE_IN', 'BROKER_SE_IN', 'TRANSFER_SE_PAY', 'BROKER_SE_PAY']

/** The fee items of the entry's kind, or what must be chosen before there are any. */
function kindOf({ feeTyp, catalogId: catalogTyp }: Entry) {
  if (!feeTyp) return '请选择收入或支出'
  return catalogTyp ? { feeTyp, catalogTyp } : '请选择费用类型'
}

interface Choices {
  /** ways in which the money can have come or gone */
  ways: BroughtOptions
  /** the bodies that the entry can be attributed to */
  bodies: BroughtOptions
  people: OptionItem[]
  readPeople: () => Promise<OptionItem[]>
  /** the counterpart of a settlement isn't led to */
  isAlone?: boolean
}

/** The fields of an entry. What the back end has written itself has no choices, but texts. */
export function entryRows(entry: Entry, { ways, bodies, people, readPeople, isAlone }: Choices): Field<Entry>[] {
  const isStored = Boolean(entry.id)
  const isWritten = entry.systemFlag === 'Y'
  return [
    select('feeTyp', '收/支', {
      options: incomeFirst,
      clear: false,
      disabled: isStored,
      rule: required('请选择收入或支出'),
    }),
    select('catalogId', '费用类型', {
      options: entryTypes,
      maySelect: Object.keys(incomeTypes),
      clear: false,
      disabled: isStored,
      rule: required('请选择费用类型'),
    }),
    isWritten
      ? text('feeNm', '费用项目')
      : select('feeId', '费用项目', {
          // Of a stored entry the item may have been deleted since.
          options: entry.feeNm ? { [entry.feeId]: entry.feeNm } : asks(feeDownList, ['feeNm', 'id'], kindOf),
          disabled: isStored,
          rule: required('请选择费用项目'),
        }),
    opens('carBrand', '关联车辆', '/pages/accountMent/carSelect', {
      takes: (car) => ({ carBrand: modelLine(car) || car.vinNo, carOrderNo: car.carOrderNo }),
      disabled: isStored,
      rule: isStored ? undefined : required('请选择关联车辆'),
      showWhen: ({ catalogId }) => catalogId === 'CAR_FEE',
    }),
    text('feeAmt', '金额', { inputType: 'money', placeholder: '请输入金额', rule: required('请输入金额') }),
    opens('applyId', '费用发起人', '/pages/common/selectPages', {
      query: choosesInitiator,
      handOver: () => ({ list: readPeople }),
      takes: ({ value }) => ({ applyId: String(value) }),
      showValueKey: undefined,
      filledText: optionOf(people, entry.applyId)?.label ?? '',
    }),
    {
      type: 'time-picker',
      name: 'dealTime',
      label: '费用发生时间',
      past: true,
      clear: false,
      rule: required('请选择费用发生时间'),
    },
    isWritten
      ? text('payMod', '付款/收款方式', { inputType: 'textarea' })
      : select('payModId', '付款/收款方式', {
          ...(entry.feeTyp ? ways : { options: asks(feeDownList, ['feeNm', 'id'], () => '请选择收入或支出') }),
          clear: false,
          rule: required('请选择收付款方式'),
        }),
    select('feeAttribute', '费用归属', {
      ...bodies,
      clear: false,
      rule: required('请选择费用归属'),
      showWhen: () => Boolean(bodies.options.length),
    }),
    opens('relatedNo', '关联流水', '/pages/accountMent/remeBrushstroke', {
      query: ({ relatedNo: id }) => ({ id, back: 'update' as const, type: 'none' as const }),
      showValueKey: undefined,
      filledText: '点击查看',
      disabledIsTo: true,
      showWhen: ({ feeCode }) => !isAlone && settlements.includes(String(feeCode)),
    }),
    text('remarks', '备注', { inputType: 'textarea' }),
  ]
}
