/*
 * Turns partners or named people into signers and draws up the contract between the partners of a
 * car. drawUp checks that the car has partners, then passes the form on to drawUpContract together
 * with a function that yields the signers.
 */
import type { ContractSigner } from '@/api/agreement'
import type { PartnerContractForm } from '@/api/partnerContract'
import { approvals } from '@/dict/approval'
import { refuse } from '../core/answer'
import { newSigner } from '../core/signing'
import { flows } from '../core/workflow'
import { drawUpContract } from './appliedContracts'
import { type Partner, standingPartners } from './partnership'
import type { Order } from './record'

/** The contracts between the partners of cars. */
export const partnerContracts = () => flows.filter(({ type }) => type === approvals.partnerContract)

export const signersOf = (people: Pick<ContractSigner, 'signName' | 'name'>[]) =>
  people.map(({ signName, name }) =>
    newSigner({ signerType: 'COP_SIGN', signerTypeName: signName, authName: name, smsFlag: true }),
  )

/**
 * Partners are numbered from 1 in list order, so two of them sign as 合伙人1 and 合伙人2.
 */
export const asSigners = (partners: Partner[]) =>
  partners.map(({ name }, place) => ({ signName: `合伙人${place + 1}`, name }))

/** Makes the contract that was applied for. If its template names nobody to sign, all partners do. */
export function drawUp({ partnership }: Order, form: PartnerContractForm) {
  // Partners who left don't count, and a cancelled partnership has none, so both cases can end in
  // the refusal below.
  const { signerList, contractSignFileDtoList: paper } = form
  const partners = partnership && !partnership.cancelledAt ? standingPartners(partnership) : []
  if (!partners.length) refuse('该车辆没有合伙人')
  return drawUpContract({
    ...form,
    kind: '35',
    paper,
    // Runs only when it is called, so incomplete signers are refused then and not before. One
    // listed person without a name or idCard is enough.
    signers() {
      if (signerList?.some(({ name, idCard }) => !name || !idCard)) refuse('请完善签约人信息')
      return signersOf(signerList?.length ? signerList : asSigners(partners))
    },
  })
}
