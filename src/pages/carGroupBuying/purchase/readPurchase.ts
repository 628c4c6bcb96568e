import { carCtrlPurcDetail } from '@/api/groupPurchase'
import { withOwnFiles } from './nestedFiles'
import { payeeIds } from './payeeIds'

/** A stored group purchase, with its files where forms edit them and its payees, which are kept by themselves. */
export async function readPurchase(carCtrlOrdNo: string) {
  const stored = withOwnFiles(await carCtrlPurcDetail(carCtrlOrdNo))
  return stored && { ...stored, recInfoIdList: (await payeeIds(carCtrlOrdNo)) ?? stored.recInfoIdList }
}
