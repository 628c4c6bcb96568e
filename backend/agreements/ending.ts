/*
 * Works out which contracts of an order an agreement can end and which have been ended already.
 * Contracts from the order's own records and those from signed agreements are brought into one
 * shape, marked '1' while valid or '0' once ended, and joined in one list. The lookup by id
 * searches that same list, so it accepts nothing that the list doesn't offer.
 */
import type { SignerLink } from '@/api/orderRecord'
import { contractFor } from '@/dict/contractTypes'
import { signersOf } from '../cars/contractRecords'
import { endable } from '../cars/contracts'
import type { Order } from '../cars/record'
import { type Agreement, signedAgreements, type SignedContract } from './store'

interface Signed extends Pick<SignedContract, 'contractId' | 'contractName' | 'signSuccTime'> {
  signers: SignerLink[]
  documentUrl?: string
}

const asContract = ({ contractId, contractName, signSuccTime, signers, documentUrl }: Signed): SignedContract => ({
  contractId,
  contractName,
  signerList: signers.map(({ authName }) => authName),
  signSuccTime,
  contractPath: documentUrl,
  validFlg: '1',
})

const ofOrder = (order: Order) =>
  endable(order).map(({ contractId, contractName, contractBusiType, contractOssUrl, signSuccTime }) =>
    asContract({
      contractId: contractId!,
      contractName: contractName!,
      signSuccTime,
      signers: signersOf(order, contractBusiType),
      documentUrl: contractOssUrl,
    }),
  )

/** Nobody is named to sign a paper that comes signed. */
const ofAgreement = (order: Order) => (agreement: Agreement) =>
  asContract({
    ...agreement,
    signers: agreement.signers.length ? agreement.signers : signersOf(order, contractFor.purchase),
  })

/** A change that was carried out can't be taken back like this. */
const isEndable = ({ contractBusiType: type }: Agreement) =>
  type !== contractFor.ending && type !== contractFor.newPrice

/**
 * An agreement ends one contract at most, and `?? []` makes flatMap drop those that end none.
 */
export const endedContracts = (order: Order) => signedAgreements(order).flatMap(({ ended }) => ended ?? [])

/** The contracts of an order that an agreement can end, and those that one has ended. */
export function terminableContracts(order: Order): SignedContract[] {
  // The flag is set on copies, so the contract kept in the agreement stays as it was.
  const over = endedContracts(order).map((contract) => ({ ...contract, validFlg: '0' }))
  // A contract may come from the order or an agreement and also be among the ended ones. Matching
  // by id drops the valid copy, which leaves the one marked '0'.
  const isOver = ({ contractId }: SignedContract) => over.some((contract) => contract.contractId === contractId)
  const agreed = signedAgreements(order).filter(isEndable).map(ofAgreement(order))
  return [...[...ofOrder(order), ...agreed].filter((contract) => !isOver(contract)), ...over]
}

/**
 * An ended contract is found in the list but fails on its flag, so its id gives undefined just as
 * an unknown id does.
 */
export const validContract = (order: Order, id?: string) =>
  terminableContracts(order).find(({ contractId, validFlg }) => contractId === id && validFlg === '1')
