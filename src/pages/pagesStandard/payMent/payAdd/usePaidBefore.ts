import { type PaymentApplication, payOrdList } from '@/api/standardPayment'
import { useLoaded } from '@/composables/useLoaded'
import { useSentBefore } from '@/composables/useSentBefore'
import { sumOf } from '@/utils/format'

/**
 * Gives the check that nobody has paid for the same agreement meanwhile. Payments under way count too.
 * @param readAgreement reads the figures that the form shows
 */
export function usePaidBefore(payment: PaymentApplication, readAgreement: () => Promise<unknown>) {
  async function readPayments() {
    const { carOrderNo, bizNo } = payment
    const { content } = bizNo ? await payOrdList({ carOrderNo, relatedContractNo: bizNo }) : { content: [] }
    return { bizNo, amounts: content.map(({ paySts, payAmount }) => (paySts === 'N' ? 0 : payAmount)) }
  }
  const { loaded, failed, load } = useLoaded(readPayments, () => payment.bizNo)

  return useSentBefore(
    { loaded, failed, load: () => Promise.all([load(), readAgreement()]) },
    {
      name: '该协议付款中和已付款的金额',
      sum: ({ bizNo, amounts }) => (bizNo === payment.bizNo ? sumOf(amounts) : undefined),
      empty: () => (payment.payAmt = ''),
    },
  )
}
