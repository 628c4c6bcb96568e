import { type PaymentApplication, payOrdList } from '@/api/standardPayment'
import { useLoaded } from '@/composables/useLoaded'
import { useSentBefore } from '@/composables/useSentBefore'
import { stdPaymentAt, type StdPaymentState } from '@/dict/standardMoney'
import { sumOf } from '@/utils/format'

/**
 * What has been paid for the same agreement, payments under way included.
 * @param readAgreement reads the figures that the form shows
 */
export function usePaidBefore(payment: PaymentApplication, readAgreement: () => Promise<unknown>) {
  async function readPayments() {
    const { carOrderNo, bizNo } = payment
    const { content } = bizNo ? await payOrdList({ carOrderNo, relatedContractNo: bizNo }) : { content: [] }
    const sumOfThose = (isIt: (paySts: StdPaymentState) => boolean) =>
      sumOf(content.filter(({ paySts }) => isIt(paySts)).map(({ payAmount }) => payAmount))
    return {
      bizNo,
      sent: sumOfThose((sts) => sts !== stdPaymentAt.cancelled),
      underWay: sumOfThose((sts) => sts === stdPaymentAt.toFinish),
    }
  }
  const { loaded, failed, load } = useLoaded(readPayments, () => payment.bizNo)

  /** The check that nobody has paid meanwhile. */
  const isAsSeen = useSentBefore(
    { loaded, failed, load: () => Promise.all([load(), readAgreement()]) },
    {
      name: '该协议付款中和已付款的金额',
      sum: ({ bizNo, sent }) => (bizNo === payment.bizNo ? sent : undefined),
      empty: () => (payment.payAmt = ''),
    },
  )

  return { isAsSeen, underWay: () => loaded.value!.underWay }
}
