import {
  compBindList,
  compSwitch,
  getInfoMngApp,
  getRouters,
  queryConfigList,
  ringSwitchDetail,
  ringSwitchSet,
  userCompInfoQuery,
  UsrInfoQry,
  type ProductCode,
} from '@/api/company'
import { answer, refuse } from './core/answer'
import { openSession } from './core/sessions'
import { menuOf } from './sample/menu'
import { companies } from './sample/people'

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

answer(getRouters, (_, { company }) => menuOf(company.productCode))
answer(getInfoMngApp, (_, { user }) => ({ permissions: user.mngPermissions }))
answer(queryConfigList, (_, { company }) =>
  Object.entries(company.config).map(([typNm, configVal]) => ({ typNm, configVal })),
)

const editions: Record<ProductCode, string> = { STD: '标准版', PRO: '专业版', CKA: '定制版' }

answer(compBindList, (_, { user }) => ({
  mercCompRspVoList: user.compIds.map((compId) => {
    const { shortName, productCode } = companies.get(compId)!
    return { compId, shortNameWithProduct: `${shortName}（${editions[productCode]}）` }
  }),
}))

answer(compSwitch, ({ compId }, { user }) => {
  if (!user.compIds.includes(compId)) refuse('您不属于该企业')
  return openSession(user, false, compId)
})

answer(UsrInfoQry, () => ({ authStatus: '2', incomeStatus: '01' }))

answer(ringSwitchDetail, (_, { user }) => user.ringSwitch ?? { configValue: 'Y' as const })

answer(ringSwitchSet, ({ configValue }, { user }) => {
  user.ringSwitch = { id: `R${user.id}`, configValue }
})
