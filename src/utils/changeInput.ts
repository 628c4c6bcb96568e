import { nextTick } from 'vue'

/** Cuts what is typed into an amount field to two decimals; null when no amount is left. */
export async function changeInput<K extends string>(value: string, field: K, object: Record<K, unknown>) {
  await nextTick()
  object[field] = value.match(/^\d*(\.\d{0,2})?/)?.[0] || null
}
