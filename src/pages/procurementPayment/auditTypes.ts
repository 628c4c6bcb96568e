import { shallowRef } from 'vue'
import { orNothing } from '@/api/refusal'
import { processGroupList } from '@/api/workflow'
import { onShow } from '@/platform/pages'

/** Names of the kinds of approval, in the back end's order; none until they have come. */
export function useAuditTypes() {
  const names = shallowRef<Map<string, string>>()
  const read = async () =>
    (names.value = new Map((await processGroupList()).map(({ groupTyp, groupName }) => [String(groupTyp), groupName])))
  onShow(() => names.value ?? orNothing(read()))
  return names
}
