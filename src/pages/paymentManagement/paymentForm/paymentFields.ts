/*
 * Builds the rows of the payment forms as data, each a field typed over PaymentOrder that a page's
 * row list puts in its place. Rows whose options or questions depend on the company take Choices;
 * a caller's extra settings come as "more", spread last so that they override what stands before
 * them. Whether a row appears is settled by a showWhen predicate from shown or inMode, evaluated
 * against the payment, so a change of payMode swaps one group of rows for another.
 */
import { feeDownList } from '@/api/paymentHandling'
import type { PaymentOrder } from '@/api/paymentManagement'
import { asks, type More, papers, select, text, tiles } from '@/components/forms/template/fields'
import type { Field, SelectField, TextField } from '@/components/forms/template/fieldTypes'
import { paidBy, linkedBanks, type PayMode } from '@/dict/payment'
import type { OptionItem } from '@/dict/types'
import { optionsOfCodes } from '@/utils/options'
import { isDaily, isFee, payerKeys } from './paymentKinds'
import type { LoadedChoice } from './usePayers'

/** What the form offers, as far as it is known. */
export interface Choices {
  modes: OptionItem[]
  types: OptionItem[]
  /** the account that pays must be told */
  asksAccount: boolean
  /** accounts of the company, those from which a bank pays, and who has an electronic one */
  names: LoadedChoice
  accounts: LoadedChoice
  parties: LoadedChoice
}

export type Row = Field<PaymentOrder>
type MoreOfSelect = More<SelectField<PaymentOrder>>

const required = { required: true }
const locked = { disabled: true }
/**
 * Meant to be spread into a field. Boolean lets a predicate return any value, such as a name,
 * where empty means hidden. Spreading two of these doesn't combine them: the later showWhen
 * replaces the earlier.
 */
export const shown = (isShown: (payment: PaymentOrder) => unknown) => ({
  showWhen: (payment: PaymentOrder) => Boolean(isShown(payment)),
})
/**
 * With no payMode yet nothing matches, so such rows stay hidden until a mode is chosen.
 */
export const inMode = (...modes: PayMode[]) => shown(({ payMode }) => modes.some((mode) => mode === payMode))

/** What fees are for is known; who pays them electronically isn't, nor who so pays for a group purchase. */
export const notOfFees = shown((payment) => !isFee(payment))
/**
 * Both parts must hold: daily expenses paid electronically show the row, the same expenses paid by
 * hand don't.
 */
export const withoutPayer = shown(
  (payment) => payment.payMode === paidBy.electronicAccount && (isFee(payment) || isDaily(payment)),
)

export const remark: Row = text('handleRemark', '处理备注', {
  inputType: 'textarea',
  placeholder: '请输入处理备注',
  labelIcon: 'help-filled',
  labelExplain: '通过银企直联或电子账户付款，处理备注将同步至银行电子回单；电子回单备注支持100字，超出部分不展示',
})

/**
 * Another mode means another payer, so a change clears the account, bank and payer named in
 * payerKeys.
 */
export const mode = ({ modes: options }: Choices, more?: MoreOfSelect): Row =>
  select('payMode', '付款方式', {
    ...required,
    options,
    placeholder: '请选择付款方式',
    clearValueKey: payerKeys,
    ...more,
  })

export const banks = optionsOfCodes(linkedBanks)
/**
 * An account belongs to one bank, so choosing another bank clears htbPayId; otherwise the old
 * account would be sent with the new bank.
 */
export const fromBank = ({ accounts }: Choices): Row[] => [
  select('bankDeposit', '开户银行', {
    ...required,
    options: banks,
    placeholder: '请选择开户银行',
    clearValueKey: ['htbPayId'],
    ...inMode(paidBy.bank),
  }),
  select('htbPayId', '付款账户', { ...required, ...accounts, placeholder: '请选择付款账户', ...inMode(paidBy.bank) }),
]
/**
 * The user can't edit it. A balance of 0 is shown as a figure, since it differs from a balance the
 * bank hasn't told.
 */
export const balance: Row = text('accAvailBal', '账户可用余额', {
  ...required,
  ...locked,
  inputType: 'money',
  showsZero: true,
  ...inMode(paidBy.bank),
})

