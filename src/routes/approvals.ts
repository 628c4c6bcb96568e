import type { AuditTaskFilter, TaskHandle } from '@/api/workflow'
import { filterPage, page } from './page'

/** An approval task as the lists know it; a message names it by `flowTaskId` alone. */
interface OpenedTask {
  /** "P" waits for the user, "F" decided, "C" copied to the user */
  type?: string
  flowTaskId: string
  ordTaskId?: string
  ordTaskType?: string
  taskSnapshotId?: string
  carOrderNo?: string
  replContFlag?: string
}

/** An approval that is under way. */
interface RunningFlow {
  procInsId: string
  ordTaskId: string
}

interface Decision {
  flowTaskId: string
  auditFlag: 'S' | 'F' | 'BACK'
  /** any text locks the page */
  viewFlag?: string
  auditOpinion?: string
}

/** The approval centre and the records of approvals. */
export const approvals = {
  'pages/orderDetail/examineRecord': page<{ id?: string; /** the same, from other pages */ procInsId?: string }>({
    title: '审批详情',
  }),
  'pages/orderDetail/taskDetail': page<{}, never, { step: TaskHandle }>({ title: '单车利润', answers: true }),
  'pages/fromH5/auditRemark': page<RunningFlow & { val: string; dis?: string }>({}),
  'pages/common/auditDetail/index': page<RunningFlow & { carId: string }>({
    title: '价格标记审核',
  }),
  'pages/procurementPayment/list': page<{}>({ title: '审核中心', refresh: true }),
  'pages/procurementPayment/queryPages': filterPage<AuditTaskFilter>({
    title: '筛选',
  }),
  'pages/procurementPayment/index': page<OpenedTask>({ title: '审核详情' }),
  'pages/procurementPayment/auditHandle': page<Decision>({ title: '处理意见' }),
  'pages/procurementPayment/taskProcessing': page<{ type: 'ENTER' | 'ADD'; flowTaskId: string }>({
    title: '转办/加签',
  }),
  'pages/procurementPayment/comment/index': page<{ procInsId: string }>({ title: '添加评论' }),
  'pages/purcSellAudit/checkflow': page<{ procInsId: string }>({ title: '审批详情' }),
}
