import { quickReceDetails } from '@/api/collection'
import { detailQuery } from '@/api/orderRecord'
import type { Collectible } from '@/api/payChannel'
import { sumOf } from '@/utils/format'

/** What has come in for a collection, or is said to have. What the dealer pays himself is told by the order alone. */
export async function readCollected({ bizNo, carOrderNo }: Collectible) {
  if (bizNo) {
    const { recvDoneAmt, offLineToReceAmt } = await quickReceDetails({ bizNo })
    return sumOf([recvDoneAmt, offLineToReceAmt])
  }
  const { totalSelfAmt, totalCarAmt, offLineToReceAmt } = await detailQuery({ carOrderNo })
  return sumOf([totalSelfAmt, totalCarAmt, offLineToReceAmt])
}
