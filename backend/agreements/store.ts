import type { AgreementForm, SupplementaryContract, TerminableContract } from '@/api/agreement'
import type { OrderKey } from '@/api/order'
import { approvals } from '@/dict/approval'
import { contractFor, type ContractType } from '@/dict/contractTypes'
import { at } from '@/dict/orderStatus'
import { type AppliedContract, contractOf, signingStatus } from '../cars/appliedContracts'
import type { Order } from '../cars/record'
import { reached } from '../cars/status'
import { flows } from '../core/workflow'

/** A signed contract that can be ended, with its document. */
export type SignedContract = TerminableContract & { contractPath?: string }

type Kept = 'signerList' | 'replSignerList' | 'uptPurcPrice' | 'uptPurcPayPriceFlg' | 'uptPurcPriceReason'

/** What is agreed about an order after it was made. */
export interface Agreement
  extends AppliedContract, Pick<AgreementForm, Kept>, Pick<SupplementaryContract, 'purcPrice'> {
  contractId: string
  contractName: string
  contractBusiType: ContractType
  /** the contract that it ends */
  ended?: SignedContract
  terminateReason?: string
}

/** What is agreed on the deposit of a pre-purchase has an approval of its own. */
export const approvalOf = (type: ContractType) =>
  type === contractFor.purchaseDeposit ? approvals.purchaseDeposit : approvals.agreement

export const agreements = () =>
  flows.filter(({ type }) => type === approvals.agreement || type === approvals.purchaseDeposit)
export const agreementOf = contractOf<Agreement>

export const agreementsOf = ({ carOrderNo }: OrderKey) =>
  agreements().filter(({ record }) => record.carOrderNo === carOrderNo)

export const signedAgreements = (order: OrderKey) =>
  agreementsOf(order)
    .filter((flow) => signingStatus(flow) === 'S')
    .map(agreementOf)

/** Contracts of a cancelled order can still be ended. */
export const takesAgreements = (order: Pick<Order, 'ordSts'>) =>
  reached(order, at.purchaseSigning) || order.ordSts === at.cancelled
