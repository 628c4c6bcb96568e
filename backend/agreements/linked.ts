import { wholeLink } from '../core/links'
import type { Application } from '../fees/applications'
import { agreementOf, agreements } from './store'

/** The agreement that an application for fees was made for, as the pages of the fees show it. */
export function linkedAgreement(application?: Application) {
  const flow = agreements().find(
    (one) => one.compId === application?.compId && agreementOf(one).contractId === application.replContractId,
  )
  if (!flow) return {}
  const { contractId, contractName, documentUrl } = agreementOf(flow)
  return {
    replContractId: contractId,
    replContractName: contractName,
    replContractPath: documentUrl && wholeLink(documentUrl),
  }
}
