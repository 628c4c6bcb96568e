import { detailQuery } from '@/api/orderRecord'
import { priceMarkUptDetail } from '@/api/priceMark'
import { queryFlowProDefId, type AuditTask, type Submitted } from '@/api/workflow'
import { readRemarkChange } from '@/pages/fromH5/remarkChange'
import { getAuditParams } from '@/utils/auditParams'

export interface TaskKey {
  ordTaskId: string
  flowTaskId: string
}

/** What is known of a task: all that the approval centre tells, or the record that it is about. */
export type TaskRecord = Submitted & Partial<AuditTask>

export async function readTask({ flowTaskId }: TaskKey) {
  const task = (await getAuditParams({ flowTaskId })) as AuditTask
  const { carOrderNo = '', ordTaskType, ordTaskId } = task
  const flow = await queryFlowProDefId({ carOrderNo, ordTaskType, ordTaskId })
  return { ...task, procInsId: flow?.procInsId ?? '' }
}

/** The same with the price marks before and after the change. */
export async function readPriceMarks(key: TaskKey) {
  const task = await readTask(key)
  const { carId } = await detailQuery({ carOrderNo: task.carOrderNo ?? '' })
  return { ...(await priceMarkUptDetail({ flowTaskId: task.procInsId, carId })), ...task }
}

/** The same with the remark before and after the change. */
export const readRemarks = (scene: string) => async (key: TaskKey) => {
  const task = await readTask(key)
  return { ...(await readRemarkChange(scene, task)), ...task }
}
