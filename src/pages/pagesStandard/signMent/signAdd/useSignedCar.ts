import { computed, shallowRef, watch } from 'vue'
import { orNothing, Refusal } from '@/api/refusal'
import { type SigningForm, verifyTranSacModModify } from '@/api/signing'
import { queryBuyerOne, querySellerOne, type SigningBuyer, type SigningSeller } from '@/api/signingParty'
import { onShow } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { emptyTexts } from '@/utils/emptyTexts'
import { namesPayees } from './record'
import { useSignedPayees } from './useSignedPayees'

type Party = SigningSeller & SigningBuyer

const parties: Partial<Record<string, typeof querySellerOne | typeof queryBuyerOne>> = {
  '03': querySellerOne,
  '04': queryBuyerOne,
  '06': querySellerOne,
}

const nameOf = ({ sellerName, sellType, compName, perName }: Party) =>
  sellerName || (sellType === 'C' ? compName : perName) || ''

/** Keeps to the car that is signed for: its seller or buyer, who trades it, and who is paid for it. */
export function useSignedCar(signing: SigningForm & { bizNo?: string }) {
  const { payeeNames, dismissPayees, openPayees, recipientIds } = useSignedPayees(signing)

  const found = shallowRef<Party>()
  const partyName = computed(() =>
    found.value && found.value.id === signing.traderPersonId ? nameOf(found.value) : '',
  )

  /** @param isOwn the signing keeps the party that it has; else it gets the one that the order has now */
  async function findParty(isOwn: boolean) {
    const { carOrderNo, typ, traderPersonId: own } = signing
    const find = parties[typ]
    if (!find || !carOrderNo || (isOwn && !own)) return
    const party: Party | undefined = await orNothing(find({ carOrderNo, traderPersonId: isOwn ? own : undefined }))
    if (!party?.id || signing.carOrderNo !== carOrderNo || signing.typ !== typ) return
    // Whoever is paid for a company isn't paid for a person.
    const { sellerTyp: before } = found.value ?? {}
    if (before && party.sellerTyp && before !== party.sellerTyp) dismissPayees()
    found.value = party
    if (!isOwn) signing.traderPersonId = party.id
  }

  /** Each waits for the one before, so that the last answer stays. */
  let search: Promise<unknown> = Promise.resolve()
  /** A contract that begins again has its own party until the user enters another one. */
  const searchParty = (isOwn = Boolean(signing.id)) => (search = search.then(() => findParty(isOwn)))
  onShow(() => searchParty())

  watch(
    () => signing.carOrderNo,
    (_, before) => {
      if (!before) return
      Object.assign(signing, emptyTexts(['traderPersonId', 'conStdFormParams', 'contractFormParms']))
      found.value = undefined
      dismissPayees()
    },
  )
  watch(
    () => [signing.typ, signing.carOrderNo, signing.id && signing.traderPersonId],
    () => searchParty(),
  )

  /** The signing to send. Who trades the car, who sells it and who is paid can change elsewhere: all are asked for now. */
  async function application(): Promise<SigningForm> {
    const hadPayees = namesPayees(signing) && payeeNames.value
    await searchParty(true)
    if (hadPayees && !payeeNames.value) {
      void toast('售车人已有变化，请重新填写收款人')
      throw new Refusal()
    }
    const { carOrderNo, typ } = signing
    const [trade, payees] = await Promise.all([verifyTranSacModModify({ carOrderNo }), recipientIds()])
    const { ownerAccProperty, traderId, traderName, brokerId, traderTyp } = trade
    return {
      ...signing,
      ownerAccProperty: typ === '06' ? 'PRIVATE' : ownerAccProperty,
      traderId,
      traderName,
      brokerId,
      traderTyp,
      recipientIds: payees,
    }
  }

  return { application, partyName, payeeNames, openPayees }
}
