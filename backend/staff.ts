import { deptTreeQuery, type DepartmentNode } from '@/api/role'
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
import { answer, refuse } from './core/answer'
import { pageOf, Records } from './core/records'
import { orders } from './sample/orders'
import { departmentTrees, staff } from './sample/staff'

answer(deptTreeQuery, (_, { company }) => departmentTrees[company.id] ?? [])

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

const memberOf = (id: string) => staff.get(id) ?? refuse('员工不存在')
const orderOf = (carOrderNo: string) => orders.get(carOrderNo) ?? refuse('订单不存在')

answer(updateOrdPurcUser, ({ carOrderNo, purcUserId }) => {
  const { carUsrId: purcPersonId, name: purcerNickNm } = memberOf(purcUserId)
  Object.assign(orderOf(carOrderNo), { purcPersonId, purcerNickNm })
})
answer(updateOrdPurcOperator, ({ carOrderNo, purcOperatorUserId }) => {
  Object.assign(orderOf(carOrderNo), { purcOperator: memberOf(purcOperatorUserId).name })
})
answer(updateOrdSellOperator, ({ carOrderNo, sellOperatorUserId }) => {
  Object.assign(orderOf(carOrderNo), { sellOperator: memberOf(sellOperatorUserId).name })
})
answer(updateOrdBookUser, ({ carOrderNo, bookSellerUserId }) => {
  Object.assign(orderOf(carOrderNo), { bookSellerUserId, bookSellerNm: memberOf(bookSellerUserId).name })
})
answer(recheckAssign, ({ carOrderNo, recheckPersonId }) => {
  Object.assign(orderOf(carOrderNo), { recheckPersonId, recheckPersonNm: memberOf(recheckPersonId).name })
})

/** Who got a group purchase or a pre-sale, by its number. */
export const assignments = new Records<{ orderNo: string; carUsrId: string }>('orderNo')

const assign = (orderNo: string, id: string) =>
  void assignments.add({ orderNo: orderNo || refuse('订单不存在'), carUsrId: memberOf(id).carUsrId })

answer(updatePurc, ({ carCtrlOrdNo, purcUserId }) => assign(carCtrlOrdNo, purcUserId))
answer(carBookAssignSeller, ({ carBookOrdNo, carUsrId }) => assign(carBookOrdNo, carUsrId))
