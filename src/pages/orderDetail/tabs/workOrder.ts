/*
 * Lays out a work order card as labelled rows and picks the single day counter that goes with it.
 * The rows read the card by field name or through a small function, and codes are put into words
 * by status tables.
 */
import type { WorkOrderCard } from '@/api/recondition'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import { maintainFeeStatuses, maintainStatuses } from '@/dict/reconditioning'
import type { Statuses } from '@/dict/statuses'
import { formatMoment } from '@/utils/format'

const auditStatuses: Statuses = {
  P: ['审核中', 'warning-border'],
  S: ['审核通过', 'success-border'],
  F: ['审核拒绝', 'error-border'],
  C: ['审核撤销', 'error-border'],
}

export const workOrderRows: RecordRow<WorkOrderCard>[] = [
  { label: '整备单编号', value: 'mtNo' },
  { label: '金额', value: 'totalAmount', money: true },
  { label: '整备专员', value: 'mtPersonNm' },
  {
    label: '预计完成',
    value: ({ exceptEndTime }) => formatMoment(exceptEndTime || ''),
    // The expected end is of no use once the work has ended.
    shown: ({ status }) => status !== 'MT_END',
  },
  {
    label: '整备时间',
    // A missing time is replaced by '/' before formatting, so 至 has something on both sides.
    value: ({ mtStartTime, actualEndTime }) =>
      [mtStartTime, actualEndTime].map((time) => formatMoment(time || '/')).join(' 至 '),
  },
  { label: '整备单位', value: 'mtCompNm' },
  { label: '整备审核状态', value: 'auditStatus', statuses: auditStatuses },
  { label: '整备状态', value: 'status', statuses: maintainStatuses },
  {
    label: '费用状态',
    value: 'feeStsCategory',
    statuses: maintainFeeStatuses,
    optional: true,
  },
]

/** How long the work still takes, took, or is overdue. */
export function progressOf({ mtLeftDays, mtUsedDays, mtOverDays }: Partial<WorkOrderCard>) {
  const counters = [
    { label: '整备剩余', days: mtLeftDays, color: '#2ecc71' },
    { label: '整备耗时', days: mtUsedDays, color: '#0271fd' },
    { label: '整备超时', days: mtOverDays, color: '#e74c3c' },
  ]
  // Takes the first counter that has a value, in the order left, used, overdue. Zero counts as a
  // value: with mtLeftDays '' and mtUsedDays 0 the result is 整备耗时 with 0 days. If all are empty
  // the result is undefined.
  return counters.find(({ days }) => (days ?? '') !== '')
}
