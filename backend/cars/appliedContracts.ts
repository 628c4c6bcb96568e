import type { AgreementForm, SignMethod } from '@/api/agreement'
import type { SignerLink } from '@/api/orderRecord'
import type { FileRecord } from '@/api/files'
import { refuse } from '../core/answer'
import { readGroups } from '../core/files'
import { withWholeLinks } from '../core/links'
import { allOwn, newNumber } from '../core/records'
import type { Caller } from '../core/sessions'
import { summary } from '../core/summary'
import { now } from '../core/time'
import { dropFlows, type Flow, flows, type State } from '../core/workflow'
import { contractAddress } from '../documents/contracts'
import { contractTemplates } from '../sample/dictionaries'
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

interface Asked extends Pick<AppliedContract, 'signMethod' | 'templateCode' | 'contractFormParms'> {
  /** which templates will do */
  kind: string
  /** the contract on paper */
  paper?: FileRecord[]
  /** who signs one that isn't on paper */
  signers: () => SignerLink[]
}

/** Makes the contract that is applied for. */
export function drawUpContract({
  kind,
  paper,
  signers,
  signMethod,
  templateCode = '',
  ...asked
}: Asked): AppliedContract {
  if (signMethod === 'OFFLINE') {
    const kvrsFileRespVos = readGroups(paper)
    return kvrsFileRespVos.length ? { signMethod, kvrsFileRespVos, signers: [] } : refuse('请上传合同文件')
  }
  const template = contractTemplates.get(templateCode)
  if (template?.contractBusiType !== kind) return refuse('请选择电子合同')
  return {
    signMethod,
    templateCode,
    contractFormParms: asked.contractFormParms,
    contractName: template.templatename,
    documentUrl: contractAddress(newNumber('HT')),
    signers: signers(),
  }
}

export const contractOf = <T extends AppliedContract>({ record }: Flow) => record.contract as T

/** What the approver is told, with the contract. `terms` are what it changes. */
export const submission = (car: Parameters<typeof cardOf>[0], contract: AppliedContract, terms?: string) => ({
  ...cardOf(car),
  taskSummarize: summary(contract.contractName ?? '线下签约', terms),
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

const unapproved: Partial<Record<State, string>> = {
  TO_AUDIT: 'SIGN_TO_AUDIT',
  F: 'SIGN_AUDIT_REFUSE',
  BACK: 'SIGN_AUDIT_REFUSE',
  C: 'SIGN_CANCEL',
}

const approved = { P: 'SIGNING', S: 'SIGN_FIN', CANCEL: 'SIGN_CANCEL' }

/** The same with the approval before it. */
export const signingState = (flow: Flow) => unapproved[flow.state] ?? approved[signingStatus(flow)!]

/** The contracts among these that their signers may open. */
export const inSigning = (contracts: Flow[]) =>
  contracts
    .filter((flow) => ['SIGNING', 'SIGN_FIN'].includes(signingState(flow)))
    .map(contractOf)
    .map((contract) => ({ ...contract, contractName: contract.contractName!, onSigned: () => undefined }))

/** Ends those among these contracts that aren't signed yet, and their approvals. */
export function endOpen(contracts: Flow[]) {
  for (const flow of contracts) if (signingStatus(flow) === 'P') contractOf(flow).isCancelled = true
  dropFlows((flow) => contracts.includes(flow))
}

/** A contract with its approval, as its page reads it. */
export function shownContract(flow: Flow) {
  const { signers, documentUrl, ...contract } = withWholeLinks(contractOf(flow))
  return {
    ...contract,
    ordTaskId: flow.ordTaskId,
    carBookOrdContSignStatus: signingState(flow),
    contractPath: documentUrl,
    signerUrlList: signers,
    procInsId: flow.procInsId,
  }
}

/** A contract that waits for its signatures, by the task of its approval. */
export function contractInSigning(ordTaskId: string, caller: Caller) {
  const isIt = (flow: Flow) => flow.ordTaskId === ordTaskId && Boolean(flow.record.contract)
  const flow = allOwn(flows, caller).find(isIt) ?? refuse('合同不存在')
  return signingStatus(flow) === 'P' ? contractOf(flow) : refuse('合同当前状态不支持该操作')
}

/** Puts the signed paper in the place of all signatures. */
export function signWithPaper(ordTaskId: string, sent: FileRecord[], caller: Caller) {
  const contract = contractInSigning(ordTaskId, caller)
  if (contract.isOnlineOnly) refuse('该合同仅支持电子签约')
  const kvrsFileRespVos = readGroups(sent)
  if (!kvrsFileRespVos.length) refuse('请上传合同文件')
  for (const signer of contract.signers) signer.signStatus = 'S'
  Object.assign(contract, { kvrsFileRespVos, signSuccTime: now() })
}
