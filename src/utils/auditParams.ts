import { Refusal } from '@/api/refusal'
import { ordAuditTaskList, queryflowTaskStatus } from '@/api/workflow'

interface AuditQuery {
  type?: string
  flowTaskId?: string
}

/** The approval task that an approval page is opened for: as its query names it, or looked up by its flow task. */
export async function getAuditParams(options?: AuditQuery) {
  if (options?.type) return options
  if (!options?.flowTaskId) throw new Refusal()
  const { flowTaskId } = options
  const { ordTaskStatus: type } = await queryflowTaskStatus({ flowTaskId })
  if (!type) throw new Refusal()
  const { content } = await ordAuditTaskList({ flowTaskId, pageNum: 1, pageSize: 10, ordTaskStatus: type })
  const task = content[0]
  return task ? { ...task, type } : Promise.reject(new Refusal())
}
