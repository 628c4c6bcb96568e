import { carInsApply, type HistoryQuery, reprApply } from '@/api/historyReport'
import { required, vinLength } from '@/components/forms/rules/rules'
import type { FieldSettings } from '@/components/forms/template/formTemplate'
import { fills, photo, text } from '@/components/forms/template/templateFields'
import { documents } from '@/config'
import { fileTypes } from '@/dict/fileTypes'

const licence = (label: string, more?: FieldSettings) => [
  photo('idCardFace', label, fileTypes.drivingLicence, {
    ocrType: 'vehicleLicenseVEH',
    orcMap: fills({ vinNo: 'vinNo' }),
    ...more,
  }),
  text('vinNo', 'VIN码', { inputType: 'vinNo', rule: required('请输入正确VIN码', vinLength) }),
]

/** What can be learnt of a car's past, by product. */
export const histories = {
  '03': {
    name: '维保查询',
    fields: licence('行驶证'),
    consent: documents.agreeWeibao,
    apply: reprApply,
  },
  '04': {
    name: '出险查询',
    fields: licence('行驶证照片', { required: true }),
    consent: documents.agreeChuxian,
    apply: carInsApply,
  },
}

export type History = keyof typeof histories

/** An order as the page has it, before the form is checked. */
export interface HistoryOrder {
  product: History
  form: { submit: () => Promise<HistoryQuery> }
  terms: Required<Pick<HistoryQuery, 'cnlCode' | 'payType'>>
}

export const isHistory = (product: string): product is History => product in histories
