import { contractFor, contractNames } from '@/dict/contractTypes'

/** What the companies may agree on about an order, the deposit of a pre-purchase among it. */
export const agreementTypes = [
  contractFor.purchaseSupplement,
  contractFor.newPrice,
  contractFor.ending,
  contractFor.custody,
  contractFor.purchaseDeposit,
].map((contractBusiType) => ({ contractBusiType, contractBusiTypeName: contractNames[contractBusiType]! }))
