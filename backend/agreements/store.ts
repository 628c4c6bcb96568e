import type { AgreementForm, SupplementaryContract, TerminableContract } from '@/api/agreement'
import type { OrderKey } from '@/api/order'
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
  contractBusiType: string
  /** the contract that it ends */
  ended?: SignedContract
  terminateReason?: string
}

/** The types of agreement that do more than their text says. */
export const types = { ending: '14', price: '31', deposit: '39' }

/** The kinds of approval: of agreements, and of those on the deposit of a pre-purchase. */
export const approvals = { usual: '530', deposit: '510' }
export const approvalOf = (type: string) => (type === types.deposit ? approvals.deposit : approvals.usual)

export const agreements = () => flows.filter(({ type }) => Object.values(approvals).includes(type))
export const agreementOf = contractOf<Agreement>

export const agreementsOf = ({ carOrderNo }: OrderKey) =>
  agreements().filter(({ record }) => record.carOrderNo === carOrderNo)

export const signedAgreements = (order: OrderKey) =>
  agreementsOf(order)
    .filter((flow) => signingStatus(flow) === 'S')
    .map(agreementOf)

/** Contracts of a cancelled order can still be ended. */
export const takesAgreements = (order: Pick<Order, 'ordSts'>) => reached(order, '061') || order.ordSts === '16'
