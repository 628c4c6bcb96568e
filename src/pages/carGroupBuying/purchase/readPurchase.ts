import { carCtrlPurcDetail } from '@/api/groupPurchase'
import { wanted } from '@/composables/usePageRecord'
import { withOwnFiles } from './nestedFiles'
import { readPayees } from './readPayees'

/** A stored group purchase, with its files where forms edit them and its payees, which are kept by themselves. */
export async function readPurchase(carCtrlOrdNo: string) {
  const stored = withOwnFiles(await wanted(carCtrlPurcDetail(carCtrlOrdNo)))
  // Its number is the key of its payees, unless it names another.
  const bizNo = stored.bizNo || carCtrlOrdNo
  return { ...stored, bizNo, ...(await readPayees(bizNo)) }
}
