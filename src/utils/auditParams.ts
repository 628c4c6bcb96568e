import { ordAuditTaskList, queryflowTaskStatus } from '@/api/workflow'

interface AuditQuery {
  type?: string
  flowTaskId?: string
}

/** The approval task that an approval page is opened for: as its query names it, or looked up by its flow task. */
export async function getAuditParams(options?: AuditQuery) {
  if (options?.type) return options
  if (!options?.flowTaskId) return Promise.reject()
  const { flowTaskId } = options
  const { ordTaskStatus: type } = (await queryflowTaskStatus({ flowTaskId })).data
  if (!type) return Promise.reject()
  const { data } = await ordAuditTaskList({ flowTaskId, pageNum: 1, pageSize: 10, ordTaskStatus: type })
  const task = data.content[0]
  return task ? { ...task, type } : Promise.reject()
}
