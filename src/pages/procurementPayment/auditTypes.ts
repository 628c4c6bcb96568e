import { shallowRef } from 'vue'
import { orNothing } from '@/api/refusal'
import { processGroupList } from '@/api/workflow'

/** Names of the kinds of approval, in the back end's order; none until they have come. */
export function useAuditTypes() {
  const names = shallowRef<Map<string, string>>()
  const take = (kinds: Awaited<ReturnType<typeof processGroupList>>) =>
    kinds && (names.value = new Map(kinds.map(({ groupTyp, groupName }) => [String(groupTyp), groupName])))
  void orNothing(processGroupList().then(take))
  return names
}
