/*
 * Builds the form in which a collection is told what it was for. supplementOf makes the starting
 * record, and supplementRows chooses the fields: few and mostly fixed when the car is known, more
 * and open when the money came from outside. The receivers are handed in by the page and laid over
 * the shared receiver field.
 */
import type { CollectionSupplement, StdCollectionOrder } from '@/api/standardCollection'
import { optional, required } from '@/components/forms/rules/rules'
import type { Field } from '@/components/forms/template/fieldTypes'
import { select, title } from '@/components/forms/template/fields'
import { emptyTexts } from '@/utils/emptyTexts'
import { car, feeItem, feeType, figure, receiver, remark, saleAgreement } from '../../money/moneyRows'
import type { ListedChoice } from '../../money/useListedChoice'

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

/**
 * Both forms open with the same heading and amount.
 */
const begin: Field<CollectionSupplement>[] = [title('可补录信息'), figure('receAmount', '本次收款金额(元)')]

/** Money for a car that is known. */
const recordings = (receivers: ListedChoice): Field<CollectionSupplement>[] => [
  ...begin,
  { ...car, disabled: true },
  { ...saleAgreement, placeholder: '可补录' },
  { ...receiver, ...receivers, disabled: true },
  remark,
]

/**
 * An unanswered question leaves salesFlg empty, which is neither Y nor N, so the fields of both
 * branches stay hidden until the user chooses.
 */
const isSale = ({ salesFlg }: CollectionSupplement) => salesFlg === 'Y'
const isFee = ({ salesFlg }: CollectionSupplement) => salesFlg === 'N'
/**
 * The car stands twice in the form for outside money, after the sale question and after the fee
 * type. The conditions exclude each other, so it is shown once at most: for a sale, or for a
 * CAR_FEE.
 */
const isFeeOfCar = (record: CollectionSupplement) => isFee(record) && record.feeTyp === 'CAR_FEE'

export const isFromOutside = ({ payType }: StdCollectionOrder) => payType === '09'

/** Money from outside, which may be for anything. */
const recording = (receivers: ListedChoice): Field<CollectionSupplement>[] => [
  ...begin,
  select('salesFlg', '是否售车收款', { options: { Y: '是', N: '否' }, rule: required('请选择是否售车收款') }),
  { ...car, showWhen: isSale },
  // A car may have been sold without a contract in the app.
  { ...saleAgreement, required: true, rule: optional(), showWhen: isSale },
  { ...receiver, ...receivers },
  { ...feeType, showWhen: isFee },
  { ...car, showWhen: isFeeOfCar },
  { ...feeItem, showWhen: isFee },
  remark,
]

/**
 * The way of payment alone decides: 09 gets the open form, even once its car has been told.
 */
export const supplementRows = (collection: StdCollectionOrder, receivers: ListedChoice) =>
  (isFromOutside(collection) ? recording : recordings)(receivers)
