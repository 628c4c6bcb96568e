/*
 * Sample form definition for the demo page, in the shape that the car form takes from the server.
 * Small helpers fill in what the fields have in common, so each entry names only its key, tag,
 * label and what sets it apart.
 */
import type { ServerFormField } from '@/components/forms/car-form/serverForm'

interface Width {
  /** in rpx */
  labelWidth?: number
}

type DesignedField = ServerFormField & { __config__: Width }
type Config = Partial<ServerFormField['__config__']> & Width

/**
 * `config` is spread after the defaults and may override them, while `more` lands beside
 * `__config__` at the top level of the field.
 */
const field = (
  __vModel__: string,
  tag: string,
  label: string,
  config: Config = {},
  more: Partial<ServerFormField> = {},
): DesignedField => ({ __vModel__, __config__: { tag, label, showLabel: true, ...config }, ...more })

/**
 * Each label serves as its own value, so ticking 贴膜 yields the text "贴膜" and no code.
 */
const choices = (...labels: string[]) => ({ __slot__: { options: labels.map((label) => ({ label, value: label })) } })

/**
 * The pattern is text that includes the slashes of a regular expression. It accepts "/" alone or
 * digits with up to two decimals: "12.34" passes, "12." and "12.345" do not.
 */
const amount = { pattern: '/^(\\/|\\d+(\\.\\d{1,2})?)$/', message: '请输入采购定金金额' }

/** A form as the designer of the back end writes it, with a field of every kind that is typed, ticked or dated. */
export const designedFields = [
  field('deposit', 'el-input', '采购定金金额', { required: true, regList: [amount], labelWidth: 240 }),
  field('transferTimes', 'el-input-number', '过户次数', { required: true }),
  field('spareTyre', 'el-radio-group', '备胎', {}, choices('有', '无')),
  field('gifts', 'el-checkbox-group', '赠送项目', {}, choices('脚垫', '贴膜', '首次保养', '加满油')),
  field('handoverDay', 'el-date-picker', '交车日期', { required: true }, { type: 'date' }),
  field('insured', 'el-date-picker', '保险期限', {}, { type: 'daterange' }),
  field('latestPay', 'el-time-picker', '最晚付款时间', { labelWidth: 240 }),
  field('trial', 'el-time-picker', '试驾时段', {}, { 'is-range': true }),
  field('remark', 'el-input', '备注', {}, { type: 'textarea' }),
]
