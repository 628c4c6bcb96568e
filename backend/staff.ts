/*
 * Answers the staff list and the requests that put a staff member on a car order, a pre-sale or a
 * group purchase. The list is narrowed by a department tree that is flattened on demand. The
 * assignments look up the record and the member for the caller and then write the member's id or
 * name, or both, straight onto the stored record. Those names are copies, so a handler has to
 * write each record that shows them.
 */
import type { DepartmentNode } from '@/api/role'
import {
  carBookAssignSeller,
  getOperList,
  recheckAssign,
  updateOrdBookUser,
  updateOrdPurcOperator,
  updateOrdPurcUser,
  updateOrdSellOperator,
  updatePurc,
} from '@/api/staff'
import { orderOf } from './cars/store'
import { answer, refuse } from './core/answer'
import { holds, pageOf } from './core/lists'
import { allOwn, findOwn } from './core/records'
import type { Caller } from './core/sessions'
import { groupPurchaseOf, ordersOf } from './groupPurchases/store'
import { checkBooked } from './preSales/state'
import { preSaleOf, preSales } from './preSales/store'
import { departmentTrees, staff } from './sample/staff'

/**
 * Walks depth first with the node's own id in front: if 1 has the children 2 and 3, and 2 has the
 * child 4, the result is 1, 2, 4, 3. A node without children counts as having an empty list.
 */
const idsOf = ({ id, children = [] }: DepartmentNode): string[] => [id, ...children.flatMap(idsOf)]

/** A department with all below it. */
function idsBelow(tree: DepartmentNode[], id: string): string[] {
  // This level is searched before the ones below it. An id that is nowhere in the tree ends as an
  // empty list, not as an error.
  const found = tree.find((node) => node.id === id)
  return found ? idsOf(found) : tree.flatMap(({ children = [] }) => idsBelow(children, id))
}

answer(getOperList, ({ nameAndPhone, deptId, ...range }, caller) => {
  // Without a department the value stays falsy and the filter lets all departments through. An
  // unknown department gives an empty list, which is truthy and so matches nobody.
  const wanted = deptId && idsBelow(departmentTrees[caller.company.id] ?? [], deptId)
  const found = allOwn(staff, caller).filter(
    (member) => holds(nameAndPhone, member.name, member.phone) && (!wanted || wanted.includes(member.deptId)),
  )
  return pageOf(found, range).content
})

/**
 * Refuses instead of returning undefined, so the handlers can read the member's fields without a
 * check of their own.
 */
const memberOf = (id: string, caller: Caller) => findOwn(staff, id, caller) ?? refuse('员工不存在')

answer(updateOrdPurcUser, ({ carOrderNo, purcUserId }, caller) => {
  const order = orderOf(carOrderNo, caller)
  // The order keeps the member's carUsrId, not the id from the request. Id and name are written
  // together so that they can't name two different people.
  const { carUsrId: purcPersonId, name: purcerNickNm } = memberOf(purcUserId, caller)
  Object.assign(order, { purcPersonId, purcerNickNm })
})
answer(updateOrdPurcOperator, ({ carOrderNo, purcOperatorUserId }, caller) => {
  orderOf(carOrderNo, caller).purcOperator = memberOf(purcOperatorUserId, caller).name
})
answer(updateOrdSellOperator, ({ carOrderNo, sellOperatorUserId }, caller) => {
  // The operator is kept on the sale inside the order, so there must be a sale before anybody can
  // be assigned.
  const sale = orderOf(carOrderNo, caller).sale ?? refuse('车辆尚未出售')
  sale.sellOperator = memberOf(sellOperatorUserId, caller).name
})
answer(updateOrdBookUser, ({ carOrderNo, bookSellerUserId }, caller) => {
  // The member is looked up before the order is touched: a refusal here leaves order and pre-sale
  // as they were.
  const seller = { bookSellerUserId, bookSellerNm: memberOf(bookSellerUserId, caller).name }
  const order = Object.assign(orderOf(carOrderNo, caller), seller)
  // The pre-sale holds its own copy of the seller and has to follow the order. An order without
  // one is fine; then only the order changes.
  const preSale = preSales.get(order.carBookOrdNo ?? '')
  if (preSale) Object.assign(preSale, seller)
})
answer(recheckAssign, ({ carOrderNo, recheckPersonId }, caller) => {
  const recheckPersonNm = memberOf(recheckPersonId, caller).name
  Object.assign(orderOf(carOrderNo, caller), { recheckPersonId, recheckPersonNm })
})

answer(carBookAssignSeller, ({ carBookOrdNo, carUsrId }, caller) => {
  const preSale = preSaleOf(carBookOrdNo, caller)
  // Runs ahead of the write, so a pre-sale that it refuses keeps its seller.
  checkBooked(preSale)
  Object.assign(preSale, { sellerUserId: carUsrId, sellerName: memberOf(carUsrId, caller).name })
})

answer(updatePurc, ({ carCtrlOrdNo, purcUserId }, caller) => {
  const purchase = groupPurchaseOf(carCtrlOrdNo, caller)
  const { carUsrId: purcPersonId, name: purcerNickNm } = memberOf(purcUserId, caller)
  Object.assign(purchase.form, { purchaser: purcPersonId, purcPerson: purcerNickNm })
  // The cars of a group purchase carry the purchaser under other field names than the form does.
  // Both are set from the same member, whose lookup comes before either write.
  for (const order of ordersOf(purchase)) Object.assign(order, { purcPersonId, purcerNickNm })
})
