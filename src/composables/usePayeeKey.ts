import { computed, ref } from 'vue'
import { receListPayee } from '@/api/payee'
import { orNothing } from '@/api/refusal'
import { onRefused, onShow } from '@/platform/pages'
import { generateUUID } from '@/utils/common'

/** The payees of a purchase or a signing: the key under which it collects them until it has an order, and who they are. */
export function usePayeeKey() {
  const key = ref('')
  const names = ref<string[]>([])

  async function readAgain() {
    const orderNo = key.value
    const payees = await orNothing(receListPayee({ orderNo }))
    if (payees && key.value === orderNo) names.value = payees.content.map(({ name }) => name)
  }
  onShow(readAgain)
  // What was sent although no reply came has taken them along.
  onRefused(readAgain)

  function setKey(chosen: string) {
    key.value = chosen
    names.value = []
    return readAgain()
  }

  return {
    key,
    /** an earlier deal may have left them: whoever fills in the form must see whom it pays */
    names: computed(() => [...new Set(names.value)].filter(Boolean).join('、') || (names.value.length ? '已完善' : '')),
    count: computed(() => names.value.length),
    setKey,
    renewKey: () => setKey(generateUUID()),
  }
}
