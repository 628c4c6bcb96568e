import { type Ref, watch } from 'vue'
import { showModal } from '@/platform/dialog'

export const wholeVin = 17

const notPreSold = '预售车辆VIN码与当前销售VIN码不一致，如需更改预售信息，请在预售详情中进行【换车预售】'
const notOrdered = '与当前订单车辆的VIN码不一致'

/**
 * Keeps a sale to the car that its buyer has booked, or that its order is about.
 * @param booked the VIN in the pre-sale, or its end; empty when any car may be sold
 */
export function useBookedCar(sale: { vinNo: string; carBookOrdNo?: string }, booked: Ref<string>) {
  const tellIsAnother = () =>
    void showModal({ title: '提示', content: sale.carBookOrdNo ? notPreSold : notOrdered, showCancel: false })

  function isBooked(vinNo: unknown) {
    const text = String(vinNo ?? '')
    return text.length !== wholeVin || text.endsWith(booked.value)
  }

  watch(
    () => sale.vinNo,
    (vinNo) => {
      if (isBooked(vinNo)) return
      sale.vinNo = booked.value
      tellIsAnother()
    },
    // Its input must have shown the wrong one, or it wouldn't notice the change back.
    { flush: 'post' },
  )

  /** A paper of another car is not read. */
  function mayRead({ vinNo }: { vinNo?: unknown }) {
    const may = isBooked(vinNo)
    if (!may) tellIsAnother()
    return may
  }

  return { isBooked, mayRead }
}
