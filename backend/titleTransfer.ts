import { endorseApply, endorseDetail, type Endorsement } from '@/api/titleTransfer'
import type { FileRecord } from '@/utils/files/fileGroups'
import { cardOf, reached } from './cars/shown'
import { orderOf, orderOfFlow } from './cars/store'
import { answer, refuse } from './core/answer'
import { readGroups } from './core/files'
import { flowType, lastDecision, newestFlow, startFlow, type State } from './core/workflow'
import { endorsementOf } from './sample/transfers'

/** What approvals make of a transfer. One that is withdrawn waits to be submitted again. */
const results: Partial<Record<State, 'PASS' | 'BACK'>> = { S: 'PASS', F: 'BACK', BACK: 'BACK' }
const approvals: Record<string, State> = { TO_AUDIT: 'TO_AUDIT', BACK: 'BACK', PASS: 'S' }

flowType({
  code: '50',
  effect: (flow, result) => void (orderOfFlow(flow).carEndorseSts = results[result]),
  sampleState: ({ carEndorseSts }) => approvals[carEndorseSts],
  sampleRecord: (car) => ({ ...cardOf(car), endorsement: endorsementOf(car) }),
})

flowType({
  code: '60',
  effect(flow, result) {
    const { sale } = orderOfFlow(flow)
    if (sale) sale.carTransSts = results[result]
  },
  sampleState: ({ carTransSts }) => approvals[carTransSts],
})

answer(endorseDetail, ({ carOrderNo }, context) => {
  orderOf(carOrderNo, context)
  const flow = newestFlow('50', { carOrderNo })
  if (!flow) return { carOrderNo }
  const endorsement = flow.record.endorsement as Endorsement & { kvrsFileDtoList: FileRecord[] }
  return { ...endorsement, ordTaskId: flow.ordTaskId, auditOpinion: lastDecision(flow)?.auditOpinion }
})

answer(endorseApply, ({ kvrsFileDtoList, ...form }, context) => {
  const order = orderOf(form.carOrderNo, context)
  const files = readGroups(kvrsFileDtoList)
  const { endorseCdtDesc, carNo, carVehicleType, vehicleLicenseOwner } = form
  if (!reached(order, '07')) refuse('订单当前状态不支持该操作')
  if (order.carEndorseSts === 'TO_AUDIT') refuse('买入过户信息审核中，请勿重复提交')
  if (!endorseCdtDesc || !carNo || !carVehicleType || !vehicleLicenseOwner) refuse('请完善过户信息')
  if (!['114', '122'].every((type) => files.some(({ fileType }) => fileType === type))) refuse('请完善图片信息')
  order.carEndorseSts = 'TO_AUDIT'
  startFlow('50', context, { ...cardOf(order), endorsement: { ...form, kvrsFileDtoList: files } })
})
