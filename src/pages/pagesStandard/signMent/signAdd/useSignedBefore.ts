import type { Ref } from 'vue'
import { orNothing } from '@/api/refusal'
import type { SigningForm } from '@/api/signing'
import { type AgreementRow, selectOrdAllConList, selectStdOrdCarInfo } from '@/api/standardAgreement'
import { useLoaded } from '@/composables/useLoaded'
import { useSentBefore } from '@/composables/useSentBefore'
import { sumOf } from '@/utils/format'
import { isPurchase } from './record'

const newestFirst = (one: AgreementRow, other: AgreementRow) => (one.createTime < other.createTime ? 1 : -1)

/**
 * What others have signed, or are signing, to buy or to sell the same car.
 * @param partyName of who buys it now, once he is known
 */
export function useSignedBefore(signing: SigningForm, partyName: Ref<string>) {
  const trade = () => signing.typ && signing.carOrderNo && `${signing.carOrderNo} ${isPurchase(signing)}`

  async function readContracts() {
    const { carOrderNo } = signing
    const own = trade()
    if (!own) return { own, valid: [], isBack: false }
    const typ = isPurchase(signing) ? '03' : '04'
    const [{ content }, car] = await Promise.all([
      selectOrdAllConList({ carOrderNo, typ }),
      typ === '04' ? orNothing(selectStdOrdCarInfo({ carOrderNo })) : undefined,
    ])
    const valid = content.filter(({ sts }) => sts !== 'C')
    valid.sort(newestFirst)
    return { own, valid, isBack: car?.carStatus === 'TO_SALE' }
  }
  const contracts = useLoaded(readContracts, trade)
  /** the one that is signed once more */
  const isThis = ({ id }: AgreementRow) => id === signing.id

  /** The check that nobody has started another contract meanwhile. */
  const isAsSeen = useSentBefore(contracts, {
    name: '该车辆签约中和已签约的金额',
    sum({ own, valid }) {
      const others = valid.filter((one) => !isThis(one))
      return own === trade() ? sumOf(others.map(({ contractAmt }) => contractAmt)) : undefined
    },
    empty: () => (signing.contractAmt = ''),
  })

  /** The question whether a car is to be sold that another buyer has a contract on. One that came back is free. */
  function sellsTwice() {
    const { valid, isBack } = contracts.loaded.value!
    // Earlier ones may be of sales that are over.
    const [last] = valid
    if (isPurchase(signing) || isBack || !last?.name || isThis(last) || last.name === partyName.value) return ''
    return `该车辆与${last.name}的销售合同还未作废，确定再${partyName.value && `与${partyName.value}`}签约吗？`
  }

  return { isAsSeen, sellsTwice }
}
