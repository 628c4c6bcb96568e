import type { FileRecord } from './files'
import type { ContractSigner, SignMethod } from './agreement'
import type { BizContract, BizContractRow, ContractKey } from './bizContract'
import { endpoint, listEndpoint } from './endpoint'
import type { OrderKey, RemarkValues } from './order'
import type { ContractPreview } from './orderForm'

export interface PartnerContractForm extends OrderKey {
  contractBusiType: '35'
  signMethod: SignMethod
  templateCode?: string
  /** the template's further fields, as their form gave them */
  contractFormParms?: RemarkValues | ''
  /** the template's further signers; none on paper */
  signerList: ContractSigner[] | null
  /** the contract signed on paper, of file type "174" */
  contractSignFileDtoList?: FileRecord[]
}

export const qryBizContractList = listEndpoint<OrderKey & { contractBusiType: '35' }, BizContractRow>(
  'POST /kvrs/bizContract/qryBizContract/list',
)
export const replContractView = endpoint<PartnerContractForm, ContractPreview>(
  'POST /ord/copartner/copartnerContract/view',
)
export const bizContractApply = endpoint<PartnerContractForm>('POST /ord/copartner/copartnerContract/apply')
export const replContractQryDetail = endpoint<ContractKey, BizContract>(
  'POST /ord/copartner/copartnerContract/qryDetail',
)
export const replContractCancelSign = endpoint<ContractKey>('POST /kvrs/bizContract/bizCont/cancelSign')
/** Takes the signed paper of a partner contract or a supplementary agreement. */
export const replContractFielUpload = endpoint<ContractKey & { kvrsFileDtoList: FileRecord[] }>(
  'POST /kvrs/bizContract/bizCont/fielUpload',
)
