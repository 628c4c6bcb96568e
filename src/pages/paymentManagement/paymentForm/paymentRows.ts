/*
 * Puts the fields into the order of each page: handling one payment, launching one, paying a
 * batch, and looking at what was handled. The functions take the choices but not the payment, so
 * rows for different modes stand side by side in one list and each row's showWhen decides later
 * which are seen. That is why a key such as payMode or payNm may occur twice in a list. Pages
 * differ in the rows they list and in the extra settings they pass.
 */
import { select, text, title } from '@/components/forms/template/fields'
import { payeeLevels } from '@/dict/fees'
import { fileTypes } from '@/dict/fileTypes'
import { isPaid, paidBy, payMethods } from '@/dict/payment'
import { labelsOf } from '@/dict/statuses'
import type { OptionItem } from '@/dict/types'
import * as fields from './paymentFields'
import { isBatchByHand } from './paymentKinds'

/**
 * Must agree with the demands of the handling kind. The type is hidden for fees because it isn't
 * demanded for them, and the account row names the same two modes as accountModes; a mode missing
 * here would leave the user asked for an account that no row offers.
 */
export const handlingRows = (choices: fields.Choices): fields.Row[] => [
  title('付款处理'),
  fields.remark,
  fields.mode(choices),
  ...fields.fromBank(choices),
  fields.way({ required: true }),
  fields.type(choices, fields.notOfFees),
  fields.balance,
  fields.account(choices, paidBy.hand, paidBy.electronicAccount),
  fields.accountLater(choices),
  fields.payer(choices, fields.withoutPayer),
  fields.payeeBank,
  fields.proofs(fileTypes.paymentProof),
  fields.paidAt,
  ...fields.online,
]

/** @param payees among whom the user chooses */
export const launchingRows = (choices: fields.Choices, payees: OptionItem[]): fields.Row[] => [
  title('付款信息'),
  fields.readOnly('traderName', '交易方', ({ traderName }) => traderName),
  fields.readOnly('brokerName', '经纪方', ({ ownerAccProperty }) => ownerAccProperty === 'PRIVATE'),
  fields.readOnly('vinNo', 'VIN码'),
  fields.amount('totalPayAmount', '总付款金额'),
  fields.amount('paidAmount', '已付款金额'),
  select('recId', '收款人', { required: true, options: payees, placeholder: '请选择收款人' }),
  fields.readOnly('receBankAcctNo', '收款银行卡号'),
  select('payeeLevel', '收款账户类型', {
    disabled: true,
    options: labelsOf(payeeLevels),
    ...fields.shown(({ payeeLevel }) => payeeLevel),
  }),
  fields.readOnly('receBankAcctNm', '银行卡开户行'),
  fields.readOnly('createDate', '申请时间'),

  title('付款处理'),
  text('payAmount', '付款金额', { required: true, inputType: 'money' }),
  fields.remark,
  fields.mode(choices),
  ...fields.fromBank(choices),
  fields.way({ required: true, placeholder: '请选择' }),
  fields.type(choices),
  fields.balance,
  fields.account(choices, paidBy.hand, paidBy.electronicAccount),
  fields.accountLater(choices),
  { ...fields.payerName(paidBy.electronicAccount), required: true },
  fields.proofs(fileTypes.paymentProof, 'list'),
  fields.paidAt,
  ...fields.online,
]

/**
 * The mode is locked for the payees whom batching starts in payment by hand, for example those
 * with payeeKind '04'. The account is offered by hand only, as in batching.accountModes, while the
 * payer row keeps its default and appears for each electronic payment.
 */
export const batchRows = (choices: fields.Choices): fields.Row[] => [
  title('付款处理'),
  { type: 'own', name: 'sums' },
  fields.remark,
  fields.mode(choices, { lockedWhen: isBatchByHand }),
  ...fields.fromBank(choices),
  fields.balance,
  fields.way(),
  fields.type(choices),
  fields.account(choices, paidBy.hand),
  fields.payer(choices),
  fields.payeeBank,
  fields.proofs(fileTypes.batchPaymentProof, 'list'),
  fields.paidAt,
]

// What is told of a payment that has been handled.

export const handledRows = (choices: fields.Choices): fields.Row[] => [
  title('付款处理信息'),
  fields.readOnly('handlerNm', '付款处理人'),
  fields.remark,
  select('payMode', '付款方式', { options: payMethods }),
  select('htbBankCode', '开户银行', { options: fields.banks, ...fields.inMode(paidBy.bank) }),
  fields.payerName(paidBy.bank),
  fields.way(),
  fields.type(choices, fields.notOfFees),
  fields.account(choices, paidBy.hand, paidBy.electronicAccount),
  fields.payerName(paidBy.electronicAccount),
  fields.readOnly('handleDate', '处理时间'),
  fields.readOnly('paymentTime', '付款时间', isPaid),
  fields.storedProofs(fileTypes.paymentProof),
]

/**
 * A single payNm row serves all modes but payment by hand. The proofs are looked up under the
 * batch's own file type, the one batchRows stores them under.
 */
export const paidBatchRows = (choices: fields.Choices): fields.Row[] => [
  title('付款处理信息'),
  fields.remark,
  fields.mode(choices),
  fields.readOnly('payNm', '付款账户', ({ payMode }) => payMode !== paidBy.hand),
  fields.way(),
  fields.type(choices),
  fields.storedProofs(fileTypes.batchPaymentProof),
  fields.paidAt,
]
