import type { DepartmentNode } from '@/api/role'
import type { Caller } from '../core/sessions'
import { departmentTrees, staff } from '../sample/staff'
import type { Order } from './record'

const flat = (tree: DepartmentNode[]): DepartmentNode[] => tree.flatMap((node) => [node, ...flat(node.children ?? [])])

export const isOwnDepartment = (id: string, { company }: Caller) =>
  flat(departmentTrees[company.id] ?? []).some((node) => node.id === id)

const nameOf = (id?: string) => flat(Object.values(departmentTrees).flat()).find((node) => node.id === id)?.label
const departmentOf = (personId = '') => nameOf(staff.get(personId)?.deptId)

/** Of who has bought a car, of who sells it, and the one that is responsible for selling it. */
export const departmentsOf = ({ purcPersonId, sale, sellBelongDeptId }: Order) => ({
  deptName: departmentOf(purcPersonId),
  sellDeptName: departmentOf(sale?.sellPersonId),
  sellBelongDeptName: nameOf(sellBelongDeptId),
})
