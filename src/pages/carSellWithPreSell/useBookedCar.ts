import { type Ref, watch } from 'vue'
import { showModal } from '@/platform/dialog'

export const wholeVin = 17

const isAnother = {
  title: '提示',
  content: '预售车辆VIN码与当前销售VIN码不一致，如需更改预售信息，请在预售详情中进行【换车预售】',
  showCancel: false,
}

/**
 * Keeps a sale to the car that its buyer has booked.
 * @param booked the VIN in the pre-sale, or its end; empty when any car may be sold
 */
export function useBookedCar(sale: { vinNo: string }, booked: Ref<string>) {
  function isBooked(vinNo: unknown) {
    const text = String(vinNo ?? '')
    return text.length !== wholeVin || text.endsWith(booked.value)
  }

  watch(
    () => sale.vinNo,
    (vinNo) => {
      if (isBooked(vinNo)) return
      sale.vinNo = booked.value
      void showModal(isAnother)
    },
    // Its input must have shown the wrong one, or it wouldn't notice the change back.
    { flush: 'post' },
  )

  /** A paper of another car is not read. */
  function mayRead({ vinNo }: { vinNo?: unknown }) {
    const may = isBooked(vinNo)
    if (!may) void showModal(isAnother)
    return may
  }

  return { isBooked, mayRead }
}
