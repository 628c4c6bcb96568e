import type { PayBack, PaymentOrder } from '@/api/paymentManagement'
import { feeTypes } from '@/dict/fees'
import { payMethods, paymentStates } from '@/dict/payment'
import type { Codes } from '@/dict/types'
import { money } from '@/utils/format'
import { codeEntry } from '@/utils/options'

const payBackRecordStates: Codes = {
  OU: '待收款',
  U: '收款中',
  P: '部分收款',
  OS: '收款成功',
  S: '收款成功',
  PR: '收款取消',
  N: '收款取消',
  RP: '部分退款',
  RS: '退款成功',
}

const joined = (facts: unknown[]) => facts.filter(Boolean).join(' | ')

/** A payment in one line; how it is paid is open until somebody handles it. */
export const paymentLine = ({ paySts, feeItemTyp, payAmount, payMode }: PaymentOrder, isOfFees: boolean) =>
  joined([
    codeEntry(paymentStates, paySts),
    isOfFees && codeEntry(feeTypes, feeItemTyp),
    `付款金额：${money(payAmount)}`,
    paySts !== 'OU' && codeEntry(payMethods, payMode),
  ])

export const payBackLine = ({ sts, totalAmount, feeName }: PayBack) =>
  joined([codeEntry(payBackRecordStates, sts), `退回金额：${money(totalAmount)}`, feeName])
