import type { OrderKey } from '@/api/order'
import { applications } from '../fees/applications'
import { deposits } from '../sample/prePurchases'
import { endFee } from './endedFees'

/** Nobody approves or pays a deposit any more whose car isn't bought after all. */
export function endDeposits({ carOrderNo }: OrderKey) {
  for (const { procInsId, feeBatchNo } of deposits.filter((deposit) => deposit.carOrderNo === carOrderNo))
    endFee(procInsId, applications.get(feeBatchNo))
}
