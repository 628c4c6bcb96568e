import {
  commitTransferOwner,
  endorseApply,
  endorseDetail,
  queryTransferOwner,
  type Endorsement,
  type LicensedCar,
} from '@/api/titleTransfer'
import type { FileRecord } from '@/api/files'
import { approvals } from '@/dict/approval'
import { at } from '@/dict/orderStatus'
import { mayMove, move } from './cars/moves'
import type { Order } from './cars/record'
import { cardOf } from './cars/shown'
import { reached } from './cars/status'
import { orderOf, orderOfFlow, orders } from './cars/store'
import { answer, refuse } from './core/answer'
import { readGroups } from './core/files'
import { summary } from './core/summary'
import { flowType, lastDecision, newestFlow, runningFlow, startFlow, type State } from './core/workflow'
import { endorsementOf } from './sample/transfers'

/** What approvals make of a transfer. One that is withdrawn waits to be submitted again. */
const results: Partial<Record<State, 'PASS' | 'BACK'>> = { S: 'PASS', F: 'BACK', BACK: 'BACK' }
const decisions: Record<string, State> = { TO_AUDIT: 'TO_AUDIT', BACK: 'BACK', PASS: 'S' }

const steps = { TO_AUDIT: 'submit', S: 'approve', F: 'return', BACK: 'return', C: 'withdraw' } as const

/** Takes along an order that waits for its transfer. Others go on meanwhile. */
function follow(order: Order, transfer: 'BuyInTransfer' | 'SaleTransfer', state: State) {
  const step = `${steps[state]}${transfer}` as const
  if (mayMove(order, step)) move(order, step)
}

/** What whoever approves a transfer is told. */
const submission = (car: Parameters<typeof cardOf>[0], { carNo, vehicleLicenseOwner }: LicensedCar) => ({
  ...cardOf(car),
  taskSummarize: summary(`新车牌${carNo}`, `新车主${vehicleLicenseOwner}`),
})

flowType({
  code: approvals.buyTitle,
  effect(flow, result) {
    const order = orderOfFlow(flow)
    order.carEndorseSts = results[result]
    if (result === 'S') order.carNo = (flow.record.endorsement as Endorsement).carNo
    follow(order, 'BuyInTransfer', result)
  },
  samples: {
    state: ({ carEndorseSts }) => decisions[carEndorseSts],
    record(car) {
      const endorsement = endorsementOf(car)
      return { ...submission(car, endorsement), endorsement }
    },
  },
})

flowType({
  code: approvals.saleTitle,
  effect(flow, result) {
    const order = orderOfFlow(flow)
    if (!order.sale) return
    order.sale.carTransSts = results[result]
    if (result === 'S') order.carNo = order.sale.transfer!.carNo
    follow(order, 'SaleTransfer', result)
  },
  samples: {
    state: ({ carTransSts }) => decisions[carTransSts],
    record: (car) => submission(car, orders.get(car.carOrderNo)!.sale!.transfer!),
  },
})

/** By the kind of approval: from which status on a transfer may be submitted, and the papers that it must bring. */
const wanted = {
  [approvals.buyTitle]: { from: at.paying, papers: ['114', '122'] },
  [approvals.saleTitle]: { from: at.selling, papers: ['116', '117'] },
}

function check(type: keyof typeof wanted, order: Order, description: string, car: LicensedCar, files: FileRecord[]) {
  const { from, papers } = wanted[type]
  if (!reached(order, from)) refuse('订单当前状态不支持该操作')
  if (runningFlow(type, { carOrderNo: order.carOrderNo })) refuse('过户信息审核中，请勿重复提交')
  if (!description || !car.carNo || !car.carVehicleType || !car.vehicleLicenseOwner) refuse('请完善过户信息')
  if (!papers.every((paper) => files.some(({ fileType }) => fileType === paper))) refuse('请完善图片信息')
}

answer(endorseDetail, ({ carOrderNo }, caller) => {
  orderOf(carOrderNo, caller)
  const flow = newestFlow(approvals.buyTitle, { carOrderNo })
  if (!flow) return { carOrderNo }
  const endorsement = flow.record.endorsement as Endorsement & { kvrsFileDtoList: FileRecord[] }
  return { ...endorsement, ordTaskId: flow.ordTaskId, auditOpinion: lastDecision(flow)?.auditOpinion }
})

answer(endorseApply, ({ kvrsFileDtoList, ...form }, caller) => {
  const order = orderOf(form.carOrderNo, caller)
  const files = readGroups(kvrsFileDtoList)
  check(approvals.buyTitle, order, form.endorseCdtDesc, form, files)
  order.carEndorseSts = 'TO_AUDIT'
  follow(order, 'BuyInTransfer', 'TO_AUDIT')
  startFlow(approvals.buyTitle, caller, {
    ...submission(order, form),
    endorsement: { ...form, kvrsFileDtoList: files },
  })
})

answer(queryTransferOwner, ({ carOrderNo }, caller) => {
  const { sale } = orderOf(carOrderNo, caller)
  const flow = newestFlow(approvals.saleTitle, { carOrderNo })
  if (!sale?.transfer || !flow) return { carOrderNo }
  return { ...sale.transfer, ordTaskId: flow.ordTaskId, transferAuditDesc: lastDecision(flow)?.auditOpinion }
})

answer(commitTransferOwner, ({ kvrsFileDtoList, ...form }, caller) => {
  const order = orderOf(form.carOrderNo, caller)
  const files = readGroups(kvrsFileDtoList)
  check(approvals.saleTitle, order, form.transferOwnerDesc, form, files)
  Object.assign(order.sale!, { carTransSts: 'TO_AUDIT', transfer: { ...form, kvrsFileDtoList: files } })
  follow(order, 'SaleTransfer', 'TO_AUDIT')
  startFlow(approvals.saleTitle, caller, submission(order, form))
})
