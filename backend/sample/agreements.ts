/*
 * Gives some sample orders agreements in different states of approval and signing. They are made
 * by the same functions that drawing up, applying and deciding use elsewhere, so contracts and
 * workflows fit together. The central step is agree, which draws up a contract, marks its signing,
 * applies for approval in the past and, if asked, has it decided. The orders and pre-purchases
 * must be in place beforehand.
 */
import type { AgreementForm } from '@/api/agreement'
import type { AuditFlag } from '@/api/workflow'
import { contractFor, type ContractType } from '@/dict/contractTypes'
import { applyFor, drawUp } from '../agreements/drawUp'
import { terminableContracts } from '../agreements/ending'
import { recordedSigners } from '../agreements/signers'
import { slotsOf } from '../cars/signers'
import type { Order } from '../cars/record'
import { orders } from '../cars/store'
import { decide, withdraw } from '../core/decisions'
import { callerOf } from '../core/sessions'
import { dayIn, hoursAgo } from '../core/time'
import { type Flow, waitingStep } from '../core/workflow'
import { applyForFees } from '../fees/submission'
import { feesOfCars } from './feeApplications'
import { paper } from './photos'
import { prePurchases } from './prePurchases'

const guarantor = { name: '周海涛', idCard: '310104197906180035', phone: '13916620418' }

/**
 * Every slot of the template is filled with the same guarantor, whose data overrides what the slot
 * holds.
 */
const electronic = (order: Order, contractBusiType: ContractType, templateCode: string): Partial<AgreementForm> => ({
  contractBusiType,
  templateCode,
  signMethod: 'ONLINE',
  contractFormParms: templateCode === 'M2102' ? { guarantee: '车况', guaranteeEnd: dayIn(365) } : '',
  signerList: slotsOf(templateCode).map((slot) => ({ ...slot, ...guarantor, cerType: 'IDCARD' })),
  replSignerList: recordedSigners(order, templateCode),
})

/**
 * 'C' withdraws the whole flow at once. Any other flag is given to one waiting step after another
 * until none is left, so the loop relies on decide moving the flow on. U1 decides every step.
 */
export function endApproval(flow: Flow, auditFlag: AuditFlag) {
  const manager = callerOf('U1')
  const auditOpinion = auditFlag === 'S' ? '同意' : '约定内容不完整，请修改后重新提交'
  if (auditFlag === 'C') withdraw(flow.procInsId, manager)
  else
    for (let step = waitingStep(flow); step; step = waitingStep(flow))
      decide(step.flowTaskId, manager, { auditFlag, auditOpinion })
}

/** How its approval has ended, if it has, and what became of the signing. */
type Fate = [result?: AuditFlag, signing?: 'S' | 'CANCEL']

/**
 * With no fate the approval stays open; ['S'] is approved but unsigned, and ['S', 'S'] is approved
 * and signed by all.
 */
function agree(order: Order, hours: number, form: Partial<AgreementForm>, [result, signing]: Fate = []) {
  const { carOrderNo, purcPersonId } = order
  const { contractBusiType = contractFor.purchaseDeposit } = form
  // The form is spread last, so its signers replace the empty lists. An empty form yields an
  // agreement on the purchase deposit.
  const contract = drawUp(order, { carOrderNo, contractBusiType, signerList: [], replSignerList: [], ...form })
  contract.isCancelled = signing === 'CANCEL'
  if (signing === 'S') for (const signer of contract.signers) signer.signStatus = 'S'
  hoursAgo(hours, () => {
    // The order's purchaser applies, not the manager who decides.
    const flow = applyFor(order, contract, callerOf(purcPersonId))
    if (result) endApproval(flow, result)
    contract.signSuccTime = flow.endTime
  })
  return contract
}

const orderWith = (ending: string) => orders.find(({ carOrderNo }) => carOrderNo.endsWith(ending))!

/** Agreements in every state on one car in stock. */
function agreeOnEverything(order: Order) {
  const { purcPrice } = order
  const onPaper = { signMethod: 'OFFLINE', contractBusiType: contractFor.custody } as const
  const custody = agree(order, 140, onPaper, ['S'])
  custody.kvrsFileRespVos = [{ ...paper('113'), fileType: '421' }]
  // Its id and name are kept because the parking fee below refers to this approved and signed
  // contract.
  const { contractId, contractName } = agree(order, 120, electronic(order, '21', 'M2101'), ['S', 'S'])
  agree(order, 110, electronic(order, '21', 'M2102'), ['F'])
  agree(order, 100, electronic(order, '22', 'M2201'), ['BACK'])
  agree(order, 90, onPaper, ['C'])
  agree(order, 72, electronic(order, '21', 'M2102'), ['S', 'CANCEL'])
  agree(order, 30, { ...electronic(order, '31', 'M3101'), uptPurcPrice: purcPrice - 3000, uptPurcPayPriceFlg: 'Y' }, [
    'S',
  ])
  agree(order, 4, electronic(order, '21', 'M2102'))

  // A fee of 600 on the same car, applied for 20 hours ago and so after the contract of 120 hours
  // ago that it names.
  const parking = { ...feesOfCars([order, ['130', 600]]), replContractId: contractId, replContractName: contractName }
  hoursAgo(20, () => applyForFees(parking, callerOf('U1')))
}

export function agreeOnOrders() {
  agreeOnEverything(orderWith('1029'))

  const bought = orderWith('1043')
  const lowered = electronic(bought, '31', 'M3101')
  const change = {
    uptPurcPrice: bought.purcPrice,
    uptPurcPayPriceFlg: 'Y',
    uptPurcPriceReason: '复检发现漆面修复',
  } as const
  // The price has already been lowered on the order, so a copy with the former one is used: if the
  // order says 100,000, the copy says 102,000 and the agreement leads back to 100,000. The stored
  // order keeps its price through the spread.
  agree({ ...bought, purcPrice: bought.purcPrice + 2000 }, 60, { ...lowered, ...change }, ['S', 'S'])
  // The order must have at least one contract that can be ended, as its id is read without a
  // check.
  const [purchase] = terminableContracts(bought)
  const ending = { toTerminateContractId: purchase!.contractId, terminateReason: '原车主信息有误，需重新签约' }
  agree(bought, 10, { ...electronic(bought, '14', 'M1401'), ...ending }, ['S'])

  // Needs two pre-purchases with stored orders. The first gets a signed, a cancelled and a waiting
  // agreement, the second one that is approved but unsigned.
  const [first, second] = [...prePurchases.values()].map(({ carOrderNo }) => orders.get(carOrderNo)!)
  agree(first!, 80, {}, ['S', 'S'])
  agree(first!, 50, {}, ['S', 'CANCEL'])
  agree(first!, 6, {})
  agree(second!, 26, {}, ['S'])
}
