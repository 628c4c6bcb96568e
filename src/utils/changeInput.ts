import { nextTick } from 'vue'

/** The leading part of a typed text that is an amount with at most two decimals. */
export const typedAmount = (text: string) => text.match(/^\d*(\.\d{0,2})?/)![0]

/** Cuts what is typed into a field to an amount; null when none is left. */
export async function changeInput<K extends string>(value: string, field: K, object: Record<K, unknown>) {
  await nextTick()
  object[field] = typedAmount(value) || null
}
