import { watch } from 'vue'
import { orNothing } from '@/api/refusal'
import { type AgreementKey, queryContractOrderInfo } from '@/api/standardAgreement'
import { type ChosenAgreement, contractCollInfo } from '@/api/standardCollection'
import { contractPayInfo } from '@/api/standardPayment'
import { onRefused, onShow } from '@/platform/pages'
import { withLoading } from '@/platform/toast'
import { emptyTexts } from '@/utils/emptyTexts'

type Linked = AgreementKey & Pick<ChosenAgreement, 'relatedContractNo' | 'contractName'> & { payeeId?: string }

/** What an agreement brings into the record of money that moves for it. */
interface Brought {
  /** only these change */
  names: string[]
  /** `payeeId`: the body that gets the money, unless the user chooses another one afterwards */
  read: (agreement: AgreementKey) => Promise<{ contractName: string; payeeId?: string }>
}

export const ofSale: Brought = {
  names: ['contractName', 'contractAmt', 'receivedAmount', 'payeeId'],
  async read(agreement) {
    const [{ contractName, contractAmt }, { receivedAmount, payeeId }] = await Promise.all([
      queryContractOrderInfo(agreement),
      contractCollInfo(agreement),
    ])
    return { contractName, contractAmt, receivedAmount, payeeId }
  },
}

/** Money that a body has got already stays its own. */
export const ofCollectedSale: Brought = { ...ofSale, names: ofSale.names.filter((name) => name !== 'payeeId') }

export const ofPurchase: Brought = {
  names: ['contractName', 'contractAmt', 'paidAmount', 'payeeName'],
  async read(agreement) {
    const [{ contractName, contractAmt, sts }, { paidAmount, payeeName }] = await Promise.all([
      queryContractOrderInfo(agreement),
      contractPayInfo(agreement),
    ])
    return {
      ...(sts === 'C' ? { contractName: '', contractAmt: '' } : { contractName, contractAmt }),
      paidAmount,
      payeeName,
    }
  },
}

/**
 * Keeps what an agreement brings up to date with it. Another car takes the agreement away, and another agreement what
 * the former one has brought; one that can't be read leaves all as it was. Gives a function that reads it anew.
 */
export function useAgreement(record: Linked, { names, read }: Brought) {
  watch(
    () => record.carOrderNo,
    () => (record.bizNo = ''),
    { flush: 'sync' },
  )
  /** what stood there before the agreement was picked */
  let former: object = {}
  watch(
    () => record.bizNo,
    (relatedContractNo, bizNo) => {
      former = { bizNo, ...Object.fromEntries(names.map((name) => [name, record[name as keyof Linked]])) }
      Object.assign(record, emptyTexts(names), { relatedContractNo })
    },
    { flush: 'sync' },
  )

  async function refresh() {
    const { carOrderNo, bizNo } = record
    if (!carOrderNo || !bizNo) return
    const brought = await withLoading('加载中', orNothing(read({ carOrderNo, bizNo })))
    if (record.bizNo !== bizNo) return
    const isNew = !record.contractName
    const { payeeId, ...figures } = brought ?? {}
    const takesPayee = names.includes('payeeId') && (isNew || !record.payeeId)
    if (brought) Object.assign(record, figures, takesPayee && payeeId && { payeeId })
    else if (isNew) Object.assign(record, former)
  }
  onShow(refresh)
  onRefused(refresh)
  return refresh
}
