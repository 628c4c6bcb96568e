import { watch } from 'vue'
import { sendAnswer, takeHandedOver } from '@/platform/pages'

/**
 * Has the list below start anew once a record isn't what it shows any more. A list hands its row over as `listed`.
 * @param fields what the list shows of it
 */
export function useListed<R extends object>(record: () => R | undefined, fields: (keyof R)[]) {
  let shown = takeHandedOver<Partial<R>>('listed')
  watch(record, (now) => {
    if (!now) return
    const isOther = (field: keyof R) => shown && field in shown && String(shown[field]) !== String(now[field])
    if (fields.some(isOther)) sendAnswer('queryParams')
    shown = now
  })
}
