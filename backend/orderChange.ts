/*
 * Answers the changes made to an order outside its main course: giving a car up, offering it for
 * sale, and correcting its transferee, sources, instalments, department and remarks. Most changes
 * are written to the order at once, after their checks. A changed remark instead starts an
 * approval flow and reaches the order through the effect registered for that flow's type, so those
 * registrations have to run when the module loads.
 */
import type { SourceQuery } from '@/api/orderOptions'
import {
  backTracking,
  editCarCustomerSource,
  installmentInfoUpdate,
  ordPurcParamUpdate,
  ordSellBelongsDeptUpdate,
  quickEnterDelete,
  toSale,
} from '@/api/orderChange'
import { at } from '@/dict/orderStatus'
import { describe } from './cars/applications'
import { isOwnDepartment } from './cars/departments'
import { endOfPurchase } from './cars/exchanges'
import { move } from './cars/moves'
import type { Order } from './cars/record'
import { instalmentsIn } from './cars/recordedSale'
import { describeSale } from './cars/sales'
import { cardOf } from './cars/shown'
import { orderOf, orderOfFlow } from './cars/store'
import { answer, refuse } from './core/answer'
import { findOwn } from './core/records'
import type { Caller } from './core/sessions'
import { flowType, runningFlow, startFlow } from './core/workflow'
import { sources } from './sample/dictionaries'
import { waitsAt } from './sample/flowTypes'
import { purchaseRemark, saleRemark } from './sample/remarks'

/** A car that was only entered is given up. */
answer(quickEnterDelete, ({ carOrderNo }, caller) => {
  const order = orderOf(carOrderNo, caller)
  if (order.ordSts !== at.entered) refuse('该车辆已有订单，不能删除')
  // The order is kept and marked as cancelled, not removed. This happens before endOfPurchase,
  // which thus receives the order in its final state.
  Object.assign(order, { ordSts: at.cancelled, hasOrdFlag: 'N' })
  endOfPurchase(order)
})

answer(toSale, ({ carOrderNo }, caller) => move(orderOf(carOrderNo, caller), 'offerForSale'))

answer(backTracking, ({ carOrderNo, ownerNm, ownerIdCard }, caller) => {
  const { sale } = orderOf(carOrderNo, caller)
  // A transferee can be added once, for a fast sale that has none yet. Returning the refusal also
  // tells the compiler that sale exists below.
  if (!sale?.fastSellFlag || sale.transferee) return refuse('该订单无需补录过户人')
  if (!ownerNm || !ownerIdCard) refuse('请完善过户人信息')
  sale.transferee = { ownerNm, ownerIdCard }
})

/** Where a car or its buyer came from may be left open. */
function checkSource(id: string | undefined, sourceType: SourceQuery['sourceType'], caller: Caller) {
  // An empty number skips the check. An unknown one gives undefined, which differs from the wanted
  // kind, so it is refused just like a source of the other kind.
  if (id && findOwn(sources, id, caller)?.sourceType !== sourceType) refuse('来源不存在')
}

const saleOf = ({ sale }: Order) => sale ?? refuse('车辆尚未出售')

answer(editCarCustomerSource, ({ carOrderNo, ...change }, caller) => {
  const order = orderOf(carOrderNo, caller)
  // The presence of the key decides, not its value: { purcCarSourceId: undefined } still changes
  // the purchase, and clears its source.
  if ('purcCarSourceId' in change) {
    const { purcCarSourceId, purcCarSourceRemark } = change
    checkSource(purcCarSourceId, 'CAR_SOURCE', caller)
    order.purcCarSourceId = purcCarSourceId
    describe(order, { purcCarSourceRemark })
  } else {
    const { sellCustomerSourceId, sellCustomerSourceRemark } = change
    checkSource(sellCustomerSourceId, 'CUSTOMER_SOURCE', caller)
    // For an unsold car saleOf refuses here, before the source or its remark is stored.
    saleOf(order).sellCustomerSourceId = sellCustomerSourceId
    describeSale(order, { sellCustomerSourceRemark })
  }
})

answer(installmentInfoUpdate, ({ carOrderNo, ...instalments }, caller) => {
  const order = orderOf(carOrderNo, caller)
  // Called for its refusal alone; the sale it returns isn't needed.
  saleOf(order)
  describeSale(order, instalmentsIn(instalments))
})

answer(ordSellBelongsDeptUpdate, ({ carOrderNo, sellBelongsDeptId }, caller) => {
  const order = orderOf(carOrderNo, caller)
  if (!isOwnDepartment(sellBelongsDeptId, caller)) refuse('部门不存在')
  order.sellBelongDeptId = sellBelongsDeptId
})

/** The remarks whose changes need an approval, with its kind. */
const remarks = {
  PURC_REMARK_PARM: { type: '350', field: 'purcRemarkFormParms', sample: purchaseRemark, state: undefined },
  SELL_REMARK_PARM: {
    type: '360',
    field: 'sellRemarkFormParms',
    sample: saleRemark,
    state: waitsAt('ordSts', at.saleTitleReturned),
  },
} as const

// Both remarks share one flow definition. The names are bound anew in each round, so every effect
// keeps writing to its own field: type 350 to the purchase remark, type 360 to the sale remark.
for (const { type, field, sample, state } of Object.values(remarks))
  flowType({
    code: type,
    effect(flow, result) {
      // Any result other than 'S' leaves the order's remark as it was.
      if (result === 'S') orderOfFlow(flow)[field] = flow.record.ordRemarkFormParms as Order[typeof field]
    },
    samples: { state, record: (car) => ({ ...cardOf(car), ...sample }) },
  })

answer(ordPurcParamUpdate, ({ carOrderNo, bizSceneCode, purcRemarkFormParms }, caller) => {
  const order = orderOf(carOrderNo, caller)
  // The scene code picks the row of the table, and an unknown code is refused. The new text
  // arrives as purcRemarkFormParms for the sale remark too.
  const { type, field, sample } = remarks[bizSceneCode as keyof typeof remarks] ?? refuse('该备注不能修改')
  // The check goes by type and car, so a purchase remark and a sale remark of one car can wait for
  // approval side by side, but not two of the same kind.
  if (runningFlow(type, { carOrderNo })) refuse('备注变更审核中，请勿重复提交')
  // The flow carries the old and the new text, and the order stays untouched until approval. A car
  // without a remark so far shows the sample's old text.
  startFlow(type, caller, {
    ...cardOf(order),
    oldOrdRemarkFormParms: order[field] ?? sample.oldOrdRemarkFormParms,
    ordRemarkFormParms: purcRemarkFormParms,
  })
})
