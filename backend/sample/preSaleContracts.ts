/*
 * Draws up a row of contracts for the pre-sale YS1001 and takes each through its approval at a set
 * time in the past. sign does both and returns the contract, so that signPreSales can still change
 * its signers or cancel it. The pre-sale must already be in its store.
 */
import type { PreSaleContractForm } from '@/api/preSaleContract'
import type { AuditFlag } from '@/api/workflow'
import { contractFor } from '@/dict/contractTypes'
import { callerOf } from '../core/sessions'
import { dayIn, hoursAgo } from '../core/time'
import { applyFor, drawUp } from '../preSales/contracts'
import { preSales } from '../preSales/store'
import { endApproval } from './agreements'
import { papersAs } from './photos'

const preSale = () => preSales.get('YS1001')!

/**
 * Without a result the approval stays open, as in the last call of signPreSales. The form is
 * spread last, so it can replace even the ONLINE method.
 */
function sign(hours: number, result?: AuditFlag, form: Partial<PreSaleContractForm> = {}) {
  const { carBookOrdNo, name } = preSale()
  const usual = {
    carBookOrdNo,
    name,
    traderId: 'T101',
    contractBusiType: contractFor.preSale,
    templateCode: 'M3401',
  } as const
  const contract = drawUp({ ...usual, signMethod: 'ONLINE', ...form })
  hoursAgo(hours, () => {
    const flow = applyFor(preSale(), contract, callerOf('U1'))
    if (result) endApproval(flow, result)
  })
  return contract
}

/** Contracts in every state with the buyer of one pre-sale. */
export function signPreSales() {
  sign(70, 'S', { signMethod: 'OFFLINE', bookSignFileDtoList: papersAs({ 420: '113' }) })
  sign(60, 'F')
  sign(50, 'C')
  sign(40, 'S').signers[0]!.signStatus = 'S'
  sign(30, 'S').isCancelled = true
  sign(20, 'S', { contractFormParms: { deliveryDate: dayIn(10) } })
  sign(2)
}
