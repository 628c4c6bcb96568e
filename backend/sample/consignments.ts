import { formOf } from '../cars/applications'
import { cardOf, type ShownOrder } from '../cars/shown'
import { orders } from '../cars/store'

/** What is settled with the owner of a sold car while that waits for its approval. */
export const sampleConsignment = (car: ShownOrder) => ({
  ...cardOf(car),
  consignment: {
    ...formOf(orders.get(car.carOrderNo)!),
    carOrderNo: car.carOrderNo,
    purcSignMethod: 'ONLINE',
    templateCode: 'M0303',
    kvrsFileDtoList: [],
    purcOfflineContractFileDtoList: [],
  },
})
