import type { ConsignmentSettlement } from '@/api/consignment'
import { formOf } from '../cars/applications'
import type { Order } from '../cars/record'

/** What is settled with the owner of a sold car while that waits for its approval. */
export const sampleConsignment = (order: Order) =>
  ({
    ...formOf(order),
    carOrderNo: order.carOrderNo,
    purcSignMethod: 'ONLINE',
    templateCode: 'M0303',
    kvrsFileDtoList: [],
    purcOfflineContractFileDtoList: [],
  }) as unknown as ConsignmentSettlement
