import type { CollectionSupplement, StdCollectionOrder } from '@/api/standardCollection'
import { optional } from '@/components/forms/rules/rules'
import type { FieldSettings, FormTemplateField } from '@/components/forms/template/formTemplate'
import { select, title } from '@/components/forms/template/templateFields'
import { emptyTexts } from '@/utils/emptyTexts'
import { agreement, car, feeItem, feeType, figure, receiver, remark } from '../../money/moneyRows'

/** What a collection tells of itself; the rest is still to be told. */
export const supplementOf = ({
  id,
  receAmount,
  carOrderNo = '',
  carBrand = '',
  payeeId = '',
}: StdCollectionOrder): CollectionSupplement => ({
  ...emptyTexts(['salesFlg', 'bizNo', 'relatedContractNo', 'contractName', 'contractAmt', 'receivedAmount']),
  ...emptyTexts(['feeTyp', 'feeId', 'feeNm', 'payRemarks', 'payAmount', 'payMode', 'posMercNo']),
  id,
  receAmount,
  carOrderNo,
  carBrand,
  payeeId,
})

/** Marked as required, though the back end does without. */
const wanted = { required: true, rule: optional() }

const begin = [title('可补录信息'), figure('receAmount', '本次收款金额(元)')]

/** Money for a car that is known. */
const recordings = (receivers: FieldSettings): FormTemplateField[] => [
  ...begin,
  car({ disabled: true }),
  agreement('04', { ...wanted, placeholder: '可补录' }),
  receiver({ ...receivers, disabled: true }),
  remark,
]

const isSale = ({ salesFlg }: Partial<CollectionSupplement>) => salesFlg === 'Y'
const isFee = ({ salesFlg }: Partial<CollectionSupplement>) => salesFlg === 'N'
const isFeeOfCar = (record: Partial<CollectionSupplement>) => isFee(record) && record.feeTyp === 'CAR_FEE'

/** Money from outside, which may be for anything. */
const recording = (receivers: FieldSettings): FormTemplateField[] => [
  ...begin,
  select('salesFlg', '是否售车收款', { ...wanted, options: { Y: '是', N: '否' } }),
  car({ showWhen: isSale }),
  agreement('04', { ...wanted, showWhen: isSale }),
  receiver(receivers),
  feeType({ showWhen: isFee }),
  car({ showWhen: isFeeOfCar }),
  feeItem({ showWhen: isFee }),
  remark,
]

export const supplementRows = (payType: string) => (payType === '09' ? recording : recordings)
