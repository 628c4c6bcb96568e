import { ref } from 'vue'
import { receListPayee } from '@/api/payee'
import { orNothing } from '@/api/refusal'
import { onShow } from '@/platform/pages'
import { useUserStore } from '@/store/user'
import { generateUUID } from '@/utils/common'

/** The key under which a purchase or a signing collects its payees until it has an order. `payeeNum` of the user counts them. */
export function usePayeeKey() {
  const user = useUserStore()
  const key = ref('')

  async function count() {
    const orderNo = key.value
    const payees = await orNothing(receListPayee({ orderNo }))
    if (payees && key.value === orderNo) user.payeeNum = payees.content.length
  }
  // Another purchase on top counts its own.
  onShow(count)

  function setKey(chosen: string) {
    key.value = chosen
    user.payeeNum = 0
    return count()
  }

  return { key, setKey, renewKey: () => setKey(generateUUID()) }
}
