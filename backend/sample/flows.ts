import type { AuditFlag } from '@/api/workflow'
import { onFreshStart } from '../core/records'
import { decide, flowType, flowTypes, startFlow, waitingStep, withdraw, type Flow } from '../core/workflow'
import { orders } from './orders'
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
  ['310', '合伙信息审核'],
  ['320', '合伙结算审核'],
  ['330', '合伙打款审核'],
  ['350', '采购备注变更审核'],
  ['360', '销售备注变更审核'],
  ['390', '采购取消审核'],
  ['400', '销售取消审核'],
  ['510', '预采合同审核'],
  ['560', '整备工单审核'],
]
for (const [code, name] of names) flowType({ code, name, steps: two })

/** How the sample approvals have gone: most wait, some are over. */
const fates: (AuditFlag | 'half' | undefined)[] = [undefined, 'half', undefined, 'S', 'F', undefined, 'BACK', 'C']

function play(flow: Flow, fate: (typeof fates)[number]) {
  const manager = users.get('U1')!
  if (fate === 'C') return withdraw(flow.procInsId, manager)
  if (!fate) return
  const approve = (auditOpinion: string) =>
    decide(waitingStep(flow)!.flowTaskId, manager, { auditFlag: 'S', auditOpinion })
  if (fate === 'half') return approve('资料齐全，同意')
  if (fate === 'S') approve('同意')
  const auditFlag = fate
  decide(waitingStep(flow)!.flowTaskId, manager, {
    auditFlag,
    auditOpinion: fate === 'S' ? '同意付款' : '价格偏高，请重新核价',
  })
}

onFreshStart(() => {
  const cars = [...orders.values()]
  flowTypes().forEach(({ code, name }, index) => {
    for (const turn of [0, 1]) {
      const { carOrderNo, vinNo, carBrand, carPic } = cars[(index * 2 + turn) % cars.length]!
      const isFee = code === '90'
      const flow = startFlow(code, users.get(turn ? 'U2' : 'U1')!, {
        ...{ carOrderNo, vinNo, carModel: carBrand, carPicUrl: carPic },
        taskSummarize: `${name}：${users.get(turn ? 'U2' : 'U1')!.name}提交`,
        ...(isFee && {
          feeName: '过户服务费',
          feeTyp: turn ? 'DAILY_EXPENSES' : 'CAR_EXPENSES',
          carNum: 2,
          feeItemNum: 3,
        }),
      })
      if (index % 4 === turn) flow.copiedTo.push('U1', 'U2')
      play(flow, fates[(index + turn * 3) % fates.length])
    }
  })
})
