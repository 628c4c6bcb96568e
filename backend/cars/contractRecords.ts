import type { ContractSigner } from '@/api/agreement'
import type { StoredFile } from '@/api/files'
import type { SignerLink } from '@/api/orderRecord'
import { contractFor, contractNames, type ContractType } from '@/dict/contractTypes'
import { at } from '@/dict/orderStatus'
import { refuse } from '../core/answer'
import { newNumber } from '../core/records'
import { linksFor, newSigner } from '../core/signing'
import { now } from '../core/time'
import { contractAddress } from '../documents/contracts'
import { companies } from '../sample/people'
import type { Contract, Order } from './record'

// What a contract of an order is: who signs it, and its paper. What signing it does stands in `contracts`.

type Party = Pick<SignerLink, 'signerType' | 'signerTypeName' | 'smsFlag'> & {
  name: (order: Order) => string | undefined
}

const company = ({ compId }: Order) => companies.get(compId)!.name

// Outside parties get their link by text message.
const seller: Party = {
  signerType: 'SELLER_SIGN',
  signerTypeName: '售车人',
  smsFlag: true,
  name: ({ carSellerName }) => carSellerName,
}
const buyer: Party = {
  signerType: 'BUYER_SIGN',
  signerTypeName: '买车人',
  smsFlag: true,
  name: ({ sale }) => sale?.carBuyerName,
}
const dealer: Party = { signerType: 'COMP_SIGN', signerTypeName: '经销商', name: company }
const trader: Party = { signerType: 'MERC_SIGN', signerTypeName: '车商', name: company }
const salesperson: Party = {
  signerType: 'MERC_SELLER_SIGN',
  signerTypeName: '销售员',
  name: ({ sale }) => sale?.sellerNickNm,
}

/** The contracts of an order, with the file type of their paper. */
const kinds: Partial<Record<ContractType, { fileType?: string; parties: Party[] }>> = {
  [contractFor.jointPurchase]: { parties: [trader] },
  [contractFor.purchase]: { fileType: '113', parties: [seller, dealer] },
  [contractFor.sale]: { fileType: '115', parties: [buyer, dealer] },
  [contractFor.saleDeposit]: { fileType: '1151', parties: [buyer, salesperson] },
}

export const kindOf = (type: ContractType) => kinds[type] ?? refuse('合同类型不存在')

/** At the end of a consignment its contract is signed once more. */
export const settles = ({ ordSts }: Order, type: ContractType) =>
  ordSts === at.consignmentSettling && type === contractFor.purchase

/** Who signs a contract of an order, each with his link: the other party first, then the company. */
export const signersOf = (order: Order, type: ContractType) =>
  kindOf(type).parties.map(({ name, ...party }) => newSigner({ ...party, authName: name(order) ?? '' }))

/** Draws up a contract of an order. Whoever else its template asks for signs after the other party. */
export function newContract(order: Order, contractBusiType: ContractType, others?: ContractSigner[] | null): Contract {
  const signers = signersOf(order, contractBusiType).toSpliced(1, 0, ...linksFor(others ?? []))
  // A consignment is settled with the consignor alone.
  const signerUrlList = settles(order, contractBusiType) ? signers.slice(0, 1) : signers
  const [first] = signerUrlList
  return {
    contractBusiType,
    contractName: contractNames[contractBusiType]!,
    contractStatus: 'P',
    [first!.smsFlag ? 'smsSignUrl' : 'channelSignUrl']: first!.signSealUrl,
    signerUrlList,
  }
}

/** What a contract is once all have signed it. */
export function signed(contract: Contract): Contract {
  const { contractId = newNumber('HT') } = contract
  return {
    ...contract,
    contractId,
    contractStatus: 'S',
    contractOssUrl: contractAddress(contractId),
    signSuccTime: now(),
    signerUrlList: contract.signerUrlList?.map((signer) => ({ ...signer, signStatus: 'S' })),
  }
}

/** All others have signed by link. The company comes last. */
export function isLeftToCompany({ contractInfoList }: Order, type: ContractType) {
  const contract = contractInfoList.find(({ contractBusiType }) => contractBusiType === type)
  const others = contract?.signerUrlList?.slice(0, -1) ?? []
  return others.length > 0 && others.every(({ signStatus }) => signStatus === 'S')
}

/** A contract whose signatures are on paper. */
export const paperContract = (type: ContractType): Contract => ({
  ...signed({ contractBusiType: type, contractName: contractNames[type]! }),
  contractOssUrl: undefined,
})

/** Keeps the files of a contract on paper. */
export function addPaper(order: Order, type: ContractType, files: StoredFile[]) {
  const group = { fileType: kindOf(type).fileType!, filePathVoList: files }
  order.contractOfflineFiles = [...(order.contractOfflineFiles ?? []), group]
  if (type === contractFor.purchase) order.purcSignMethod = 'OFFLINE'
  if (type === contractFor.sale) order.sale!.sellSignMethod = 'OFFLINE'
}
