import type { OrderRecord } from '@/api/orderRecord'

export const isAt = ({ ordSts }: Pick<OrderRecord, 'ordSts'>, ...statuses: string[]) => statuses.includes(ordSts)

/** Whether a cancellation of the purchase or the sale waits for its approval. */
export const isCancelling = ({
  purcCancelStatus,
  sellCancelStatus,
}: Pick<OrderRecord, 'purcCancelStatus' | 'sellCancelStatus'>) => [purcCancelStatus, sellCancelStatus].includes('P')

/** The newest contract of a type; older ones don't count any more. */
export const contractOf = ({ contractInfoList }: OrderRecord, type: string) =>
  contractInfoList?.findLast(({ contractBusiType }) => contractBusiType === type)
