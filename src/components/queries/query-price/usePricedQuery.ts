import { ref } from 'vue'
import type { PlacedQuery } from '@/api/queryOrder'
import { hasRecentReport } from '@/composables/useUnpaidQuery'
import { type Submission, useSubmit } from '@/composables/useSubmit'
import { navigateTo, redirectTo, topPage, usePage } from '@/platform/pages'

type Checks = Pick<Submission<unknown>, 'form' | 'check'>

/** The time to read why no order is placed. */
const readingTime = 1500

const payAtDesk = ({ carQryOrdNo }: PlacedQuery) => navigateTo('/pages/cashierDesk/CashierDesk', { carQryOrdNo })

/** Sells a query whose price is shown by `query-price` before it is ordered. */
export function usePricedQuery() {
  const { id } = usePage()
  const { busy, submit } = useSubmit()
  const isPriced = ref(false)

  async function showReport() {
    await new Promise((resolve) => setTimeout(resolve, readingTime))
    if (topPage.value?.id === id) await navigateTo('/pages/assmainList/index')
  }

  /** Shows the price once the form is complete, or the records if the car has such a report already. */
  const price = (query: () => { vinNo: string; product: string }, checks: Checks) =>
    submit({
      ...checks,
      reads: true,
      send() {
        const { product, ...car } = query()
        return hasRecentReport(car, product)
      },
      after: (hasReport) => (hasReport ? showReport() : (isPriced.value = true)),
    })

  /** Places the order. It goes on in the records, above which it is paid. */
  const order = <Placed extends PlacedQuery>(
    send: () => Promise<Placed>,
    pay: (placed: Placed) => unknown = payAtDesk,
  ) =>
    submit({
      send,
      async after(placed) {
        await redirectTo('/pages/assmainList/index')
        if (placed.payUrlFlag) await pay(placed)
      },
    })

  return { busy, submit, isPriced, price, order }
}
