/*
 * Works out the buttons at the bottom of a task's page from the task, the state of its approval
 * and the permissions of its step. actionsOf picks the set that fits the state and adds those of
 * decisionsOf while the task waits for the user. Nothing is decided here: the buttons open the
 * pages that do it, or dial.
 */
import type { NodePermission, Submitted } from '@/api/workflow'
import { openFlowRecord } from '@/composables/useFlow'
import { decisions } from '@/dict/approval'
import { dial } from '@/platform/dialler'
import { navigateTo } from '@/platform/pages'
import type { BottomAction } from '@/utils/bottomActions'
import { kindOf } from './taskKinds'

export interface OpenedTask {
  /** "P" waits for the user, "F" decided, "C" copied to the user */
  type: string
  ordTaskId: string
  flowTaskId: string
  ordTaskType: string
  taskSnapshotId: string
}

/** What can be decided about a task. Without a word from its step everything can. */
export function decisionsOf({ flowTaskId, ordTaskType }: OpenedTask, permissions?: NodePermission[]): BottomAction[] {
  // A permission that is named counts as it says; one missing from the list falls back to unnamed.
  // With no list at all everything is allowed.
  const allows = (key: NodePermission['key'], unnamed: boolean) =>
    !permissions || (permissions.find((permission) => permission.key === key)?.isShow ?? unnamed)
  const decide = (auditFlag: keyof typeof decisions) => ({
    ...decisions[auditFlag],
    tinted: true,
    handleClick: () => navigateTo('/pages/procurementPayment/auditHandle', { auditFlag, flowTaskId }),
  })
  const handOn = (type: 'ENTER' | 'ADD') => () =>
    navigateTo('/pages/procurementPayment/taskProcessing', { type, flowTaskId })

  const mayRefuse = allows('reject', true)
  // A step can turn a refusal into sending back: reject off and back on gives 回退, while reject off
  // alone gives neither.
  const isSentBack = kindOf(ordTaskType).refusal === 'BACK' || (!mayRefuse && allows('back', false))

  return [
    isSentBack
      ? { ...decide('BACK'), icon: 'arrow-leftward', show: allows('back', true) }
      : { ...decide('F'), icon: 'close-circle', show: mayRefuse },
    { ...decide('S'), icon: 'checkmark', show: allows('pass', true) },
    { name: '加签', icon: 'man-add', show: allows('plusSign', false), handleClick: handOn('ADD') },
    { name: '转办', icon: 'rewind-right', show: allows('turnD', false), handleClick: handOn('ENTER') },
  ]
}

/** What the page of a task offers: decisions while it waits for the user, then the record of them. */
export function actionsOf(
  task: OpenedTask,
  { procInsId, carAssessResult, applyPhone }: Submitted,
  typeName: string,
  permissions?: NodePermission[],
): BottomAction[] {
  const openRecord = () => openFlowRecord(procInsId)
  const openCopy = () => navigateTo('/pages/purcSellAudit/checkflow', { procInsId })

  // Comes before the checks of the result, so a copied task never offers a decision, even while
  // the approval runs.
  if (task.type === 'C') return task.taskSnapshotId ? [{ name: '审核详情', handleClick: openCopy }] : []
  if (carAssessResult === 'C') return []
  // Sent back, passed or refused, the approval is over. The type name 复检审核 gives 复检审核详情, an empty
  // one 审核详情.
  if (carAssessResult !== 'TO_AUDIT') return [{ name: `${typeName || '审核'}详情`, handleClick: openRecord }]
  return [
    { name: '审核详情', icon: 'file-text', handleClick: openRecord },
    { name: '联系发起人', icon: 'phone', show: applyPhone, handleClick: () => dial(applyPhone!) },
    ...(task.type === 'P' ? decisionsOf(task, permissions) : []),
  ]
}
