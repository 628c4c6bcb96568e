import { computed, shallowRef } from 'vue'
import { quickEnterSubmit, type QuickEntry } from '@/api/quickEnter'
import { useSubmit } from '@/composables/useSubmit'
import { type EnteredCar, type EntryQuery, occasionOf } from './occasions'

/**
 * Enters the car and does what the occasion asks for. When only the latter fails, the next try leaves the car as it is.
 * @param checked gives the record to send, or nothing once it has told what is wrong
 */
export function useSaving(query: Partial<EntryQuery>, checked: () => Promise<QuickEntry | undefined>) {
  const { busy, submit } = useSubmit()
  const { done, link, leave } = occasionOf(query)
  const entered = shallowRef<EnteredCar>()
  let record: QuickEntry | undefined

  async function enter(car: QuickEntry) {
    return { ...(await quickEnterSubmit(car)), vinNo: car.vinNo }
  }

  const save = () =>
    submit({
      check: async () => Boolean(entered.value || (record = await checked())),
      async send() {
        entered.value ??= await enter(record!)
        await link?.(entered.value)
      },
      done,
      after: () => leave(entered.value!),
    })

  /** what is shown can't be changed any more */
  const locked = computed(() => busy.value || Boolean(entered.value))

  return { busy, locked, save }
}
