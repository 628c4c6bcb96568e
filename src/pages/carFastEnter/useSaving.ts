import { computed, shallowRef } from 'vue'
import { type EnteredCar, quickEnterSubmit, type QuickEntry } from '@/api/quickEnter'
import { type Submission, useSubmit } from '@/composables/useSubmit'
import { useAnswer } from '@/platform/pages'
import { type EntryQuery, occasionOf } from './occasions'

/**
 * Enters the car and does what the occasion asks for. When only the latter fails, the next try leaves the car as it is.
 * @param entry the car as it is being entered, once it is loaded
 * @param check false while the form holds another car
 */
export function useSaving(
  query: Partial<EntryQuery>,
  {
    entry,
    form,
    check,
    renew,
  }: Pick<Submission<void>, 'form' | 'check' | 'renew'> & { entry: () => object | undefined },
) {
  const entered = shallowRef<EnteredCar>()
  const { busy, submit } = useSubmit({ unsent: () => !entered.value && entry() })
  const answer = useAnswer<'pages/carFastEnter/index'>()
  const { done, link, leave = answer } = occasionOf(query)

  const save = () =>
    submit({
      ...(!entered.value && { form, check, renew }),
      async send(car: QuickEntry) {
        entered.value ??= { ...(await quickEnterSubmit(car)), vinNo: car.vinNo }
        await link?.(entered.value)
      },
      done,
      after: () => leave(entered.value!),
    })

  /** what is shown can't be changed any more */
  const locked = computed(() => busy.value || Boolean(entered.value))

  return { busy, locked, save }
}
