/*
 * Ties each kind of car history to its form, its consent document and the call that orders it,
 * under the product code as key. A page can thus treat both products alike once isHistory has
 * accepted the code.
 */
import { carInsApply, type HistoryQuery, reprApply } from '@/api/historyReport'
import type { FormOf } from '@/components/forms/car-form-dynamic/form'
import { required, vinLength } from '@/components/forms/rules/rules'
import type { Field } from '@/components/forms/template/fieldTypes'
import { photo, text } from '@/components/forms/template/fields'
import { documents } from '@/config'
import { fileTypes } from '@/dict/fileTypes'

/**
 * Reading the licence photo fills in the VIN, which can also be typed. Product '03' leaves
 * isRequired undefined, so its photo is optional; '04' demands it.
 */
const licence = (label: string, isRequired?: boolean): Field<HistoryQuery>[] => [
  photo('idCardFace', label, fileTypes.drivingLicence, {
    reads: { document: 'vehicleLicenseVEH', fills: { vinNo: 'vinNo' } },
    required: isRequired,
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
    fields: licence('行驶证照片', true),
    consent: documents.agreeChuxian,
    apply: carInsApply,
  },
}

export type History = keyof typeof histories

/** An order as the page has it, before the form is checked. */
export interface HistoryOrder {
  product: History
  form: FormOf<HistoryQuery>
  /**
   * Optional in the query, but required here, so an order cannot be built without channel and
   * payment type.
   */
  terms: Required<Pick<HistoryQuery, 'cnlCode' | 'payType'>>
}

/**
 * Narrows a plain string, so that '03' can then index histories without a cast.
 */
export const isHistory = (product: string): product is History => product in histories
