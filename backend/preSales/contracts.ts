import type { PreSaleContractForm } from '@/api/preSaleContract'
import { type AppliedContract, drawUpContract, submission } from '../cars/appliedContracts'
import { refuse } from '../core/answer'
import type { Caller } from '../core/sessions'
import { newSigner } from '../core/signing'
import { flows, startFlow } from '../core/workflow'
import { carOf } from './cancelling'
import type { PreSale } from './store'

const approval = '430'

/** The contracts with the buyers of pre-sales. */
export const preSaleContracts = () => flows.filter(({ type }) => type === approval)

export function drawUp(form: PreSaleContractForm) {
  const { name, bookSignFileDtoList: paper } = form
  if (!name) refuse('请输入姓名')
  const buyer = newSigner({ signerType: 'BUYER_SIGN', signerTypeName: '购车人', authName: name, smsFlag: true })
  return drawUpContract({ ...form, kind: '34', paper, signers: () => [buyer] })
}

export const applyFor = (preSale: PreSale, contract: AppliedContract, caller: Caller) =>
  startFlow(approval, caller, { ...submission(carOf(preSale), contract), carBookOrdNo: preSale.carBookOrdNo })
