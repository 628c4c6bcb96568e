/*
 * Defines the roles of the sample companies by what they lack. The company's edition selects a
 * menu, the named titles are taken out of it, and what remains becomes the menuIds of the role.
 * The resulting records are held under their roleId, which therefore has to be unique across
 * companies.
 */
import type { MenuEntry } from '@/api/company'
import type { RoleEntry } from '@/api/operator'
import type { Role } from '@/api/role'
import { type Owned, Records } from '../core/records'
import { menuOf } from './menu'

export type CompanyRole = Role & Owned & Pick<RoleEntry, 'roleType'>

const editions = { C1001: 'PRO', C1002: 'STD' }

/** A role that grants all entries of the menu but these, and the groups in which they are. */
function role(compId: keyof typeof editions, roleId: string, roleName: string, lacks = '', roleType = '04') {
  // Compares whole titles, so a misspelt one in lacks takes nothing away and silently grants the
  // entry.
  const isGranted = ({ meta }: MenuEntry) => !lacks.split(' ').includes(meta.title)
  const groups = menuOf(editions[compId]).flatMap(({ name, children }) => {
    const granted = children.filter(isGranted).map(({ path }) => path)
    // A group is listed by name ahead of the paths of its entries, and disappears once none of
    // them is granted.
    return granted.length ? [name, ...granted] : []
  })
  return { compId, roleId, roleName, roleType, status: '0', menuIds: ['app', ...groups] } satisfies CompanyRole
}

const money = '收款管理 付款管理 费用申请 记账管理 钱包 金融服务'
const cars = '车辆采购 车辆集采 快速录车 库存管理 预售单 预采单 批量出售 意向列表 以销定采 车辆评估 AI估值 维保查询'

/** Roles name what their holders find on home. */
export const roles = new Records<CompanyRole>('roleId', () => [
  role('C1001', '101', '管理员', '', '03'),
  role('C1001', '102', '采购员', '记账管理 钱包 金融服务', '03'),
  role('C1001', '103', '销售员', `车辆采购 车辆集采 预采单 ${money}`, '03'),
  role('C1001', '104', '财务专员', cars),
  { ...role('C1001', '105', '实习生', `${money} 批量出售`), status: '1' },
  role('C1002', '201', '管理员', '', '03'),
  role('C1002', '202', '店员', '账户管理 钱包'),
  role('C1002', '203', '财务专员', '签约管理 车辆评估 维保查询'),
])
