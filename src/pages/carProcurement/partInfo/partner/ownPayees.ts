import { transCopOftenToOrdRecInfo } from '@/api/partner'

/** The payees of a frequent partner stay his: a car gets copies of them. */
export async function ownPayees(recIds: string[]) {
  const { recInfoRspVoList } = await transCopOftenToOrdRecInfo({ recIds })
  return recInfoRspVoList.map(({ id }) => id)
}
