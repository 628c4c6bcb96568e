import { watch } from 'vue'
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
  sellerName || (sellType === 'C' ? compName : perName)

/** Keeps to the car that is signed for: its seller or buyer, who trades it, and who is paid for it. */
export function useSignedCar(signing: SigningForm & { bizNo?: string }) {
  const { payeeNames, dismissPayees, openPayees, recipientIds } = useSignedPayees(signing)

  /** "01" a person sells, "02" a company */
  let sellerTyp: string | undefined

  /** Gives the party that the order has now, or the one that is named. */
  async function findParty(traderPersonId?: string) {
    const { carOrderNo, typ } = signing
    const find = parties[typ]
    const party: Party | undefined =
      find && carOrderNo ? await orNothing(find({ carOrderNo, traderPersonId })) : undefined
    if (!party?.id || signing.carOrderNo !== carOrderNo || signing.typ !== typ) return
    // Whoever is paid for a company isn't paid for a person.
    if (sellerTyp && party.sellerTyp && sellerTyp !== party.sellerTyp) dismissPayees()
    sellerTyp = party.sellerTyp ?? sellerTyp
    return party
  }

  /** Each waits for the one before, so that the last answer stays. */
  let search: Promise<unknown> = Promise.resolve()

  /** @param isOwn the signing keeps the party that it has */
  function searchParty(isOwn: boolean) {
    const { traderPersonId: own } = signing
    search = search.then(async () => {
      if (isOwn && !own) return
      const party = await findParty(isOwn ? own : undefined)
      if (!party) return
      if (!isOwn) signing.traderPersonId = party.id!
      if (signing.traderPersonId === party.id) signing.name = nameOf(party)
    })
  }
  /** One that begins again has its own until the user enters another. */
  const keepsParty = () => Boolean(signing.id)
  onShow(() => searchParty(keepsParty()))

  watch(
    () => signing.carOrderNo,
    (_, before) => {
      if (!before) return
      Object.assign(signing, emptyTexts(['traderPersonId', 'name', 'conStdFormParams', 'contractFormParms']))
      sellerTyp = undefined
      dismissPayees()
    },
  )
  watch(
    () => [signing.typ, signing.carOrderNo, keepsParty() && signing.traderPersonId],
    () => searchParty(keepsParty()),
  )

  /** The signing to send. Who trades the car, who sells it and who is paid can change elsewhere: all are asked for now. */
  async function application(): Promise<SigningForm> {
    const hadPayees = namesPayees(signing) && payeeNames.value
    searchParty(true)
    await search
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

  return { application, openPayees, payeeNames }
}
