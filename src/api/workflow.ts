import type { FileRecord } from './files'
import { endpoint, listEndpoint, optionalEndpoint, pageEndpoint } from './endpoint'
import type { PageRequest } from './paging'
import type { ReconditioningOrder } from './recondition'

/** "P" waits for the user, "F" decided, "C" copied to the user */
export type TaskStatus = 'P' | 'F' | 'C'

/** One task of an approval, as the approval centre lists it. */
export interface AuditTask {
  ordTaskId: string
  flowTaskId: string
  ordTaskNo: string
  /** what is approved: a code that `processGroupList` names */
  ordTaskType: string
  ordTaskStatus: TaskStatus
  carAssessResult: 'TO_AUDIT' | AuditFlag
  carOrderNo?: string
  vinNo?: string
  carModel?: string
  carPicUrl?: string
  carPicUrlList?: string[]
  /** of fees: "DAILY_EXPENSES" or a car's, with the numbers of cars and of fee lines */
  feeTyp?: string
  feeName?: string
  carNum?: number
  feeItemNum?: number
  createTime: string
  startUserName: string
  /** step of the approval */
  flowTaskName: string
  taskSummarize?: string
  taskSnapshotId?: string
  /** phone of the applicant */
  applyPhone?: string
  /** "Y": opens on the general approval page whatever its type */
  replContFlag?: string
  /** the pre-sale that it is about */
  carBookOrdNo?: string
}

/** Kinds of task (`ordTaskType`) whose record has a panel of its own. Of all others `taskSummarize` says what is decided. */
export type TaskWithPanel = '180' | '350' | '360' | '560'

export interface AuditTaskFilter {
  searchValue?: string
  jrnType?: string
  ordTaskTypeList?: string[]
  ordTaskId?: string
  carBrand?: string
  carOrderNo?: string
  vinNo?: string
  tradePersonIdList?: string[]
  tradeIdList?: string[]
  traderId?: string
  personId?: string
  mtCompNm?: string
  initiatorNickname?: string
  feeTypList?: string[]
  createTimeBegin?: string
  createTimeEnd?: string
}

interface TaskKey {
  ordTaskId: string
  flowTaskId: string
}

/** A record under approval. */
export interface Submitted {
  /** the workflow instance */
  procInsId: string
  carAssessResult: AuditTask['carAssessResult']
  /** phone of the applicant */
  applyPhone?: string
}

/** A re-inspection of an order's car. */
export interface RecheckTask extends Submitted {
  carOrderNo: string
  vinNo?: string
  ownerAccProperty?: string
  traderName?: string
  brokerName?: string
  carBrand?: string
  applyName?: string
  createBy?: string
  createTime?: string
  applyTime?: string
  recheckSts: string
  recheckContent?: string
  /** what the payment is based on, of file type "300" */
  kvrsFileRespVos?: FileRecord[]
}

export type MaintainTask = ReconditioningOrder & Submitted

/** What the current step allows its approver. */
export interface NodePermission {
  name: string
  key: 'pass' | 'reject' | 'back' | 'turnD' | 'plusSign'
  isShow: boolean
}

/** Words and vouchers that go with what is done to a task. */
interface Remarked {
  flowTaskId: string
  reason?: string
  kvrsFileDtoList?: FileRecord[]
}

/** "S" approved, "F" refused, "C" withdrawn, "BACK" sent back */
export type AuditFlag = 'S' | 'F' | 'C' | 'BACK'

export interface AuditDecision {
  auditUserName: string
  auditTime: string
  auditFlag: AuditFlag
  auditOpinion?: string
  /** vouchers, of file type "158" */
  kvrsFileDtoList?: FileRecord[]
}

/** A transfer ("taskTransHandle") or a further signer ("frontAddSignHandle"). */
export interface TaskHandle {
  commentId: string
  type: string
  content: string
  crtTime: string
  finTime?: string
  reason?: string
  /** vouchers, of file type "1581" or "1582" */
  kvrsFileDtoList?: FileRecord[]
}

