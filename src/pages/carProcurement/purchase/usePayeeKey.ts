import { ref } from 'vue'
import { receListPayee } from '@/api/payee'
import { orNothing } from '@/api/refusal'
import { useUserStore } from '@/store/user'
import { generateUUID } from '@/utils/common'

/** The key under which a purchase collects its payees until it has an order. `payeeNum` of the user counts them. */
export function usePayeeKey() {
  const user = useUserStore()
  const key = ref('')

  async function setKey(chosen: string) {
    key.value = chosen
    user.payeeNum = 0
    const payees = await orNothing(receListPayee({ orderNo: chosen }))
    if (payees && key.value === chosen) user.payeeNum = payees.content.length
  }

  return { key, setKey, renewKey: () => setKey(generateUUID()) }
}
