/*
 * Defines the fields of the collection form and the record they fill. The fee type steers the
 * rest: it decides whether one car, several cars or no car is asked for, which amount field
 * appears, and which catalogue the fee items come from. Changing it clears what was chosen under
 * the old type, so no car, fee item or total is carried over.
 */
import type { BatchSaleCar } from '@/api/batchSale'
import { qryReceList } from '@/api/collection'
import type { QuickCollection } from '@/api/collectionPages'
import { chosenCar, chosenCars, incomeItem } from '@/components/forms/template/chosen'
import { asks, opens, select, text } from '@/components/forms/template/fields'
import type { Field } from '@/components/forms/template/fieldTypes'
import { incomeTypes } from '@/dict/collection'

/** A collection in its form. */
export interface EnteredCollection extends Partial<Omit<QuickCollection, 'feeId' | 'batchSellCarVoList'>> {
  /**
   * `feeId` and the car list are left out of the base type because they are declared differently
   * here; the rest stays optional while the form is being filled.
   */
  feeId?: string | number
  carBrand?: string
  /** several cars, what the form shows of them, and what they come to */
  batchSellCarVoList?: BatchSaleCar[]
  showValue?: string
  sellTotalAmt?: number
}

/** Money is collected for several cars at once. */
const severalCars = 'MULTI_CAR_FEE'
/**
 * Two amount fields share one label: this test shows `sellTotalAmt`, which can't be edited, for
 * several cars, and `payAmount` otherwise.
 */
const isForSeveral = ({ feeTyp }: EnteredCollection) => feeTyp === severalCars

export const template: Field<EnteredCollection>[] = [
  text('carBatchSellNo', '批量出售单号', { disabled: true, showWhen: ({ carBatchSellNo: batch }) => Boolean(batch) }),
  select('feeTyp', '费用类型', {
    required: true,
    options: { ...incomeTypes, [severalCars]: '多车收款' },
    clearValueKey: ['feeNm', 'feeId', 'carBrand', 'carOrderNo', 'batchSellCarVoList', 'showValue', 'sellTotalAmt'],
  }),
  opens('carBrand', '关联车辆', '/pages/orderDetail/otherFee/selectCar', {
    query: { type: 'coll' },
    // Only the first car of the answer is used.
    takes: ({ cars: [car] }) => chosenCar(car),
    placeholder: '请选择关联车辆',
    required: true,
    showWhen: ({ feeTyp }) => feeTyp === 'CAR_FEE',
  }),
  opens('batchSellCarVoList', '关联车辆列表', '/pages/carBatchSale/carInfoList', {
    query: ({ carBatchSellNo }) => ({ selectMode: 'batch_car_fee' as const, carBatchSellNo }),
    // Hands the cars chosen so far to the list page.
    handOver: ({ batchSellCarVoList: cars }) => ({ cars }),
    takes: chosenCars,
    showWhen: isForSeveral,
    placeholder: '请选择关联车辆',
    required: true,
    showValueKey: 'showValue',
  }),
  opens('feeNm', '费用项', '/pages/pagesStandard/collMent/collAdd/feeList', {
    // The form's fee type travels as `catalogTyp`: CAR_FEE gives { feeTyp: 'proColl', catalogTyp:
    // 'CAR_FEE' }. Without a type a message takes the place of the query.
    query: ({ feeTyp: catalogTyp }) => (catalogTyp ? { feeTyp: 'proColl', catalogTyp } : '请选择费用类型'),
    takes: incomeItem,
    placeholder: '请选择费用项',
    required: true,
  }),
  text('payAmount', '收款金额', { inputType: 'money', required: true, showWhen: (money) => !isForSeveral(money) }),
  text('sellTotalAmt', '收款金额', { showWhen: isForSeveral, inputType: 'money', required: true, disabled: true }),
  select('payeeId', '收款方', { required: true, options: asks(qryReceList, ['bodyName', 'bodyId']) }),
  text('payRemarks', '备注', { inputType: 'textarea' }),
]
