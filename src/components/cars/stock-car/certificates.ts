/*
 * Lists the rows for a car's transfers, keys, insurance and inspection, where the details of an
 * insurance depend on its flag being 'Y'.
 */
import type { CarDescription } from '@/api/carInfo'
import { type RecordRow, rowsWhen } from '@/components/shapes/car-record-rows/recordRows'
import { yesNo } from '@/dict/general'

export const certificates: RecordRow<CarDescription>[] = [
  { label: '过户次数(次)', value: 'carTransNum' },
  { label: '钥匙数量(把)', value: 'carKeyNum' },
  { label: '交强险', value: 'carCompulsoryInsureFlg', codes: yesNo },
  {
    label: '交强险到期',
    value: 'carCompulsoryInsureDueDt',
    // A flag that is missing hides the date just as 'N' does. The commercial insurance below
    // states its condition once for two rows.
    shown: ({ carCompulsoryInsureFlg }) => carCompulsoryInsureFlg === 'Y',
  },
  { label: '商业险', value: 'carBusinessInsureFlg', codes: yesNo },
  ...rowsWhen<CarDescription>(
    ({ carBusinessInsureFlg }) => carBusinessInsureFlg === 'Y',
    [
      { label: '商业险到期', value: 'carBusinessInsureDueDt' },
      { label: '商业险金额(元)', value: 'carBusinessInsureAmt', money: true },
    ],
  ),
  { label: '年检到期日', value: 'carAnnualInspectDueDt' },
]
