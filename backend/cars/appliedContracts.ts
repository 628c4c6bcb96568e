import type { AgreementForm, SignMethod } from '@/api/agreement'
import type { SignerLink } from '@/api/orderRecord'
import type { FileRecord } from '@/utils/files/fileGroups'
import { refuse } from '../core/answer'
import { allOwn } from '../core/records'
import type { Caller } from '../core/sessions'
import { type Flow, flows } from '../core/workflow'
import { cardOf } from './shown'

/** A contract that is applied for and approved before it is signed. Its approval keeps it. */
export interface AppliedContract extends Pick<AgreementForm, 'templateCode' | 'contractFormParms'> {
  signMethod: SignMethod
  contractName?: string
  documentUrl?: string
  /** none where the paper had been signed before */
  signers: SignerLink[]
  /** the signed paper */
  kvrsFileRespVos?: FileRecord[]
  /** paper won't do */
  isOnlineOnly?: boolean
  signSuccTime?: string
  isCancelled?: boolean
}

export const contractOf = <T extends AppliedContract>({ record }: Flow) => record.contract as T

/** What the approver is told, with the contract. */
export const submission = (car: Parameters<typeof cardOf>[0], contract: AppliedContract) => ({
  ...cardOf(car),
  taskSummarize: contract.contractName ?? '线下签约',
  replContFlag: 'Y',
  contract,
})

/** "P" while it is being signed, "S" signed, "CANCEL" cancelled; none before it has been approved. */
export function signingStatus(flow: Flow) {
  const { signers, kvrsFileRespVos, isCancelled } = contractOf(flow)
  if (flow.state !== 'S') return undefined
  if (isCancelled) return 'CANCEL'
  return kvrsFileRespVos?.length || signers.every(({ signStatus }) => signStatus === 'S') ? 'S' : 'P'
}

/** A contract that waits for its signatures, by the task of its approval. */
export function contractInSigning(ordTaskId: string, caller: Caller) {
  const isIt = (flow: Flow) => flow.ordTaskId === ordTaskId && Boolean(flow.record.contract)
  const flow = allOwn(flows, caller).find(isIt) ?? refuse('合同不存在')
  return signingStatus(flow) === 'P' ? contractOf(flow) : refuse('合同当前状态不支持该操作')
}
