/*
 * Gives the payment form its empty record and its rows. The amount governs the form: until it is
 * entered, just its own row and the remarks show. The rows shared with collections come from
 * moneyRows and get their conditions here.
 */
import type { PaymentApplication } from '@/api/standardPayment'
import { optional, required } from '@/components/forms/rules/rules'
import type { Field } from '@/components/forms/template/fieldTypes'
import { select, text } from '@/components/forms/template/fields'
import { paidBy, payMethods } from '@/dict/payment'
import { emptyTexts } from '@/utils/emptyTexts'
import { dateTime } from '@/utils/format'
import { amount, car, figure, purchaseAgreement } from '../../money/moneyRows'

/**
 * Each call makes a new object, and paymentTime is taken at that call, not when the payment is
 * sent.
 */
export const newPayment = (): PaymentApplication => ({
  ...emptyTexts(['carOrderNo', 'carBrand', 'bizNo', 'relatedContractNo', 'contractName', 'contractAmt', 'paidAmount']),
  ...emptyTexts(['payeeName', 'payAmt', 'recId', 'recNm']),
  payMode: paidBy.electronicAccount,
  category: 'PURC',
  paymentTime: dateTime(),
  kvrsFileDtoList: '',
  typ: '',
  traderPersonId: '',
  payNm: '',
  sellerName: '',
  ownerAccProperty: '',
  tradeBodyId: '',
  privateEleAccId: '',
  traderName: '',
  traderId: '',
  brokerId: '',
})

/**
 * An empty text hides the rows, while the text "0" shows them. When usePaidBefore empties the
 * amount, they disappear until a new one is entered.
 */
const showWhen = ({ payAmt }: PaymentApplication) => Boolean(payAmt)

/** @param isForCar the form was opened for one car and stays with it */
export const paymentRows = (isForCar: boolean): Field<PaymentApplication>[] => [
  amount('payAmt', '本次支付金额(元)', '请输入付款金额'),
  select('payMode', '付款方式', { options: payMethods, disabled: true, rule: required('请选择付款方式'), showWhen }),
  { ...car, disabled: isForCar, showWhen },
  { ...purchaseAgreement, showWhen },
  text('payeeName', '付款方', {
    placeholder: '请选择关联协议',
    disabled: true,
    required: true,
    rule: optional(),
    showWhen,
  }),
  { ...figure('contractAmt', '应付款金额(元)'), showWhen },
  { ...figure('paidAmount', '已付款金额(元)'), showWhen },
  { type: 'own', name: 'recNm', rule: required('请选择收款人'), showWhen },
  text('remarks', '付款备注', { inputType: 'textarea' }),
]
