import { watch } from 'vue'
import { receListPayee } from '@/api/payee'
import { orNothing } from '@/api/refusal'
import { type SigningForm, verifyTranSacModModify } from '@/api/signing'
import { queryBuyerOne, querySellerOne } from '@/api/signingParty'
import { usePayeeKey } from '@/composables/usePayeeKey'
import { onShow } from '@/platform/pages'
import { emptyTexts } from '@/utils/emptyTexts'
import { namesPayees } from './record'

const parties: Partial<Record<string, typeof querySellerOne | typeof queryBuyerOne>> = {
  '03': querySellerOne,
  '04': queryBuyerOne,
}

/** Keeps to the car that is signed for: its seller or buyer, who trades it, and who is paid for it. */
export function useSignedCar(signing: SigningForm) {
  const { key, count, renewKey } = usePayeeKey()
  void renewKey()

  async function findParty() {
    const { carOrderNo, typ } = signing
    const find = parties[typ]
    const party = find && carOrderNo ? await orNothing(find({ carOrderNo })) : undefined
    if (party?.id && signing.carOrderNo === carOrderNo && signing.typ === typ) signing.traderPersonId = party.id
  }

  /** Each waits for the one before, so that the last answer stays. */
  let search = Promise.resolve()
  const searchParty = () => (search = search.then(findParty))
  onShow(searchParty)
  // A stored signing brings its own.
  watch(
    () => signing.typ,
    () => signing.id || searchParty(),
  )

  watch(
    () => signing.carOrderNo,
    (_, before) => {
      if (!before) return
      Object.assign(signing, emptyTexts(['traderPersonId', 'conStdFormParams', 'contractFormParms']))
      delete signing.recipientIds
      void renewKey()
    },
  )

  /** The signing to send. Who trades the car and who is paid can change elsewhere, so both are asked for now. */
  async function application(): Promise<SigningForm> {
    await search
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
      // One that begins again has its own, unless others are entered for it.
      recipientIds: entered?.length ? entered : recipientIds,
    }
  }

  return { application, payeeKey: key, payeeCount: count }
}
