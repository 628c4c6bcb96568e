import type { OrderRecord } from '@/api/orderRecord'
import type { ContractType } from '@/dict/contractTypes'

/** Whether a cancellation of the purchase or the sale waits for its approval. */
export const isCancelling = ({
  purcCancelStatus,
  sellCancelStatus,
}: Pick<OrderRecord, 'purcCancelStatus' | 'sellCancelStatus'>) => [purcCancelStatus, sellCancelStatus].includes('P')

/** The newest contract of a type; older ones don't count any more. */
export const contractOf = ({ contractInfoList }: OrderRecord, type: ContractType) =>
  contractInfoList?.findLast(({ contractBusiType }) => contractBusiType === type)
