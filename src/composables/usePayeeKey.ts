import { ref } from 'vue'
import { receListPayee } from '@/api/payee'
import { orNothing } from '@/api/refusal'
import { onRefused, onShow } from '@/platform/pages'
import { generateUUID } from '@/utils/common'

/** The payees of a purchase or a signing: the key under which it collects them until it has an order, and their number. */
export function usePayeeKey() {
  const key = ref('')
  const count = ref(0)

  async function countAgain() {
    const orderNo = key.value
    const payees = await orNothing(receListPayee({ orderNo }))
    if (payees && key.value === orderNo) count.value = payees.content.length
  }
  onShow(countAgain)
  // What was sent although no reply came has taken them along.
  onRefused(countAgain)

  function setKey(chosen: string) {
    key.value = chosen
    count.value = 0
    return countAgain()
  }

  return { key, count, setKey, renewKey: () => setKey(generateUUID()) }
}
