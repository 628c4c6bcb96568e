import { at } from '@/dict/orderStatus'
import { type AppliedContract, submission } from '../cars/appliedContracts'
import { asSigners, signersOf } from '../cars/partnerContracts'
import type { ShownOrder } from '../cars/shown'
import { orders } from '../cars/store'
import type { FlowType, State } from '../core/workflow'
import { contractAddress } from '../documents/contracts'
import { paper } from './photos'

function contractFor({ carOrderNo, ordSts, copartnerSts }: ShownOrder): AppliedContract {
  if (copartnerSts === 'COPARTNER_DONE') return { signMethod: 'OFFLINE', signers: [], kvrsFileRespVos: [paper('174')] }
  const signers = signersOf(asSigners(orders.get(carOrderNo)!.partnership!.partners))
  return {
    signMethod: 'ONLINE',
    templateCode: 'M3501',
    contractName: '合伙购车协议',
    documentUrl: contractAddress(`HT${carOrderNo}`),
    signers: ordSts === at.done ? signers.map((signer) => ({ ...signer, signStatus: 'S' })) : signers,
    isCancelled: copartnerSts === 'COPARTNER_CANCEL',
  }
}

/** How the approvals stand by the status of the car; the others have been given. */
const states: Record<string, State> = { '07': 'TO_AUDIT', 10: 'F' }

/** Each car whose partners are agreed on has a contract between them: the further the car, the further its contract. */
export const samplePartnerContracts: FlowType['samples'] = {
  state: ({ ordSts, copartnerSts }) =>
    ['NO_COPARTNER', 'COPARTNER_AUDIT'].includes(copartnerSts) ? undefined : (states[ordSts] ?? 'S'),
  record: (car) => submission(car, contractFor(car)),
}
