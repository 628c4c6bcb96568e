import type { CodeOf } from './statuses'

/** What an application for fees is about (`sceneTyp`), where it is more than fees of cars or of the company's day. */
export const feesFor = {
  groupPurchase: 'CAR_CTRL',
  partnerShare: 'INNER_COP',
  partnerSettlement: 'COP_SETTLE',
  workOrder: 'ORD_MAINTAIN',
} as const
export type FeeScene = CodeOf<typeof feesFor>

/** What the kind of an application settles before anything is entered. */
export interface FeeKind {
  /** "any" can be added and removed, "own" ones merely changed for others, and "fixed" ones not even that */
  cars: 'any' | 'own' | 'fixed'
  /** code of its one fee */
  feeCode?: string
  /** that fee is there from the beginning, and stays */
  keepsFee?: boolean
  /** it begins with whom the company usually pays; otherwise the user has to choose somebody */
  paysUsualPayee: boolean
}

const ordinary: FeeKind = { cars: 'any', paysUsualPayee: true }
const ofAgreement: FeeKind = { cars: 'own', paysUsualPayee: true }
const deposit: FeeKind = { cars: 'fixed', feeCode: 'PAY_29', keepsFee: true, paysUsualPayee: false }

const kinds: { [scene in FeeScene]: FeeKind } = {
  CAR_CTRL: { cars: 'fixed', paysUsualPayee: true },
  INNER_COP: { cars: 'fixed', feeCode: 'HC_PAY_33', paysUsualPayee: false },
  COP_SETTLE: { cars: 'fixed', feeCode: 'HC_PAY_31', paysUsualPayee: false },
  ORD_MAINTAIN: ordinary,
}

interface Application {
  sceneTyp?: FeeScene
  /** of a deposit that is paid before a car is bought */
  bizType?: 'PREPURC_DEPOSIT'
  replContractTaskId?: string
}

/** A fee that the kind of its application settles. */
export const isSettled = ({ feeCode }: { feeCode?: string }) =>
  [deposit, ...Object.values(kinds)].some((kind) => kind.feeCode && kind.feeCode === feeCode)

export function kindOf({ sceneTyp, bizType, replContractTaskId }: Application): FeeKind {
  if (bizType === 'PREPURC_DEPOSIT') return deposit
  return (sceneTyp && kinds[sceneTyp]) || (replContractTaskId ? ofAgreement : ordinary)
}
