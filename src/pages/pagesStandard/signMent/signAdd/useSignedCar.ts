import { watch } from 'vue'
import { detailPayee, receListPayee } from '@/api/payee'
import { orNothing } from '@/api/refusal'
import { type SigningForm, verifyTranSacModModify } from '@/api/signing'
import { queryBuyerOne, querySellerOne } from '@/api/signingParty'
import { insertPayee } from '@/api/standardPayee'
import { usePayeeKey } from '@/composables/usePayeeKey'
import { onShow } from '@/platform/pages'
import { generateUUID } from '@/utils/common'
import { emptyTexts } from '@/utils/emptyTexts'
import { namesPayees } from './record'

const parties: Partial<Record<string, typeof querySellerOne | typeof queryBuyerOne>> = {
  '03': querySellerOne,
  '04': queryBuyerOne,
}

/** Keeps to the car that is signed for: its seller or buyer, who trades it, and who is paid for it. */
export function useSignedCar(signing: SigningForm & { bizNo?: string }) {
  const { key, count, setKey, renewKey } = usePayeeKey()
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

  watch(
    () => signing.carOrderNo,
    (_, before) => {
      if (!before) return
      Object.assign(signing, emptyTexts(['traderPersonId', 'conStdFormParams', 'contractFormParms']))
      delete signing.recipientIds
      void renewKey()
    },
  )
  // A stored signing brings its own.
  watch(
    () => [signing.typ, signing.carOrderNo],
    () => signing.id || searchParty(),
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
      // One that begins again has its own, unless they have been opened.
      recipientIds: entered?.length ? entered : recipientIds,
    }
  }

  return { application, openPayees, payeeCount: count }
}
