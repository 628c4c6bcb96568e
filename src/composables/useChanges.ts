import { onScopeDispose } from 'vue'
import { asSent } from '@/api/files'
import { topPage, usePage } from '@/platform/pages'
import { plainText } from '@/utils/plainText'

const isEmpty = (value: unknown) =>
  (value ?? '') === '' || (value as { filePathList?: string[] }).filePathList?.length === 0

/**
 * What was typed or photographed and taken out again leaves nothing to lose. The keypad writes an amount in its own way
 * without a change.
 */
function leftOf(value: unknown) {
  if (isEmpty(value)) return undefined
  if (typeof value !== 'object') return plainText(value)
  if (!Array.isArray(value)) return value
  const entries = value.filter((entry) => !isEmpty(entry))
  return entries.length ? entries : undefined
}

/**
 * Tells whether the user has changed what a page holds: whatever has come in until his first touch is what he found.
 * @param record what he can change, as it is now; nothing while there is none
 */
export function useChanges(record: () => object | false | null | undefined) {
  const { id } = usePage()
  let found: string | undefined

  /** Its files by their stored paths alone: addresses expire, and to find them is no change of the user's. */
  const content = () => JSON.stringify(asSent(record() || undefined), (_, value: unknown) => leftOf(value))
  const isChanged = () => found !== undefined && content() !== found

  /** What it is now counts as found. */
  const settle = () => (found = undefined)
  /** It counts as changed from the start, since it is kept nowhere else. */
  const keep = () => (found = '')

  function touch({ type }: Event) {
    if (topPage.value?.id !== id) return
    // What is edited next begins anew, and always with a tap: typing needn't look for it.
    if (type === 'click' && found && !record()) settle()
    found ??= content()
  }
  // To drag something to another place ends without a click.
  for (const event of ['pointerup', 'click', 'input']) {
    addEventListener(event, touch, true)
    onScopeDispose(() => removeEventListener(event, touch, true))
  }

  return { isChanged, settle, keep }
}
