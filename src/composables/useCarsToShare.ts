import { computed, ref, useTemplateRef } from 'vue'
import type { StockCar } from '@/api/inventory'
import type CarMent from '@/components/cars/car-ment/car-ment.vue'
import type { FilteredList } from '@/composables/useFilteredList'
import { countOf } from '@/composables/usePagedList'
import { toast } from '@/platform/toast'

/** Lets the user tick cars of a list and share them. The page draws them by a `car-ment` that it calls "rows". */
export function useCarsToShare<F extends object>(cars: FilteredList<StockCar, F, string>) {
  const rows = useTemplateRef<InstanceType<typeof CarMent>>('rows')
  const isChoosing = ref(false)
  const chosen = ref(0)
  const count = computed(() => (isChoosing.value ? `共选中${chosen.value}个` : `共找到${countOf(cars)}个`))

  function choose(choosing: boolean) {
    rows.value?.checkReset()
    isChoosing.value = choosing
    chosen.value = 0
  }

  /** The list starts again without what was searched meanwhile. */
  function cancel() {
    choose(false)
    cars.search = ''
    return cars.reload()
  }

  const share = () => (chosen.value ? rows.value?.shareMulti() : toast('请选择要分享的车辆'))
  const shareStore = () => rows.value?.shareStore()

  return { rows, isChoosing, chosen, count, start: () => choose(true), cancel, share, shareStore }
}
