import { computed } from 'vue'
import { detailPayee, receListPayee } from '@/api/payee'
import type { SigningForm } from '@/api/signing'
import { insertPayee } from '@/api/standardPayee'
import { useLoaded } from '@/composables/useLoaded'
import { usePayeeKey } from '@/composables/usePayeeKey'
import { generateUUID } from '@/utils/common'
import { namesPayees } from './record'

/** Who is paid for the car. A signing that begins again has those of the earlier contract until they are opened. */
export function useSignedPayees(signing: SigningForm & { bizNo?: string }) {
  const { key, names, setKey, renewKey } = usePayeeKey()
  void renewKey()

  const readEarlier = async () => (await receListPayee({ orderNo: signing.carOrderNo, bizNo: signing.bizNo })).content
  const { loaded: earlier } = useLoaded(
    async () => (signing.recipientIds?.length ? readEarlier() : []),
    () => signing.recipientIds,
  )
  const earlierNames = () => [...new Set(earlier.value?.flatMap(({ name }) => name || []))].join('、') || '完善'
  const payeeNames = computed(() => names.value || (signing.recipientIds?.length ? earlierNames() : ''))

  function dismissPayees() {
    delete signing.recipientIds
    void renewKey()
  }

  /** Gives the key under which they can be changed. Earlier ones are copied there: until the signing is sent, theirs stay. */
  async function openPayees() {
    if (!signing.recipientIds?.length) return key.value
    const orderNo = generateUUID()
    for (const { id } of await readEarlier()) await insertPayee({ ...(await detailPayee(id)), id: undefined, orderNo })
    delete signing.recipientIds
    await setKey(orderNo)
    return orderNo
  }

  /** Their numbers, to be sent. */
  async function recipientIds() {
    const entered = namesPayees(signing) ? (await receListPayee({ orderNo: key.value })).content : []
    return entered.length ? entered.map(({ id }) => id) : signing.recipientIds
  }

  return { payeeNames, dismissPayees, openPayees, recipientIds }
}
