import type { SigningForm } from '@/api/signing'
import { selectOrdAllConList } from '@/api/standardAgreement'
import { useLoaded } from '@/composables/useLoaded'
import { useSentBefore } from '@/composables/useSentBefore'
import { sumOf } from '@/utils/format'
import { isPurchase } from './record'

/** Gives the check that nobody has started another contract to buy or to sell the same car meanwhile. */
export function useSignedBefore(signing: SigningForm) {
  const trade = () => signing.typ && signing.carOrderNo && `${signing.carOrderNo} ${isPurchase(signing)}`

  async function readContracts() {
    const { id, carOrderNo } = signing
    const own = trade()
    const typ = isPurchase(signing) ? '03' : '04'
    const { content } = own ? await selectOrdAllConList({ carOrderNo, typ }) : { content: [] }
    const others = content.filter((one) => one.id !== id && one.sts !== 'C')
    return { own, amounts: others.map(({ contractAmt }) => contractAmt) }
  }

  return useSentBefore(useLoaded(readContracts, trade), {
    name: '该车辆签约中和已签约的金额',
    sum: ({ own, amounts }) => (own === trade() ? sumOf(amounts) : undefined),
    empty: () => (signing.contractAmt = ''),
  })
}
