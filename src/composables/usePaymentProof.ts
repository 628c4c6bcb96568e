import { type AppliedPayment, payProof } from '@/api/orderPayment'
import { useSubmit } from '@/composables/useSubmit'
import { paidBy } from '@/dict/payment'
import { openVoucher } from '@/utils/files/openVoucher'

/** Gives what a tap on the proof of a payment does. */
export function usePaymentProof() {
  const { submit } = useSubmit({ covered: true })
  return ({ ordNo, payMode }: Pick<AppliedPayment, 'ordNo' | 'payMode'>) =>
    submit({
      reads: true,
      send: () => payProof({ ordNo, payType: payMode === paidBy.bank ? '07' : '03' }),
      after: openVoucher,
    })
}
