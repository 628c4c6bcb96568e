/*
 * Answers what the app asks about the signed-in user and company: profile, menu, settings, the
 * companies to switch between and the ring setting. Most answers are read from the session's user
 * and company; switching opens a new session.
 */
import {
  compBindList,
  compSwitch,
  getInfoMngApp,
  getRouters,
  queryConfigList,
  ringSwitchDetail,
  ringSwitchSet,
  userCompInfoQuery,
  type ProductCode,
} from '@/api/company'
import { answer, refuse } from './core/answer'
import { openSession } from './core/sessions'
import { menuOf } from './sample/menu'
import { companies } from './sample/people'
import { roles } from './sample/roles'
import { staff } from './sample/staff'

answer(userCompInfoQuery, (_, { user, company }) => ({
  carMercNm: user.name,
  compPhone: company.phone,
  compId: company.id,
  compLogoUrl: '',
  compShortName: company.shortName,
  compName: company.name,
  avatar: '',
  carMercType: company.type,
  productCode: company.productCode,
  mngFlg: user.manager ? 'Y' : '',
  carUsrId: user.id,
  deptId: user.deptId,
  mobileNo: user.phone,
  permissions: user.permissions,
  roleList: user.roles,
}))

answer(getRouters, (_, { user, company }) => {
  // A user without a staff entry holds no roles, and role ids that no longer exist drop out.
  const held = staff.get(user.id)?.roleIds.flatMap((id) => roles.get(id) ?? []) ?? []
  const granted = held.filter(({ status }) => status === '0').flatMap(({ menuIds }) => menuIds)
  // Managers see every entry, others just the paths granted by roles with status "0". A group
  // stays in the answer even when none of its children are left.
  return menuOf(company.productCode).map(({ children }) => ({
    children: children.filter(({ path }) => user.manager || granted.includes(path)),
  }))
})
answer(getInfoMngApp, (_, { user }) => ({ permissions: user.mngPermissions }))
answer(queryConfigList, (_, { company }) =>
  Object.entries(company.config).map(([typNm, configVal]) => ({ typNm, configVal })),
)

const editions: Record<ProductCode, string> = { STD: '标准版', PRO: '专业版', CKA: '定制版' }

answer(compBindList, (_, { user }) => ({
  mercCompRspVoList: user.compIds.map((compId) => {
    // Relies on each company id of a user being present in companies; an unknown one would throw
    // here.
    const { shortName, productCode } = companies.get(compId)!
    return { compId, shortNameWithProduct: `${shortName}（${editions[productCode]}）` }
  }),
}))

answer(compSwitch, ({ compId }, { user }) => {
  // Membership is checked before the session is opened, since compId comes from the request.
  if (!user.compIds.includes(compId)) refuse('您不属于该企业')
  return openSession(user, false, compId)
})

// Until the user has saved a choice, the ring counts as switched on.
answer(ringSwitchDetail, (_, { user }) => user.ringSwitch ?? { configValue: 'Y' as const })

answer(ringSwitchSet, ({ configValue }, { user }) => {
  // Stored on the user, not the company, so the choice stays the same after switching companies.
  user.ringSwitch = { id: `R${user.id}`, configValue }
})
