/*
 * Ties signing flows to pre-sales by number alone. applyFor writes the pre-sale's carBookOrdNo
 * into the record of the flow it starts, and contractsOf finds the flows again by it, so the
 * pre-sale itself holds no list of contracts. drawUp and applyFor don't look at the status; that
 * is left to checkRuns, which has to be called before them.
 */
import type { PreSaleContractForm } from '@/api/preSaleContract'
import { type AppliedContract, drawUpContract, endOpen, submission } from '../cars/appliedContracts'
import { refuse } from '../core/answer'
import type { Caller } from '../core/sessions'
import { newSigner } from '../core/signing'
import { flows, startFlow } from '../core/workflow'
import { carOf } from './cars'
import { statusOf } from './state'
import type { PreSale } from './store'

const approval = '430'

/** The contracts with the buyers of pre-sales. */
export const preSaleContracts = () => flows.filter(({ type }) => type === approval)

export const contractsOf = ({ carBookOrdNo }: Pick<PreSale, 'carBookOrdNo'>) =>
  preSaleContracts().filter(({ record }) => record.carBookOrdNo === carBookOrdNo)

/** Nobody signs for a pre-sale that is over, or for a car that it doesn't keep any more. */
export const endContracts = (preSale: PreSale) => endOpen(contractsOf(preSale))

/**
 * The derived status counts, not the stored one: a pre-sale stored as BOOKED whose cancellation is
 * still running reads as CANCEL_AUDIT and is refused.
 */
export function checkRuns(preSale: PreSale) {
  if (!['BOOKED', 'SELLING'].includes(statusOf(preSale))) refuse('预售单当前状态不支持签约')
}

export function drawUp(form: PreSaleContractForm) {
  const { name, bookSignFileDtoList: paper } = form
  if (!name) refuse('请输入姓名')
  const buyer = newSigner({ signerType: 'BUYER_SIGN', signerTypeName: '购车人', authName: name, smsFlag: true })
  return drawUpContract({ ...form, kind: '34', paper, signers: () => [buyer] })
}

/**
 * carBookOrdNo comes after the spread, so it wins over a field of that name in the submission.
 */
export const applyFor = (preSale: PreSale, contract: AppliedContract, caller: Caller) =>
  startFlow(approval, caller, { ...submission(carOf(preSale), contract), carBookOrdNo: preSale.carBookOrdNo })
