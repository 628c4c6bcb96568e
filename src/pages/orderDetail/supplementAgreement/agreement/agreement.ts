import { type AgreementForm, qryCompReplContract } from '@/api/agreement'
import { contractFor, type ContractType } from '@/dict/contractTypes'
import { at } from '@/dict/orderStatus'
import type { Codes } from '@/dict/types'
import { emptyTexts } from '@/utils/emptyTexts'

/** An agreement as it is filled in; its signers come with its template. */
export type Agreement = Omit<AgreementForm, 'signerList' | 'replSignerList'>

type Kind = Pick<Agreement, 'contractBusiType'>
export const endsContract = ({ contractBusiType }: Kind) => contractBusiType === contractFor.ending
export const changesPrice = ({ contractBusiType }: Kind) => contractBusiType === contractFor.newPrice
/** Such a one has no paper that could be signed. */
export const isOnlineOnly = (agreement: Kind) => endsContract(agreement) || changesPrice(agreement)

/** The deposit of a pre-purchase is agreed on without method and template. */
export const depositTypes: Codes = { [contractFor.purchaseDeposit]: '预采定金协议' }

export const newAgreement = (carOrderNo: string, isDeposit: boolean): Agreement => ({
  ...emptyTexts(['templateCode', 'toTerminateContractId', 'contractName']),
  carOrderNo,
  // None until the user has chosen.
  contractBusiType: (isDeposit ? contractFor.purchaseDeposit : '') as ContractType,
  contractFormParms: '',
  uptPurcPayPriceFlg: 'Y',
})

/** What can be agreed on an order. Once that is cancelled, its contracts can only be ended. */
export async function readTypes(carOrderNo: string, ordSts?: string): Promise<Codes> {
  const types = await qryCompReplContract({ carOrderNo })
  const offered = types.filter((type) => ordSts !== at.cancelled || endsContract(type))
  return Object.fromEntries(offered.map((type) => [type.contractBusiType, type.contractBusiTypeName]))
}
