import { computed, watch } from 'vue'
import { detailPayee, receListPayee } from '@/api/payee'
import { orNothing, Refusal } from '@/api/refusal'
import { type SigningForm, verifyTranSacModModify } from '@/api/signing'
import { queryBuyerOne, querySellerOne, type SigningSeller } from '@/api/signingParty'
import { insertPayee } from '@/api/standardPayee'
import { usePayeeKey } from '@/composables/usePayeeKey'
import { onShow } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { generateUUID } from '@/utils/common'
import { emptyTexts } from '@/utils/emptyTexts'
import { namesPayees } from './record'

const parties: Partial<Record<string, typeof querySellerOne | typeof queryBuyerOne>> = {
  '03': querySellerOne,
  '04': queryBuyerOne,
  '06': querySellerOne,
}

/** Keeps to the car that is signed for: its seller or buyer, who trades it, and who is paid for it. */
export function useSignedCar(signing: SigningForm & { bizNo?: string }) {
  const { key, count, setKey, renewKey } = usePayeeKey()
  void renewKey()
  const hasPayees = computed(() => Boolean(count.value || signing.recipientIds?.length))

  /** "01" a person sells, "02" a company */
  let sellerTyp: string | undefined

  function dismissPayees() {
    delete signing.recipientIds
    void renewKey()
  }

  /** Gives the number of the party that the order has now, or of the one that is named. */
  async function findParty(traderPersonId?: string) {
    const { carOrderNo, typ } = signing
    const find = parties[typ]
    const party: SigningSeller | undefined =
      find && carOrderNo ? await orNothing(find({ carOrderNo, traderPersonId })) : undefined
    if (!party?.id || signing.carOrderNo !== carOrderNo || signing.typ !== typ) return
    // Whoever is paid for a company isn't paid for a person.
    if (sellerTyp && party.sellerTyp && sellerTyp !== party.sellerTyp) dismissPayees()
    sellerTyp = party.sellerTyp ?? sellerTyp
    return party.id
  }

  /** Each waits for the one before, so that the last answer stays. */
  let search: Promise<unknown> = Promise.resolve()

  /** @param isOwn the signing keeps the party that it has */
  function searchParty(isOwn: boolean) {
    const { traderPersonId: own } = signing
    search = search.then(async () => {
      if (isOwn) return own && findParty(own)
      signing.traderPersonId = (await findParty()) ?? signing.traderPersonId
    })
  }
  const isOfBroker = () => signing.typ === '06'
  onShow(() => searchParty(isOfBroker()))

  watch(
    () => signing.carOrderNo,
    (_, before) => {
      if (!before) return
      Object.assign(signing, emptyTexts(['traderPersonId', 'conStdFormParams', 'contractFormParms']))
      sellerTyp = undefined
      dismissPayees()
    },
  )
  // A stored signing brings its own.
  watch(
    () => [signing.typ, signing.carOrderNo, isOfBroker() && signing.traderPersonId],
    () => searchParty(Boolean(signing.id)),
  )

  /**
   * Gives the key under which its payees can be changed. Those of a signing that begins again are copied there: until it
   * is sent, the earlier one keeps its own.
   */
  async function openPayees() {
    const { recipientIds, carOrderNo, bizNo } = signing
    if (!recipientIds?.length) return key.value
    const { content } = await receListPayee({ orderNo: carOrderNo, bizNo })
    const orderNo = generateUUID()
    for (const { id } of content) await insertPayee({ ...(await detailPayee(id)), id: undefined, orderNo })
    delete signing.recipientIds
    await setKey(orderNo)
    return orderNo
  }

  /** The signing to send. Who trades the car, who sells it and who is paid can change elsewhere: all are asked for now. */
  async function application(): Promise<SigningForm> {
    const hadPayees = namesPayees(signing) && hasPayees.value
    searchParty(true)
    await search
    if (hadPayees && !hasPayees.value) {
      void toast('售车人已有变化，请重新填写收款人')
      throw new Refusal()
    }
    const { carOrderNo, typ, recipientIds } = signing
    const [trade, payees] = await Promise.all([
      verifyTranSacModModify({ carOrderNo }),
      namesPayees(signing) ? receListPayee({ orderNo: key.value }) : undefined,
    ])
    const { ownerAccProperty, traderId, traderName, brokerId, traderTyp } = trade
    const entered = payees?.content.map(({ id }) => id)
    return {
      ...signing,
      ownerAccProperty: typ === '06' ? 'PRIVATE' : ownerAccProperty,
      traderId,
      traderName,
      brokerId,
      traderTyp,
      // One that begins again has its own, unless they have been opened.
      recipientIds: entered?.length ? entered : recipientIds,
    }
  }

  return { application, openPayees, hasPayees }
}
