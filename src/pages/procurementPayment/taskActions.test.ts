/*
 * Checks which buttons a task offers, by name and in order, without a page. The first table varies
 * the task and the state of its approval, the second what the step permits.
 */
import { expect, test } from 'vitest'
import type { NodePermission, Submitted } from '@/api/workflow'
import { visibleActions } from '@/utils/bottomActions'
import { actionsOf, decisionsOf, type OpenedTask } from './taskActions'

/**
 * The snapshot id is the text "null", which counts as present, so a copied task still offers its
 * record. Only undefined takes it away.
 */
const task = { type: 'P', ordTaskType: '180', flowTaskId: 'FT1', taskSnapshotId: 'null' } as OpenedTask
const names = (actions: ReturnType<typeof decisionsOf>) => visibleActions(actions, () => true).map(({ name }) => name)

test.each<[string, Partial<OpenedTask>, Submitted['carAssessResult'], string[]]>([
  ['under approval', {}, 'TO_AUDIT', ['审核详情', '拒绝', '通过']],
  ['decided by the user, while others go on', { type: 'F' }, 'TO_AUDIT', ['审核详情']],
  ['sent back', {}, 'BACK', ['复检审核详情']],
  ['withdrawn', {}, 'C', []],
  ['copied to the user', { type: 'C' }, 'TO_AUDIT', ['审核详情']],
  ['copied without a snapshot', { type: 'C', taskSnapshotId: undefined }, 'S', []],
])('what a task offers that is %s', (_, opened, carAssessResult, offered) => {
  // Without an applyPhone the button for calling the applicant stays hidden in every case.
  const record = { procInsId: 'PI1', carAssessResult }
  expect(names(actionsOf({ ...task, ...opened }, record, '复检审核', []))).toEqual(offered)
})

const permission = (key: NodePermission['key'], isShow: boolean) => ({ name: '', key, isShow })

// With reject off and back unnamed neither refusal is left. Kind 450 needs no word about back, as
// being sent back is its own way of refusing.
test.each<[string, string, NodePermission[] | undefined, string[]]>([
  ['an unknown step', '180', undefined, ['拒绝', '通过', '加签', '转办']],
  ['a step that names nothing', '180', [], ['拒绝', '通过']],
  ['a step that forbids', '180', [permission('reject', false), permission('turnD', true)], ['通过', '转办']],
  ['a step that sends back', '180', [permission('reject', false), permission('back', true)], ['回退', '通过']],
  ['a kind that is sent back', '450', [permission('reject', false)], ['回退', '通过']],
])('%s leaves its decisions', (_, ordTaskType, permissions, offered) => {
  expect(names(decisionsOf({ ...task, ordTaskType }, permissions))).toEqual(offered)
})
