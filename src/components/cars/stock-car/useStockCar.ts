import { computed } from 'vue'
import { inventoryDetailQuery } from '@/api/inventory'
import { useLoaded } from '@/composables/useLoaded'
import { usePageRecord } from '@/composables/usePageRecord'

/** A car in stock as its page shows it. */
export function useStockCar(carId = '') {
  const { loaded: detail, failed, load, reload } = usePageRecord(() => inventoryDetailQuery({ carId }))
  const car = computed(() => detail.value?.carInfoVo)

  /** What belongs to the car's order is read again with the car, but the page doesn't wait for it. */
  const loadOfOrder = <T>(read: (carOrderNo: string) => Promise<T>) =>
    useLoaded(
      async () => (car.value?.carOrderNo ? read(car.value.carOrderNo) : undefined),
      () => detail.value,
    )

  return { detail, car, failed, load, reload, loadOfOrder }
}
