/*
 * Prepares the application for paying a group purchase: newApplication turns the query of the page
 * into the first values of the form, and applicationFields describes its fields. The number of
 * cars and the unpaid sum are disabled fields, so they have to come from elsewhere than the user's
 * typing. The payee is chosen on a page of its own, and chosenPayee reduces the answer to an id
 * and a name.
 */
import type { GroupPurchasePayApplication } from '@/api/groupPurchase'
import type { Payee } from '@/api/payee'
import type { Field } from '@/components/forms/template/fieldTypes'
import { opens, select, text } from '@/components/forms/template/fields'
import { fileTypes } from '@/dict/fileTypes'
import type { OptionItem } from '@/dict/types'
import type { QueryOf } from '@/routes'

/** What the forms of a purchase keep of the payee who is chosen for them. */
export const chosenPayee = ({ id, name }: Payee) => ({ recId: id, receNm: name })

type Query = Partial<QueryOf<'pages/carGroupBuying/payApply/index'>>

/** @param cars orders of the chosen cars; without them all cars are paid */
export function newApplication(query: Query, cars?: string[]): Partial<GroupPurchasePayApplication> {
  const { carCtrlOrdNo, ordNo: payMainOrdNo, toPaySumPrice, carPayMode } = query
  // A number in the query wins over the count of chosen cars.
  const carNum = query.carNum ?? cars?.length.toString()
  // '4' becomes 共4台. Without a number it stays undefined, rather than reading 共undefined台.
  const payCarNum = carNum && `共${carNum}台`
  return { carCtrlOrdNo, payMainOrdNo, toPaySumPrice, carPayMode, payOrdList: cars, payCarNum }
}

export const applicationFields = (types: OptionItem[]): Field<Partial<GroupPurchasePayApplication>>[] => [
  text('payCarNum', '打款车辆', { required: true, disabled: true }),
  text('toPaySumPrice', '未付款金额(元)', {
    inputType: 'money',
    required: true,
    disabled: true,
    errorMsg: '请输入付款金额',
  }),
  opens('recId', '收款人', '/pages/carGroupBuying/payApply/selectCollPer', {
    showValueKey: 'receNm',
    takes: chosenPayee,
    required: true,
    placeholder: '请选择收款人',
    // The payees belong to the purchase, so its number goes along as bizNo to find them.
    query: ({ carCtrlOrdNo: bizNo }) => ({ type: 'CTRL_PURC' as const, bizNo }),
  }),
  text('payAmt', '付款金额(元)', { inputType: 'money', required: true, errorMsg: '请输入付款金额' }),
  select('paymentType', '款项类型', { options: types, required: true, clear: false }),
  text('payApplyRemarks', '申请备注'),
  {
    type: 'file',
    label: '申请凭证',
    fileType: fileTypes.paymentApplication,
    max: 10,
    sourceType: 'camera,album,video',
  },
]
