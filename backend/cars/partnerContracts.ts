import type { ContractSigner } from '@/api/agreement'
import type { PartnerContractForm } from '@/api/partnerContract'
import { refuse } from '../core/answer'
import { readGroups } from '../core/files'
import { newNumber } from '../core/records'
import { newSigner } from '../core/signing'
import { flows } from '../core/workflow'
import { contractAddress } from '../documents/contracts'
import { contractTemplates } from '../sample/dictionaries'
import type { AppliedContract } from './appliedContracts'
import type { Partner } from './partnership'
import type { Order } from './record'

/** The contracts between the partners of cars. */
export const partnerContracts = () => flows.filter(({ type }) => type === '340')

export const signersOf = (people: Pick<ContractSigner, 'signName' | 'name'>[]) =>
  people.map(({ signName, name }) =>
    newSigner({ signerType: 'COP_SIGN', signerTypeName: signName, authName: name, smsFlag: true }),
  )

export const asSigners = (partners: Partner[]) =>
  partners.map(({ name }, place) => ({ signName: `合伙人${place + 1}`, name }))

/** Makes the contract that was applied for. If its template names nobody to sign, all partners do. */
export function drawUp({ partnership }: Order, form: PartnerContractForm): AppliedContract {
  const { signMethod, templateCode, contractFormParms, signerList, contractSignFileDtoList } = form
  const partners = partnership?.partners.filter(({ isCancelled }) => !isCancelled) ?? []
  if (!partners.length) refuse('该车辆没有合伙人')
  if (signMethod === 'OFFLINE') {
    const kvrsFileRespVos = readGroups(contractSignFileDtoList)
    return kvrsFileRespVos.length ? { signMethod, kvrsFileRespVos, signers: [] } : refuse('请上传合同文件')
  }
  const template = contractTemplates.get(templateCode ?? '')
  if (template?.contractBusiType !== '35') return refuse('请选择电子合同')
  if (signerList?.some(({ name, idCard }) => !name || !idCard)) refuse('请完善签约人信息')
  return {
    signMethod,
    templateCode,
    contractFormParms,
    contractName: template.templatename,
    documentUrl: contractAddress(newNumber('HT')),
    signers: signersOf(signerList?.length ? signerList : asSigners(partners)),
  }
}
