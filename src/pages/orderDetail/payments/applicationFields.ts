/*
 * Describes the form for a payment application as a list of fields, with the payment types and the
 * query for the payee page handed in. The proofs use the same proofType that formOfRefused gives
 * to files read back, so old and new ones meet in one field.
 */
import type { Field } from '@/components/forms/template/fieldTypes'
import { opens, select, text } from '@/components/forms/template/fields'
import type { OptionItem } from '@/dict/types'
import type { QueryOf } from '@/routes'
import { type PaymentForm, proofType } from './application'

/** @param payees query of the page that offers who may be paid */
export const applicationFields = (
  types: OptionItem[],
  payees: Partial<QueryOf<'pages/orderDetail/paySelectCollPreson'>>,
): Field<PaymentForm>[] => [
  opens('recId', '收款人:', '/pages/orderDetail/paySelectCollPreson', {
    showValueKey: 'recName',
    required: true,
    errorMsg: '请选择收款人',
    query: payees,
    // The row shows recName through showValueKey. For a payee without a name the bankInfo steps
    // in, so that a choice stays visible.
    takes: ({ id, recName, bankInfo }) => ({ recId: id, recName: recName || bankInfo }),
  }),
  text('payAmt', '打款金额:', { inputType: 'money', required: true, errorMsg: '请输入打款金额' }),
  select('paymentType', '款项类型:', {
    options: types,
    required: true,
    errorMsg: '请选择款项类型',
    clear: false,
    // The name of the type becomes the remark, also once more.
    repeats: true,
  }),
  text('payApplyRemarks', '申请备注:', { inputType: 'textarea', maxLength: 2000 }),
  { type: 'own', name: 'order' },
  { type: 'file', label: '申请凭证', fileType: proofType, max: 10, sourceType: 'camera,album,video' },
]