/**
 * Not required unless the caller says so through "more", which can also replace the placeholder.
 */
export const way = (more?: MoreOfSelect): Row =>
  select('offlinePayforType', '人工付款方式', {
    options: asks(feeDownList, ['feeNm', 'id'], { catalogTyp: 'PAY_FEE' }),
    placeholder: '请选择人工付款方式',
    clear: false,
    ...inMode(paidBy.hand),
    ...more,
  })

export const type = ({ types: options }: Choices, more?: MoreOfSelect): Row =>
  select('paymentType', '款项类型', { ...required, options, placeholder: '请选择款项类型', ...more })

/**
 * Needs both a company that asks for the account and one of the given modes. A missing payMode
 * counts as '', which matches none of them unless '' is passed.
 */
export const account = ({ names, asksAccount }: Choices, ...modes: string[]): Row =>
  select('accId', '账户名称', {
    ...required,
    ...names,
    placeholder: '请选择账户名称',
    ...shown(({ payMode = '' }) => asksAccount && modes.includes(payMode)),
  })
/**
 * Holds the place of the account row until a mode is chosen. It is bound to payMode, which is
 * empty whenever the row is shown, so only the placeholder can appear.
 */
export const accountLater = ({ asksAccount }: Choices): Row =>
  text('payMode', '账户名称', {
    ...required,
    ...locked,
    placeholder: '请先选择付款方式',
    ...shown(({ payMode }) => asksAccount && !payMode),
  })

/**
 * The second argument replaces the default condition instead of narrowing it, so it must bring its
 * own showWhen.
 */
export const payer = ({ parties }: Choices, more = inMode(paidBy.electronicAccount)): Row =>
  select('payId', '付款方', { ...required, ...parties, placeholder: '请选择付款方', ...more })

/** City and branch of the payee's bank, which the bank that pays wants to know. */
export const payeeBank: Row = { type: 'own', name: 'payeeBank' }

/** In fees paid electronically the proof is what they are paid for. */
export const proofs = (fileType: string, type?: 'list'): Row =>
  tiles([
    {
      fileType,
      type,
      label: '付款依据',
      ...locked,
      ...shown(({ payMode, jrnType }) => payMode === paidBy.electronicAccount && jrnType === '04'),
    },
    { fileType, type, label: '付款凭证', ...inMode(paidBy.hand) },
  ])

/**
 * started sets paymentTime when a form begins, so this required row needn't start empty.
 */
export const paidAt: Row = {
  type: 'time-picker',
  name: 'paymentTime',
  label: '付款时间',
  placeholder: '请选择付款时间',
  past: true,
  ...required,
  ...inMode(paidBy.hand),
}

/** Only an earlier payment can still be in this mode. */
const ofEarlier = { ...required, ...inMode(paidBy.internetAccount) }
export const online: Row[] = [
  text('receBankAcctNo', '收款方银行账号', {
    inputType: 'number',
    placeholder: '请输入收款方银行账号',
    ...ofEarlier,
  }),
  text('receBankAcctNm', '收款开户银行', { placeholder: '请输入收款开户银行', ...ofEarlier }),
  select('receBankAcctType', '收款方银行账号类型', { options: { '00': '对公', '01': '对私' }, ...ofEarlier }),
  text('tel', '收款方手机号', { inputType: 'phone', placeholder: '请输入收款方手机号', ...ofEarlier }),
]

/**
 * The predicate may return the value itself: with an empty traderName, for instance, the row is
 * hidden.
 */
export const readOnly = (
  name: TextField<PaymentOrder>['name'],
  label: string,
  isShown: (order: PaymentOrder) => unknown = () => true,
): TextField<PaymentOrder> => text(name, label, { ...locked, ...shown(isShown) })

/**
 * Has no showWhen, and shows zero, so a paidAmount of 0 is still told.
 */
export const amount = (name: TextField<PaymentOrder>['name'], label: string): Row =>
  text(name, label, { ...locked, inputType: 'money', showsZero: true })

/** The account that has paid. */
export const payerName = (payMode: string) => readOnly('payNm', '付款账户', (payment) => payment.payMode === payMode)

/** Those of a payment that was made. */
export const storedProofs = (fileType: string): Row => papers(fileType, '付款凭证', { max: 20, ...inMode(paidBy.hand) })