/** One step of an approval, with what was done in it. */
export interface AuditNode {
  activityId: string
  flowInstanceId: string
  activityName: string
  /** "startEvent" and "endEvent" mark the two ends */
  activityType: string
  startTime: string
  /** names of the approvers */
  assigneeNickNms: string[]
  userOssAvatar?: string
  /** null while it waits */
  auditFlag: AuditFlag | null
  /** "1": its opinions can be read before it is decided */
  signMode?: number | string
  auditDetailVos: AuditDecision[]
  taskHandleDtoList: TaskHandle[]
}

export interface ProcessComment {
  createTime: string
  userNickNm: string
  activityName: string
  content: string
  kvrsFileRespVos?: FileRecord[]
}

/** `bizType`: "CC" with the status "C"; a `flowTaskId` finds the one task of a notice */
export const ordAuditTaskList = pageEndpoint<
  PageRequest & AuditTaskFilter & { ordTaskStatus: string; bizType?: 'CC' | ''; flowTaskId?: string },
  AuditTask
>('POST /mercApp/workflow/flowTask/ordAuditTaskList')
export const queryflowTaskStatus = endpoint<{ flowTaskId: string }, { ordTaskStatus?: string }>(
  'POST /mercApp/workflow/flowTask/query',
)
export const processGroupList = listEndpoint<void, { groupTyp: string; groupName: string }>(
  'GET /mercApp/workflow/processGroup/list',
)
/** `operPerms`: the list of `NodePermission`, as JSON text; missing where the step names none */
export const qryCurrentNodeData = optionalEndpoint<{ procInsId: string }, { operPerms?: string }>(
  'POST /mercApp/workflow/process/qryCurrentNodeData',
)
/** The approval that runs for an order and a kind of task; without one `isEnd` is true, null or the text "null". */
export const queryFlowProDefId = endpoint<
  { carOrderNo: string; ordTaskType: string; ordTaskId?: string },
  { isEnd?: boolean | string | null; procInsId?: string; ordTaskId?: string } | null
>('POST /order/mercApp/queryFlow/proDefId')

/** Reads who decided what in an approval, of whatever kind. */
export const historyDetail = listEndpoint<{ flowInstanceId: string }, AuditNode>(
  'POST /kvrs/ordFee/queryFlow/historyDetail',
)

/** `auditFlag`: "S" approves, "F" refuses, "BACK" sends back; vouchers are of file type "158" */
export const commAudit = endpoint<{
  flowTaskId: string
  ordTaskType: string
  auditFlag: 'S' | 'F' | 'BACK'
  auditOpinion?: string
  kvrsFileDtoList?: FileRecord[]
}>('POST /mercApp/workflow/flowTask/commAudit')
export const taskTransfer = endpoint<Remarked & { assigneeUserId: string; assigneeUserName: string }>(
  'POST /mercApp/workflow/flowTask/transfer',
)
/** Has one more person approve, before or after the current approver. */
export const delegateTask = endpoint<
  Remarked & { signTyp: 'FRONT_ADD_SIGN' | 'BACK_ADD_SIGN'; addSignUserId: string; addSignUserName: string }
>('POST /mercApp/workflow/flowTask/addSign')

export const carRecheckAudit = endpoint<TaskKey, RecheckTask>('POST /mercApp/order/carRecheckAudit/detail')
export const ordMaintainAudit = endpoint<TaskKey, MaintainTask>('POST /mercApp/order/ordMaintainAudit/detail')

export const processCommentListQry = pageEndpoint<PageRequest & { processInstanceId: string }, ProcessComment>(
  'GET /mercApp/comment/processComment/listQry',
)
export interface SentComment {
  content: string
  /** attachments, of file type "1583" */
  kvrsFileDtoList?: FileRecord[]
}
export const processCommentSave = endpoint<SentComment & { processInstanceId: string }>(
  'POST /mercApp/comment/processInsComment/save',
)
