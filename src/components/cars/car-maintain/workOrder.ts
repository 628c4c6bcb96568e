import { maintaiRemove, type WorkOrderCard } from '@/api/recondition'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import { maintainAuditStatuses, maintainFeeStatuses, maintainStatuses } from '@/dict/reconditioning'
import { formatMoment } from '@/utils/format'

type Row = RecordRow<WorkOrderCard>

const number: Row = { label: '整备单编号', value: 'mtNo' }
const officer: Row = { label: '整备专员', value: 'mtPersonNm' }
const company: Row = { label: '整备单位', value: 'mtCompNm' }

const times: Row[] = [
  {
    label: '预计完成',
    value: ({ exceptEndTime }) => formatMoment(exceptEndTime || ''),
    shown: ({ status }) => status !== 'MT_END',
  },
  {
    label: '整备时间',
    value: ({ mtStartTime, actualEndTime }) =>
      [mtStartTime, actualEndTime].map((time) => formatMoment(time || '/')).join(' 至 '),
  },
]

const states: Row[] = [
  { label: '整备审核状态', value: 'auditStatus', statuses: maintainAuditStatuses },
  { label: '整备状态', value: 'status', statuses: maintainStatuses },
  { label: '费用状态', value: 'feeStsCategory', statuses: maintainFeeStatuses, optional: true },
]

/** A work order on the page of its car order. */
export const rowsInOrder: Row[] = [
  number,
  { label: '金额', value: 'totalAmount', money: true },
  officer,
  ...times,
  company,
  ...states,
]

/** The same among those of all cars, below its amount. */
export const rowsInList: Row[] = [
  number,
  { label: '整备项目', value: 'mtNmStr' },
  officer,
  company,
  ...times,
  ...states,
]

/** How long the work still takes, took, or is overdue. */
export function progressOf({ mtLeftDays, mtUsedDays, mtOverDays }: Partial<WorkOrderCard>) {
  const counters = [
    { label: '整备剩余', days: mtLeftDays, color: '#157f43' },
    { label: '整备耗时', days: mtUsedDays, color: '#0271fd' },
    { label: '整备超时', days: mtOverDays, color: '#c0392b' },
  ]
  return counters.find(({ days }) => (days ?? '') !== '')
}

/** Only a cancelled work order can be removed. */
export const isRemovable = ({ auditStatus, status, validFlg }: WorkOrderCard) =>
  auditStatus === 'S' && status === 'MT_CANCEL' && validFlg !== '0'

/** Removes a work order, by `useSubmit`. */
export const removalOf = ({ mtNo }: WorkOrderCard) => ({
  ask: { content: '整备工单删除后不可恢复，请您谨慎操作！', cancelText: '我再看看', confirmText: '确认删除' },
  send: () => maintaiRemove({ mtNo }),
})
