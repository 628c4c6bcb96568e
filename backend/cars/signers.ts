import type { ContractSigner } from '@/api/agreement'
import { refuse } from '../core/answer'
import { templateSigners } from '../sample/forms'

export const slotsOf = (templateCode: string) => templateSigners.get(templateCode)?.signers ?? []

const isComplete = ({ name, idCard, phone, legalPhone }: ContractSigner) =>
  Boolean(name && idCard && (phone || legalPhone))

/** Refuses a contract unless all whom its template asks for are there to sign. */
export function checkSigners(templateCode: string, signers: ContractSigner[]) {
  const isNamed = ({ signKey }: ContractSigner) => signers.some((signer) => signer.signKey === signKey)
  if (!slotsOf(templateCode).every(isNamed) || !signers.every(isComplete)) refuse('请完善签约人信息')
}
