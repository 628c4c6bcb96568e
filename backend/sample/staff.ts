import type { DepartmentNode } from '@/api/role'
import type { StaffMember } from '@/api/staff'
import { type Owned, Records } from '../core/records'
import { departments } from './dictionaries'

type Branch = [id: string, below?: Branch[]]

const named = ([id, below = []]: Branch): DepartmentNode => ({
  id,
  label: departments.get(id)!.deptName,
  children: below.map(named),
})

/** The companies as the tops of their departments. */
export const departmentTrees: Record<string, DepartmentNode[]> = {
  C1001: [
    {
      id: 'D1',
      label: '安行名车',
      children: ([['D10', [['D11']]], ['D12'], ['D13'], ['D14'], ['D15'], ['D16']] satisfies Branch[]).map(named),
    },
  ],
  C1002: [{ id: 'D2', label: '顺驰二手车', children: ([['D20'], ['D21']] satisfies Branch[]).map(named) }],
}

export interface Member extends StaffMember, Owned {
  idCard?: string
  remark?: string
  roleIds: string[]
}

/** The role that goes with a department. */
const roleOf: Record<string, string> = { D10: '102', D11: '102', D12: '103', D14: '104', D15: '103', D21: '202' }

/** The roles of those who manage a company. */
export const managerRoles = ['101', '201']

export const sellerRole = '103'

/** The role of whoever joins a company by himself. */
export const usualRoles: Record<string, string> = { C1001: '102', C1002: '202' }

const member = (compId: string, deptId: string, number: number, name: string): Member => ({
  compId,
  carUsrId: `U${number}`,
  name,
  phone: `138000000${String(number).padStart(2, '0')}`,
  idCard: `31011519${80 + (number % 19)}0612${String(number * 7).padStart(4, '0')}`,
  deptId,
  roleIds: [roleOf[deptId] ?? []].flat(),
})

/** Everybody who works for a company. Whoever has left belongs to none, though old records still name him. */
export const staff = new Records<Member>('carUsrId', () => [
  { ...member('C1001', 'D10', 1, '陈立'), roleIds: ['101'] },
  member('C1001', 'D11', 2, '王一帆'),
  { ...member('C1002', 'D20', 3, '沈佳'), roleIds: ['201'] },
  member('C1001', 'D10', 11, '周敏'),
  member('C1001', 'D11', 12, '刘志远'),
  member('C1001', 'D11', 13, '许嘉欣'),
  member('C1001', 'D11', 14, '欧阳明德'),
  member('C1001', 'D12', 15, '何静'),
  member('C1001', 'D12', 16, '赵天宇'),
  member('C1001', 'D12', 17, '孙倩'),
  member('C1001', 'D12', 18, '蒋文涛'),
  member('C1001', 'D13', 19, '丁大勇'),
  member('C1001', 'D13', 20, '魏强'),
  member('C1001', 'D14', 21, '方雅琴'),
  member('C1001', 'D14', 22, '罗秀兰'),
  member('C1001', 'D15', 23, '唐俊'),
  member('C1001', 'D15', 24, '叶思雨'),
  member('C1001', 'D15', 25, '马晓东'),
  member('C1001', 'D16', 26, '高翔'),
  { ...member('C1001', 'D16', 27, '邓丽娜'), phone: '' },
  member('C1002', 'D21', 31, '吴海波'),
  { ...member('C1002', 'D21', 32, '顾婷'), roleIds: ['202', '203'], remark: '兼管门店收银' },
])
