import type { CollectionVoucher } from '@/api/orderCollection'
import type { PaymentVoucher } from '@/api/orderPayment'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import { parseTime } from '@/utils/format'
import { paymentStates } from './codes'

/** What vouchers of payments and of collections hold alike. */
export type CommonVoucher = Pick<PaymentVoucher, keyof PaymentVoucher & keyof CollectionVoucher>

type Row = RecordRow<CommonVoucher>

const isByHand = ({ payMode }: CommonVoucher) => payMode === '05'

/** The payer's account; each kind of voucher names its bank in its own way. */
export const payer: Row[] = [
  { label: '户名', value: 'payNm' },
  { label: '账号', value: 'payBankAcctNo' },
]

/** What isn't paid by hand goes through the platform's own bank. */
export const payerBank = (voucher: CommonVoucher) => (isByHand(voucher) && voucher.payBankName) || '江苏苏商银行'

export const payee: Row[] = [
  { label: '户名', value: 'receNm' },
  { label: '账号', value: 'receBankAcctNo' },
  { label: '银行', value: 'receBankAcctNm' },
]

export const moment: Row[] = [
  { label: '交易时间', value: ({ paymentTime, updateDate }) => parseTime(paymentTime || updateDate) },
  { label: '流水号', value: (voucher) => (isByHand(voucher) ? voucher.payNo : voucher.outTradeNo) },
]

export const stateRow = (label: string): Row => ({ label, value: 'paySts', codes: paymentStates })

export const carRow: Row = { label: '付款说明', value: ({ carBrand, vinNo }) => `${carBrand ?? ''}/${vinNo ?? ''}` }
