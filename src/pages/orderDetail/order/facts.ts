import type { OrderRecord } from '@/api/orderRecord'

export const isAt = ({ ordSts }: OrderRecord, ...statuses: string[]) => statuses.includes(ordSts)

/** The newest contract of a type; older ones don't count any more. */
export const contractOf = ({ contractInfoList }: OrderRecord, type: string) =>
  contractInfoList?.findLast(({ contractBusiType }) => contractBusiType === type)
