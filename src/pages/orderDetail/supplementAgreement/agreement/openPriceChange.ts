import { queryReplContracrtRecords, queryReplContractDetail } from '@/api/agreement'
import { signingOf } from '@/dict/agreements'
import { changesPrice } from './agreement'

/** The newest agreement that will change the purchase price of an order once all have signed it. */
export async function openPriceChange(carOrderNo: string) {
  const { contractInfoList } = await queryReplContracrtRecords({ carOrderNo })
  const open = (contractInfoList ?? []).filter(
    (agreement) => agreement.carAssessResult === 'TO_AUDIT' || signingOf(agreement) === 'P',
  )
  const agreements = await Promise.all(
    open.map(({ ordTaskId, contractId }) => queryReplContractDetail({ ordTaskId, contractId })),
  )
  return agreements.find(changesPrice)
}
