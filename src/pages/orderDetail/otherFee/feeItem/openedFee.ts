import type { FeeItem, OpenedFee } from '@/api/feeApplication'
import type { Field } from '@/components/forms/template/fieldTypes'
import { changed } from '@/components/forms/template/fields'
import { feesFor, isSettled, kindOf } from '@/dict/feeKinds'
import { enteredItem } from '../application/record'
import { type FeeForm, feeItemTemplate } from './template'

export const feeRecord = ({ data, selectedCarList }: OpenedFee): FeeForm => ({
  ...enteredItem(data),
  feeApplyInvoiceInfoVoList: data.feeApplyInvoiceInfoVoList ?? [],
  catalogTyp: data.feeTyp === 'DAILY_EXPENSES' ? 'DAILY_FEE' : 'CAR_FEE',
  selectedCarList,
})

/** Its amount is settled too. */
const settlement = kindOf({ sceneTyp: feesFor.partnerSettlement })

/** The fields of a fee, of which those are locked that have been settled before. */
export function feeTemplate(fee: Partial<FeeItem>): Field<FeeForm>[] {
  const { carOrderNo, sceneTyp, feeCode, feeAmount } = fee
  return changed(feeItemTemplate, {
    // A car may have been entered without its model.
    carBrand: { disabled: Boolean(carOrderNo || sceneTyp === feesFor.groupPurchase), required: !carOrderNo },
    feeName: { disabled: isSettled(fee) },
    feeAmount: { disabled: Boolean(feeCode === settlement.feeCode && feeAmount) },
  })
}
