import { ref, shallowRef } from 'vue'
import { orNothing } from '@/api/refusal'
import { useReadAgain } from '@/composables/useReadAgain'

/** What is asked for in a transfer to one of several accounts, and in a collection at a POS. */
export interface TransferChoice {
  payeeId: string
  currentAmt: number
}
export interface PosChoice {
  posMercNo: string
  currentAmt: number
}

/**
 * The order by which a channel asks for money. It is made for what is chosen now and goes as soon as that changes:
 * nobody is to pay by the code of another amount.
 */
export function useChannelOrder<Choice extends object, Order>(
  first: Choice,
  create: (choice: Choice) => Promise<Order>,
) {
  const choice = shallowRef(first)
  const order = shallowRef<Order>()
  /** an order is being made */
  const busy = ref(false)
  const readAgain = useReadAgain()

  /** Makes a new order, also when the same is chosen again. */
  async function choose(change: Partial<Choice>) {
    const own = (choice.value = { ...choice.value, ...change })
    order.value = undefined
    busy.value = true
    const made = await orNothing(create(own))
    // Others may have paid meanwhile. Once the page knows what is left, that is asked for.
    if (!made) void readAgain()
    if (own !== choice.value) return
    order.value = made
    busy.value = false
  }
  void choose(first)

  return { choice, order, busy, choose }
}
