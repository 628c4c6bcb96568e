/*
 * Shows a dealer's qualification and takes its first submission or a later change. Each handler
 * works on the record that qualificationOf gives for the caller, and authStatus and incomeStatus
 * decide which of the two submissions is open.
 */
import { carInfQuery, certCarInf, certCarInfModifi, UsrInfoQry } from '@/api/qualification'
import { answer, refuse } from './core/answer'
import { wholeLink } from './core/links'
import { only } from './core/records'
import { applyWith, lookAt, qualificationOf } from './dealers/qualifications'
import { contractAddress } from './documents/contracts'

answer(UsrInfoQry, (_, caller) =>
  only(lookAt(qualificationOf(caller)), 'authStatus', 'incomeStatus', 'incomeFailedMsg'),
)

answer(carInfQuery, (_, caller) => {
  const { authStatus: status, record } = qualificationOf(caller)
  // Only status 2 has an agreement to link to; otherwise the path is empty.
  const authContractPath = status === '2' ? wholeLink(contractAddress(`ZZ-${caller.company.id}.pdf`)) : ''
  return { ...record, status, authContractPath }
})

answer(certCarInf, (form, caller) => {
  const qualification = qualificationOf(caller)
  // Open at 0 and 3 only, so a dealer at 2 has to use certCarInfModifi.
  if (!['0', '3'].includes(qualification.authStatus)) refuse('当前状态不支持提交资质信息')
  return { signUrl: wholeLink(applyWith(qualification, form)) }
})

answer(certCarInfModifi, (form, caller) => {
  const qualification = qualificationOf(caller)
  const { authStatus, incomeStatus, record } = qualification
  if (authStatus !== '2' || !['03', '04'].includes(incomeStatus)) refuse('当前状态不支持修改资质信息')
  // Compared before applyWith gets the form, while the record still holds the earlier name.
  const isRenamed = record.mercInfoDto?.carMercNm !== form.mercInfoDto.carMercNm
  const link = applyWith(qualification, form)
  // 02 is neither of the two values let in above, so another change is refused as long as it
  // stands.
  qualification.incomeStatus = '02'
  // The agreement names the dealer, so that another name needs another one.
  return { signUrl: isRenamed ? wholeLink(link) : '' }
})
