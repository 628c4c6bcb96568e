/*
 * Drives approvals through the API and the core functions together, from start to end. Flows are
 * started directly for the buyer U2, then decided or read as whichever user callAs has set last,
 * so the order of those calls matters. Records are renewed before each test. The last test reads
 * the samples instead and checks the summaries that approvers see.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { callAs } from '@tests/backend'
import { revokeFlow } from '@/api/orderAudit'
import { commAudit, delegateTask, historyDetail, ordAuditTaskList, queryFlowProDefId } from '@/api/workflow'
import { refuse } from './core/answer'
import { freshRecords } from './core/records'
import { callerOf } from './core/sessions'
import { flows, flowType, runningFlow, startFlow } from './core/workflow'

beforeEach(freshRecords)

const buyer = callerOf('U2')
const car = { carOrderNo: 'CO1', taskSummarize: '试驾2小时' }
const decide = (flowTaskId: string, auditFlag: 'S' | 'F' = 'S') =>
  commAudit({ flowTaskId, auditFlag, ordTaskType: '999' })
const list = (ordTaskStatus: string) => ordAuditTaskList({ ordTaskStatus, pageNum: 1, pageSize: 1, carOrderNo: 'CO1' })

test('an approval goes from step to step, over a further signer, to its end', async () => {
  const effect = vi.fn()
  // The effect is a mock, so the test can tell when it runs and make it refuse.
  flowType({ code: '999', name: '试', steps: [{ name: '一审' }, { name: '二审' }], effect })
  const flow = startFlow('999', buyer, car)
  const [first, second] = flow.steps.map(({ flowTaskId }) => flowTaskId) as [string, string]

  callAs('U2')
  await expect(decide(first)).rejects.toThrow('您不是当前审批人')
  callAs('U1')
  // The second step can't be decided while the first still waits.
  await expect(decide(second)).rejects.toThrow('该任务已处理')
  await expect(decide(first, 'F')).rejects.toThrow('请输入处理意见')
  await delegateTask({ flowTaskId: first, signTyp: 'FRONT_ADD_SIGN', addSignUserId: 'U2', addSignUserName: '' })
  callAs('U2')
  // The further signer's step now stands at the front of flow.steps, so its id is read anew, while
  // first still names the original step.
  await decide(flow.steps[0]!.flowTaskId)
  callAs('U1')
  await decide(first)
  expect(effect).not.toHaveBeenCalled()

  // What can't be done isn't approved either.
  effect.mockImplementationOnce(() => refuse('车辆已出库'))
  // A refusing effect leaves the flow running at the same step, which is why the same task can be
  // decided again below.
  await expect(decide(second)).rejects.toThrow('车辆已出库')
  expect(runningFlow('999', { carOrderNo: 'CO1' })).toBe(flow)
  await decide(second)
  expect(effect).toHaveBeenLastCalledWith(flow, 'S')

  const about = { carOrderNo: 'CO1', ordTaskType: '999' }
  expect(await queryFlowProDefId(about)).toMatchObject({ isEnd: true, procInsId: flow.procInsId })
  const nodes = await historyDetail({ flowInstanceId: flow.procInsId })
  // The further signer has a node of its own, before the step it was added to.
  expect(nodes.map(({ activityName }) => activityName)).toEqual([
    '发起申请',
    '一审（加签）',
    '一审',
    '二审',
    '流程结束',
  ])
})

test('an approval without steps passes at once, and its copies can be read', async () => {
  flowType({ code: '996', steps: [], copies: ['U1'] })
  // With no step to wait for, the state is "S" as soon as startFlow returns.
  expect(startFlow('996', buyer, car).state).toBe('S')
  callAs('U1')
  expect((await list('C')).content).toMatchObject([{ ordTaskType: '996', carAssessResult: 'S' }])
})

test('an approval of a kind that nobody has told of isn’t started', () => {
  // startFlow throws at once rather than rejecting a promise, so the call is wrapped in a
  // function.
  expect(() => startFlow('997', buyer, car)).toThrow('No flowType tells what approval 997 is')
})

test('the approvals of a company are no business of another', async () => {
  const { procInsId, steps } = startFlow('70', buyer, car)
  // The same user id under another company: the company alone makes the difference here.
  callAs('U1', 'C1002')
  expect(await list('P')).toMatchObject({ totalElements: 0 })
  await expect(decide(steps[0]!.flowTaskId)).rejects.toThrow('审批任务不存在')
  await expect(historyDetail({ flowInstanceId: procInsId })).rejects.toThrow('审批流程不存在')
  await expect(revokeFlow({ instanceId: procInsId })).rejects.toThrow('审批流程不存在')
  callAs('U1')
  expect(await list('P')).toMatchObject({ totalElements: 1 })
})

test('whoever decides is told what, in the samples too', () => {
  const summaries = (type: string) =>
    flows.filter((flow) => flow.type === type).map(({ record }) => record.taskSummarize)
  // The four kinds listed may lack a summary; a sample of any other kind without one fails the
  // test.
  const untold = flows.filter(
    ({ type, record }) => !['180', '350', '360', '560'].includes(type) && !record.taskSummarize,
  )
  expect(untold).toEqual([])
  // Finds summaries in which a missing value was written out as text, such as "undefined元".
  expect([...flows.values()].filter(({ record }) => /undefined|null|NaN/.test(record.taskSummarize ?? ''))).toEqual([])
  expect(summaries('80')).toContainEqual(expect.stringMatching(/^售价[\d,]+\.00元，买方/))
  expect(summaries('400')).toEqual([expect.stringMatching(/^客户贷款未获批，已收.+元，取消后需退还付款人$/)])
  expect(summaries('530')).toContainEqual('采购价变更协议，采购价 290,000.00元 → 287,000.00元')
  expect(flows.filter(({ record }) => record.feeTyp === 'DAILY_EXPENSES' && Boolean(record.carNum))).toEqual([])
})
