import { computed, type Ref, shallowRef, watch } from 'vue'

/**
 * The value of a model as it was last set. The model itself has it only once its owner has been drawn again: of two
 * files that arrive at once the first would be lost.
 */
export function useLatest<T>(model: Ref<T>) {
  const latest: Ref<T> = shallowRef(model.value)
  watch(model, (value) => (latest.value = value), { flush: 'sync' })
  return computed({
    get: () => latest.value,
    set(value) {
      latest.value = value
      model.value = value
    },
  })
}
