/*
 * Changes the purchase and sale remarks of an order through approvals. The remark that holds now
 * is not read from the order but derived from the flows: the last approved change, or the sample
 * text where there is none. A change request therefore saves the old remark beside the new one in
 * the flow's record, and the detail query returns that record.
 */
import { ordRemarkParamUpdDetail, type RemarkChange } from '@/api/order'
import { ordPurcParamUpdate } from '@/api/orderChange'
import { answer, refuse } from './core/answer'
import { onFreshStart } from './core/records'
import { flows, startFlow, type Flow } from './core/workflow'
import './sample/flows'
import { orders } from './sample/orders'
import { purchaseRemark, saleRemark } from './sample/remarks'

/** The remarks whose changes need an approval: its kind, and what sample orders hold. */
const remarks = {
  PURC_REMARK_PARM: { type: '350', sample: purchaseRemark },
  SELL_REMARK_PARM: { type: '360', sample: saleRemark },
}
type Scene = keyof typeof remarks
const scenes = Object.keys(remarks) as Scene[]

const changeOf = ({ record }: Flow) => record as unknown as RemarkChange

const changesOf = (scene: Scene, carOrderNo: string) =>
  flows.filter(({ type, record }) => type === remarks[scene].type && record.carOrderNo === carOrderNo)

/** What the last approved change has left. */
export function remarkOf(scene: Scene, carOrderNo: string) {
  // Refused and pending changes are passed over: after changes with the states 'S', 'F' and
  // 'TO_AUDIT', the first one holds.
  const approved = changesOf(scene, carOrderNo).findLast(({ state }) => state === 'S')
  return approved ? changeOf(approved).ordRemarkFormParms : remarks[scene].sample.oldOrdRemarkFormParms
}

// Flows of both kinds get the sample remarks merged into their records; fields that the sample
// lacks are kept.
onFreshStart(() => {
  for (const { type, sample } of Object.values(remarks))
    for (const flow of flows.filter((flow) => flow.type === type)) Object.assign(flow.record, sample)
})

answer(ordPurcParamUpdate, ({ carOrderNo, bizSceneCode, purcRemarkFormParms }, { user }) => {
  const { vinNo, carBrand, carPic } = orders.get(carOrderNo) ?? refuse('订单不存在')
  const scene = scenes.find((known) => known === bizSceneCode) ?? refuse('该备注不能修改')
  // With one pending change per remark and order, the old remark saved below can't be outdated by
  // another approval in the meantime.
  if (changesOf(scene, carOrderNo).some(({ state }) => state === 'TO_AUDIT')) refuse('备注变更审核中，请勿重复提交')
  startFlow(remarks[scene].type, user, {
    carOrderNo,
    vinNo,
    carModel: carBrand,
    carPicUrl: carPic,
    oldOrdRemarkFormParms: remarkOf(scene, carOrderNo),
    ordRemarkFormParms: purcRemarkFormParms,
  })
})

answer(ordRemarkParamUpdDetail, ({ instanceId }) => changeOf(flows.get(instanceId) ?? refuse('审批流程不存在')))
