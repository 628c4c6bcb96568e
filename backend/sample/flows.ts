import type { AuditFlag } from '@/api/workflow'
import { onFreshStart } from '../core/records'
import { hoursAgo } from '../core/time'
import {
  decide,
  flowType,
  flowTypes,
  startFlow,
  waitingStep,
  withdraw,
  type Flow,
  type FlowType,
} from '../core/workflow'
import { sampleRecord } from './flowRecords'
import { orders, type Order } from './orders'
import { users } from './people'

const two = [{ name: '部门经理审核' }, { name: '财务审核' }]

/** Kinds of approval that no feature has made its own yet. */
const names: [string, string][] = [
  ['50', '买入过户审核'],
  ['60', '卖出过户审核'],
  ['70', '车辆采购审核'],
  ['80', '车辆销售审核'],
  ['90', '费用审核'],
  ['100', '采购打款审核'],
  ['110', '寄售合同变更审核'],
  ['120', '车辆交接确认单审核'],
  ['130', '库存状态变更审核'],
  ['140', '价格标记变更审核'],
  ['150', '中介合作协议审核'],
  ['180', '车辆复检审核'],
  ['220', '车辆集采审核'],
  ['230', '集采取消审核'],
  ['280', '收款退款审核'],
  ['310', '合伙信息审核'],
  ['320', '合伙结算审核'],
  ['330', '合伙打款审核'],
  ['350', '采购备注变更审核'],
  ['360', '销售备注变更审核'],
  ['390', '采购取消审核'],
  ['400', '销售取消审核'],
  ['410', '预售取消审核'],
  ['420', '换车预售审核'],
  ['450', '销售底价审核'],
  ['460', '寄售结算审核'],
  ['470', '批量出售审核'],
  ['510', '预采合同审核'],
  ['520', '合同作废审核'],
  ['560', '整备工单审核'],
]
for (const [code, name] of names) flowType({ code, name, steps: two })

type Fate = AuditFlag | 'half'

/** How sample approvals have gone; of those that are half done a second decision is due. */
const fates: Fate[] = ['S', 'F', 'half', 'BACK', 'S', 'C']

function play(flow: Flow, fate: Fate) {
  const manager = users.get('U1')!
  const decideNext = (auditFlag: AuditFlag, auditOpinion: string) =>
    decide(waitingStep(flow)!.flowTaskId, manager, { auditFlag, auditOpinion })
  decideNext('S', '资料齐全，同意')
  if (fate === 'C') withdraw(flow.procInsId, manager)
  else if (fate !== 'half') decideNext(fate, fate === 'S' ? '同意' : '价格偏高，请重新核价')
}

/** Of each kind one approval waits, and another has been dealt with and copied to everybody. */
function sampleFlows(cars: Order[], { code, name }: FlowType, index: number) {
  for (const second of [false, true]) {
    const starter = users.get(second === index % 3 > 0 ? 'U1' : 'U2')!
    const order = cars[(index * 2 + Number(second)) % cars.length]!
    const flow = startFlow(code, starter, {
      taskSummarize: `${name}：${starter.name}提交`,
      ...sampleRecord(code, order, second),
    })
    if (!second) continue
    flow.copiedTo.push('U1', 'U2')
    play(flow, fates[index % fates.length]!)
  }
}

onFreshStart(() => {
  const cars = [...orders.values()]
  const types = flowTypes()
  types.forEach((type, index) => hoursAgo((types.length - index) * 5, () => sampleFlows(cars, type, index)))
})
