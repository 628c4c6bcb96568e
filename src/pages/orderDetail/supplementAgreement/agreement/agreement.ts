import { type AgreementForm, qryCompReplContract } from '@/api/agreement'
import type { Codes } from '@/dict/types'
import { emptyTexts } from '@/utils/emptyTexts'

/** An agreement as it is filled in; its signers come with its template. */
export type Agreement = Omit<AgreementForm, 'signerList' | 'replSignerList'>

type Kind = Pick<Agreement, 'contractBusiType'>
export const endsContract = ({ contractBusiType }: Kind) => contractBusiType === '14'
export const changesPrice = ({ contractBusiType }: Kind) => contractBusiType === '31'
/** Such a one has no paper that could be signed. */
export const isOnlineOnly = (agreement: Kind) => endsContract(agreement) || changesPrice(agreement)

/** The deposit of a pre-purchase is agreed on without method and template. */
const deposit = '39'
export const depositTypes: Codes = { [deposit]: '预采定金协议' }

export const newAgreement = (carOrderNo: string, isDeposit: boolean): Agreement => ({
  ...emptyTexts(['templateCode', 'toTerminateContractId', 'contractName']),
  carOrderNo,
  contractBusiType: isDeposit ? deposit : '',
  contractFormParms: '',
  uptPurcPayPriceFlg: 'Y',
})

/** What can be agreed on an order. Once that is cancelled, its contracts can only be ended. */
export async function readTypes(carOrderNo: string, ordSts?: string): Promise<Codes> {
  const types = await qryCompReplContract({ carOrderNo })
  const offered = types.filter((type) => ordSts !== '16' || endsContract(type))
  return Object.fromEntries(offered.map((type) => [type.contractBusiType, type.contractBusiTypeName]))
}
