import type { EnteredFee, FeeItem, OpenedFee } from '@/api/feeApplication'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { enteredItem } from '../application/record'
import { feeItemTemplate } from './template'

/** A fee as its page edits it. */
interface FeeForm extends Partial<FeeItem>, Pick<OpenedFee, 'selectedCarList'> {
  /** entered for several cars where one was to be chosen */
  several?: EnteredFee
}

export const feeRecord = ({ data, selectedCarList }: OpenedFee): FeeForm => ({
  ...enteredItem(data),
  feeApplyInvoiceInfoVoList: data.feeApplyInvoiceInfoVoList ?? [],
  catalogTyp: data.feeTyp === 'DAILY_EXPENSES' ? 'DAILY_FEE' : 'CAR_FEE',
  selectedCarList,
})

/** Payouts to a partner have a fee item of their own: of a settlement, which also has its amount, and of his share. */
const settlement = 'HC_PAY_31'
const payouts = [settlement, 'HC_PAY_33']

export const isPayout = ({ feeCode = '' }: Partial<FeeItem>) => payouts.includes(feeCode)

/** The fields of a fee, of which those are locked that have been settled before. */
export function feeTemplate(fee: Partial<FeeItem>): FormTemplateField[] {
  const { carOrderNo, sceneTyp, feeCode, feeAmount } = fee
  const settled: Record<string, unknown> = {
    carBrand: carOrderNo || sceneTyp === 'CAR_CTRL',
    feeName: isPayout(fee),
    feeAmount: feeCode === settlement && feeAmount,
  }
  return feeItemTemplate.map((field) => ({ ...field, disabled: Boolean(settled[field.name ?? '']) }))
}
