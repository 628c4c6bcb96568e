import { getInfoMngApp, getRouters, queryConfigList, userCompInfoQuery } from '@/api/company'
import { countRead } from '@/api/message'
import { answer, Reply } from './core/answer'
import { menuOf } from './sample/menu'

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
}))

answer(getRouters, (_, { company }) => menuOf(company.productCode))
answer(getInfoMngApp, (_, { user }) => new Reply({ permissions: user.mngPermissions }))
answer(queryConfigList, (_, { company }) =>
  Object.entries(company.config).map(([typNm, configVal]) => ({ typNm, configVal })),
)
answer(countRead, () => 0)
