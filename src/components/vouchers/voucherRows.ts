import type { CollectionVoucher } from '@/api/orderCollection'
import type { PaymentVoucher } from '@/api/orderPayment'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import { isSentBack, paidBy } from '@/dict/payment'
import { parseTime } from '@/utils/format'
import { paymentModes, voucherStates } from './codes'

type Voucher = PaymentVoucher | CollectionVoucher

/** What vouchers of payments and of collections hold alike. */
export type CommonVoucher = Pick<Voucher, keyof Voucher>

type Row = RecordRow<CommonVoucher>

const isByHand = ({ payMode }: CommonVoucher) => payMode === paidBy.hand

/** The payer's account; each kind of voucher names its bank in its own way. */
export const payer: Row[] = [
  { label: '户名', value: 'payNm' },
  { label: '账号', value: 'payBankAcctNo' },
]

/** The platform's own bank, through which electronic accounts pay. */
export const ownBank = '江苏苏商银行'

export const payerBank = (voucher: CommonVoucher) => (isByHand(voucher) && voucher.payBankName) || ownBank

export const payee: Row[] = [
  { label: '户名', value: 'receNm' },
  { label: '账号', value: 'receBankAcctNo' },
  { label: '银行', value: 'receBankAcctNm' },
]

export const moment: Row[] = [
  { label: '交易时间', value: ({ paymentTime, updateDate }) => parseTime(paymentTime || updateDate) },
  { label: '流水号', value: (voucher) => (isByHand(voucher) ? voucher.payNo : voucher.outTradeNo) },
]

/** Dealers read of an electronic account where a payment goes on at its channel. */
export const stateRow = (label: string): Row => ({
  label,
  value: 'paySts',
  codes: { ...voucherStates, OC: '电子账户继续付款' },
})

export const carRow: Row = {
  label: '付款说明',
  value: ({ carBrand, vinNo }) => [carBrand, vinNo].filter(Boolean).join('/'),
}

/** A payment as the finance department has it, with the fees that it is for. Dealers have neither. */
export interface OfficePayment extends PaymentVoucher {
  bizScene?: string
  fees?: string
}

/** With the company's own names for the kind of a payment by hand, and for the kind of the money. */
export interface NamedPayment extends OfficePayment {
  way?: string
  type?: string
}

/** How a payment was made or why it wasn't, with the handler's remark under this label. */
export const handlingRows = (remark: string): RecordRow<NamedPayment>[] => [
  { label: '拒绝原因', value: 'remarks', shown: isSentBack },
  { label: '付款方式', value: 'payMode', codes: paymentModes },
  { label: '人工付款方式', value: 'way', shown: ({ offlinePayforType }) => offlinePayforType },
  { label: '款项类型', value: 'type', shown: ({ paymentType }) => paymentType },
  { label: remark, value: 'handleRemark', optional: true },
]
