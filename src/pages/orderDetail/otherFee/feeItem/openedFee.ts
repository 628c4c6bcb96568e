import type { FeeItem, OpenedFee } from '@/api/feeApplication'
import type { Field } from '@/components/forms/template/fieldTypes'
import { changed } from '@/components/forms/template/fields'
import { enteredItem } from '../application/record'
import { type FeeForm, feeItemTemplate } from './template'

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
export function feeTemplate(fee: Partial<FeeItem>): Field<FeeForm>[] {
  const { carOrderNo, sceneTyp, feeCode, feeAmount } = fee
  return changed(feeItemTemplate, {
    carBrand: { disabled: Boolean(carOrderNo || sceneTyp === 'CAR_CTRL') },
    feeName: { disabled: isPayout(fee) },
    feeAmount: { disabled: Boolean(feeCode === settlement && feeAmount) },
  })
}
