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
import { pageOf } from './core/records'
import type { Context } from './core/sessions'
import { flows } from './core/workflow'
import { preSaleOf } from './preSale'
import { departmentTrees, memberOfCompany, staff } from './sample/staff'

const idsOf = ({ id, children = [] }: DepartmentNode): string[] => [id, ...children.flatMap(idsOf)]

/** A department with all below it. */
function idsBelow(tree: DepartmentNode[], id: string): string[] {
  const found = tree.find((node) => node.id === id)
  return found ? idsOf(found) : tree.flatMap(({ children = [] }) => idsBelow(children, id))
}

answer(getOperList, ({ nameAndPhone = '', deptId, ...range }, { company }) => {
  const wanted = deptId && idsBelow(departmentTrees[company.id] ?? [], deptId)
  const found = staff.filter(
    (member) =>
      member.compId === company.id &&
      `${member.name} ${member.phone}`.includes(nameAndPhone) &&
      (!wanted || wanted.includes(member.deptId)),
  )
  return pageOf(found, range).content
})

const memberOf = (id: string, { company }: Context) => memberOfCompany(id, company) ?? refuse('员工不存在')

answer(updateOrdPurcUser, ({ carOrderNo, purcUserId }, context) => {
  const order = orderOf(carOrderNo, context)
  const { carUsrId: purcPersonId, name: purcerNickNm } = memberOf(purcUserId, context)
  Object.assign(order, { purcPersonId, purcerNickNm })
})
answer(updateOrdPurcOperator, ({ carOrderNo, purcOperatorUserId }, context) => {
  orderOf(carOrderNo, context).purcOperator = memberOf(purcOperatorUserId, context).name
})
answer(updateOrdSellOperator, ({ carOrderNo, sellOperatorUserId }, context) => {
  const sale = orderOf(carOrderNo, context).sale ?? refuse('车辆尚未出售')
  sale.sellOperator = memberOf(sellOperatorUserId, context).name
})
answer(updateOrdBookUser, ({ carOrderNo, bookSellerUserId }, context) => {
  const bookSellerNm = memberOf(bookSellerUserId, context).name
  Object.assign(orderOf(carOrderNo, context), { bookSellerUserId, bookSellerNm })
})
answer(recheckAssign, ({ carOrderNo, recheckPersonId }, context) => {
  const recheckPersonNm = memberOf(recheckPersonId, context).name
  Object.assign(orderOf(carOrderNo, context), { recheckPersonId, recheckPersonNm })
})

/** The seller of a pre-sale is that of its car, once it has one. */
answer(carBookAssignSeller, ({ carBookOrdNo, carUsrId }, context) => {
  const preSale = preSaleOf(carBookOrdNo, context)
  const { carUsrId: bookSellerUserId, name: bookSellerNm } = memberOf(carUsrId, context)
  const record = preSale.carOrderNo ? orderOf(preSale.carOrderNo, context) : preSale
  Object.assign(record, { bookSellerUserId, bookSellerNm })
})

/** Group purchases are known by their approvals alone. */
answer(updatePurc, ({ carCtrlOrdNo, purcUserId }, context) => {
  const flow = flows.find(
    ({ type, compId, record }) => type === '220' && compId === context.company.id && record.carOrderNo === carCtrlOrdNo,
  )
  if (!flow) return refuse('集采单不存在')
  flow.record.purcerNickNm = memberOf(purcUserId, context).name
})
