import type { ReconditioningOrder } from '@/api/recondition'
import { sumOf } from '../core/amounts'
import type { Order } from './record'

/** A reconditioning of a car. Approvals lead its state; the application for its fees tells of its money. */
export interface WorkOrder extends Pick<
  ReconditioningOrder,
  | 'mtNo'
  | 'mtPersonId'
  | 'mtCompId'
  | 'status'
  | 'auditStatus'
  | 'mtStartTime'
  | 'exceptEndTime'
  | 'actualEndTime'
  | 'remark'
  | 'kvrsFileRespVoList'
  | 'extMaintainDetailVos'
  | 'validFlg'
> {
  createTime: string
}

export const amountOfWork = ({ extMaintainDetailVos }: WorkOrder) =>
  sumOf(extMaintainDetailVos.map(({ itemAmt }) => itemAmt))

export const itemsOf = ({ extMaintainDetailVos }: WorkOrder) =>
  extMaintainDetailVos.map(({ itemNm }) => itemNm).join('、')

/** The work orders that count: neither cancelled nor refused. */
export const standingWork = ({ workOrders = [] }: Pick<Order, 'workOrders'>) =>
  workOrders.filter(
    ({ status, auditStatus, validFlg }) =>
      validFlg !== '0' && status !== 'MT_CANCEL' && !['F', 'C'].includes(auditStatus!),
  )

/** How far the reconditioning of a car has come; without a work order it is what its people say. */
export function maintainStsOf(order: Pick<Order, 'workOrders' | 'maintainSts'>) {
  const [first, ...others] = new Set(standingWork(order).map(({ status }) => status))
  if (!first) return order.maintainSts ?? 'NOT_INIT'
  return others.length ? 'MT_PROCESSING' : first
}
