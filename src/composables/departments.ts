import type { DepartmentName, DepartmentNode } from '@/api/role'
import { getStorage, setStorage } from '@/platform/storage'

export interface Department extends DepartmentNode {
  /** the departments above it, from the top down */
  parent: DepartmentName[]
}

/** All departments of a tree, each followed by those below it. */
export const flatten = (tree: DepartmentNode[], parent: DepartmentName[] = []): Department[] =>
  tree.flatMap((node) => {
    const { id, label, children } = node
    return [{ ...node, parent }, ...flatten(children ?? [], [...parent, { id, label }])]
  })

/** Ids come as numbers from the back end and as texts from addresses. */
export const findDepartment = (departments: Department[], id: unknown) =>
  departments.find((department) => String(department.id) === String(id))

export const fullDeptName = (department?: Department) =>
  department ? [...department.parent, department].map(({ label }) => label).join('/') : ''

const key = 'lastSelectedList'

/** Departments that the user has chosen before, the latest first. */
export const lastSelected = () => (getStorage(key) ?? []) as DepartmentName[]

export const rememberSelected = ({ id, label }: DepartmentName) =>
  setStorage(key, [{ id, label }, ...lastSelected().filter((department) => department.id !== id)])
