import { transCopOftenToOrdRecInfo } from '@/api/partner'

/** The payees of a frequent partner stay his: a car gets copies of them. */
export const ownPayees = async (recIds: string[]) => (await transCopOftenToOrdRecInfo({ recIds })).map(({ id }) => id)
