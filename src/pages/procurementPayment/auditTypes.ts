import { shallowRef } from 'vue'
import { processGroupList } from '@/api/workflow'

/** Names of the kinds of approval, in the back end's order; none until they have come. */
export function useAuditTypes() {
  const names = shallowRef<Map<string, string>>()
  processGroupList().then(
    ({ data }) => data && (names.value = new Map(data.map(({ groupTyp, groupName }) => [String(groupTyp), groupName]))),
    () => undefined,
  )
  return names
}
