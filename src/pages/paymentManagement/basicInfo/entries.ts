/*
 * Puts a payment or a pay back into one line of text, with codes turned into their labels and the
 * facts parted by bars.
 */
import type { PayBack, PaymentOrder } from '@/api/paymentManagement'
import { collectionStates } from '@/dict/collection'
import { feeTypes } from '@/dict/fees'
import { payMethods, paymentAt, paymentStates } from '@/dict/payment'
import { labelsOf } from '@/dict/statuses'
import { money } from '@/utils/format'
import { codeEntry } from '@/utils/options'

/**
 * Falsy facts drop out together with their bar, so a condition that fails or a missing name leaves
 * no gap.
 */
const joined = (facts: unknown[]) => facts.filter(Boolean).join(' | ')

/** A payment in one line; how it is paid is open until somebody handles it. */
export const paymentLine = ({ paySts, feeItemTyp, payAmount, payMode }: PaymentOrder, isOfFees: boolean) =>
  joined([
    codeEntry(paymentStates, paySts),
    isOfFees && codeEntry(feeTypes, feeItemTyp),
    `付款金额：${money(payAmount)}`,
    paySts !== paymentAt.toHandle && codeEntry(payMethods, payMode),
  ])

/**
 * A pay back is money collected, hence its state is looked up among those of collections.
 */
export const payBackLine = ({ sts, totalAmount, feeName }: PayBack) =>
  joined([codeEntry(labelsOf(collectionStates), sts), `退回金额：${money(totalAmount)}`, feeName])
