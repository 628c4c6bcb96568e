import { backTracking, ordPurcParamUpdate, quickEnterDelete, toSale } from '@/api/orderChange'
import { move } from './cars/moves'
import type { Order } from './cars/record'
import { cardOf } from './cars/shown'
import { orderOf, orderOfFlow } from './cars/store'
import { answer, refuse } from './core/answer'
import { flowType, runningFlow, startFlow } from './core/workflow'
import { purchaseRemark, saleRemark } from './sample/remarks'

/** A car that was only entered is given up. */
answer(quickEnterDelete, ({ carOrderNo }, caller) => {
  const order = orderOf(carOrderNo, caller)
  if (order.ordSts !== '00') refuse('该车辆已有订单，不能删除')
  Object.assign(order, { ordSts: '16', hasOrdFlag: 'N' })
})

answer(toSale, ({ carOrderNo }, caller) => move(orderOf(carOrderNo, caller), 'offerForSale'))

answer(backTracking, ({ carOrderNo, ownerNm, ownerIdCard }, caller) => {
  const { sale } = orderOf(carOrderNo, caller)
  if (!sale?.fastSellFlag || sale.transferee) return refuse('该订单无需补录过户人')
  if (!ownerNm || !ownerIdCard) refuse('请完善过户人信息')
  sale.transferee = { ownerNm, ownerIdCard }
})

/** The remarks whose changes need an approval, with its kind. */
const remarks = {
  PURC_REMARK_PARM: { type: '350', field: 'purcRemarkFormParms', sample: purchaseRemark },
  SELL_REMARK_PARM: { type: '360', field: 'sellRemarkFormParms', sample: saleRemark },
} as const

for (const { type, field, sample } of Object.values(remarks))
  flowType({
    code: type,
    effect(flow, result) {
      if (result === 'S') orderOfFlow(flow)[field] = flow.record.ordRemarkFormParms as Order[typeof field]
    },
    sampleRecord: (car) => ({ ...cardOf(car), ...sample }),
  })

answer(ordPurcParamUpdate, ({ carOrderNo, bizSceneCode, purcRemarkFormParms }, caller) => {
  const order = orderOf(carOrderNo, caller)
  const { type, field, sample } = remarks[bizSceneCode as keyof typeof remarks] ?? refuse('该备注不能修改')
  if (runningFlow(type, { carOrderNo })) refuse('备注变更审核中，请勿重复提交')
  startFlow(type, caller, {
    ...cardOf(order),
    oldOrdRemarkFormParms: order[field] ?? sample.oldOrdRemarkFormParms,
    ordRemarkFormParms: purcRemarkFormParms,
  })
})
