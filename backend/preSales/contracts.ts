import type { PreSaleContractForm } from '@/api/preSaleContract'
import { type AppliedContract, submission } from '../cars/appliedContracts'
import { refuse } from '../core/answer'
import { readGroups } from '../core/files'
import { newNumber } from '../core/records'
import type { Caller } from '../core/sessions'
import { newSigner } from '../core/signing'
import { flows, flowType, startFlow } from '../core/workflow'
import { contractAddress } from '../documents/contracts'
import { contractTemplates } from '../sample/dictionaries'
import { carOf } from './cancelling'
import type { PreSale } from './store'

const approval = '430'

flowType({ code: approval, sampleState: () => undefined })

/** The contracts with the buyers of pre-sales. */
export const preSaleContracts = () => flows.filter(({ type }) => type === approval)

/** Makes the contract that is applied for. */
export function drawUp(form: PreSaleContractForm): AppliedContract {
  const { name, signMethod, templateCode = '', contractFormParms } = form
  if (!name) refuse('请输入姓名')
  if (signMethod === 'OFFLINE') {
    const kvrsFileRespVos = readGroups(form.bookSignFileDtoList)
    return kvrsFileRespVos.length ? { signMethod, kvrsFileRespVos, signers: [] } : refuse('请上传合同文件')
  }
  const template = contractTemplates.get(templateCode)
  if (template?.contractBusiType !== '34') return refuse('请选择电子合同')
  return {
    signMethod,
    templateCode,
    contractFormParms,
    contractName: template.templatename,
    documentUrl: contractAddress(newNumber('HT')),
    signers: [newSigner({ signerType: 'BUYER_SIGN', signerTypeName: '购车人', authName: name, smsFlag: true })],
  }
}

export const applyFor = (preSale: PreSale, contract: AppliedContract, caller: Caller) =>
  startFlow(approval, caller, { ...submission(carOf(preSale), contract), carBookOrdNo: preSale.carBookOrdNo })
