import { feesFor } from '@/dict/feeKinds'
import { orders } from '../cars/store'
import type { WorkOrder } from '../cars/workOrders'
import { hoursAgo, now } from '../core/time'
import { daysBetween } from '../fees/workRecords'
import { applyWith, type Fate } from './appliedFees'
import { feesOfCars } from './feeApplications'

/** The fee that is claimed for each item of work. */
const feeCodes: Record<string, string> = { I1: '142', I2: '144', I3: '143', I4: '141' }

/** What has become of a claim, by the days since the work was to be done. Older ones have been paid. */
const fates = new Map<number, Fate>([
  [0, ['F']],
  [2, ['S']],
  [3, []],
])

const isClaimed = ({ auditStatus, status, exceptEndTime }: WorkOrder) =>
  auditStatus === 'S' && status !== 'MT_CANCEL' && now() > exceptEndTime!

export function claimWork() {
  for (const order of orders.filter(({ compId }) => compId === 'C1001'))
    for (const { mtNo, exceptEndTime, extMaintainDetailVos } of order.workOrders?.filter(isClaimed) ?? []) {
      const fees = extMaintainDetailVos.map(
        ({ itemId, itemAmt, itemNm }) => [feeCodes[itemId]!, Number(itemAmt), itemNm] as const,
      )
      const claim = { ...feesOfCars([order, ...fees]), sceneTyp: feesFor.workOrder, mtNo }
      const days = daysBetween(exceptEndTime!, now())
      hoursAgo(days * 24 + 1, () => applyWith(claim, fates.get(days) ?? ['S', 'OS']))
    }
}
