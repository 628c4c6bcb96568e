import type { CollectionSupplement, StdCollectionOrder } from '@/api/standardCollection'
import { required } from '@/components/forms/rules/rules'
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
  payRemarks = '',
}: StdCollectionOrder): CollectionSupplement => ({
  ...emptyTexts(['salesFlg', 'bizNo', 'relatedContractNo', 'contractName', 'contractAmt', 'receivedAmount']),
  ...emptyTexts(['feeTyp', 'feeId', 'feeNm', 'payAmount', 'payMode', 'posMercNo']),
  id,
  receAmount,
  carOrderNo,
  carBrand,
  payeeId,
  payRemarks,
})

/** Once it is told what money was for, nobody is asked again. */
const agreementOfSale = (more?: FieldSettings) => agreement('04', { ...more, rule: required('请选择关联协议') })

const begin = [title('可补录信息'), figure('receAmount', '本次收款金额(元)')]

/** Money for a car that is known. */
const recordings = (receivers: FieldSettings): FormTemplateField[] => [
  ...begin,
  car({ disabled: true }),
  agreementOfSale({ placeholder: '可补录' }),
  receiver({ ...receivers, disabled: true }),
  remark,
]

const isSale = ({ salesFlg }: Partial<CollectionSupplement>) => salesFlg === 'Y'
const isFee = ({ salesFlg }: Partial<CollectionSupplement>) => salesFlg === 'N'
const isFeeOfCar = (record: Partial<CollectionSupplement>) => isFee(record) && record.feeTyp === 'CAR_FEE'

export const isFromOutside = ({ payType }: StdCollectionOrder) => payType === '09'

/** Money from outside, which may be for anything. */
const recording = (receivers: FieldSettings): FormTemplateField[] => [
  ...begin,
  select('salesFlg', '是否售车收款', { options: { Y: '是', N: '否' }, rule: required('请选择是否售车收款') }),
  car({ showWhen: isSale }),
  agreementOfSale({ showWhen: isSale }),
  receiver(receivers),
  feeType({ showWhen: isFee }),
  car({ showWhen: isFeeOfCar }),
  feeItem({ showWhen: isFee }),
  remark,
]

export const supplementRows = (collection: StdCollectionOrder, receivers: FieldSettings) =>
  (isFromOutside(collection) ? recording : recordings)(receivers)
