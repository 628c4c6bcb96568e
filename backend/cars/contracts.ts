import type { ContractSigner } from '@/api/agreement'
import type { SignerLink } from '@/api/orderRecord'
import type { FileRecord, StoredFile } from '@/api/files'
import { refuse } from '../core/answer'
import { readGroups } from '../core/files'
import { newNumber } from '../core/records'
import { linksFor, newSigner } from '../core/signing'
import { now } from '../core/time'
import { contractAddress } from '../documents/contracts'
import { companies } from '../sample/people'
import { goOn, isSigned, mayMove, type Move, move } from './moves'
import type { Contract, Order } from './record'
import { reached } from './status'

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
const kinds: Record<string, { name: string; fileType?: string; parties: Party[] }> = {
  '01': { name: '车辆代采合同', parties: [trader] },
  '03': { name: '车辆采购合同', fileType: '113', parties: [seller, dealer] },
  '04': { name: '车辆销售合同', fileType: '115', parties: [buyer, dealer] },
  '041': { name: '车辆销售定金合同', fileType: '1151', parties: [buyer, salesperson] },
}

const kindOf = (type: string) => kinds[type] ?? refuse('合同类型不存在')

/** At the end of a consignment its contract is signed once more. */
const settles = ({ ordSts }: Order, type: string) => ordSts === '101' && type === '03'

/** Who signs a contract of an order, each with his link: the other party first, then the company. */
export const signersOf = (order: Order, type: string) =>
  kindOf(type).parties.map(({ name, ...party }) => newSigner({ ...party, authName: name(order) ?? '' }))

/** Draws up a contract of an order. Whoever else its template asks for signs after the other party. */
export function newContract(order: Order, contractBusiType: string, others?: ContractSigner[] | null): Contract {
  const { name: contractName } = kindOf(contractBusiType)
  const signers = signersOf(order, contractBusiType).toSpliced(1, 0, ...linksFor(others ?? []))
  // A consignment is settled with the consignor alone.
  const signerUrlList = settles(order, contractBusiType) ? signers.slice(0, 1) : signers
  const [first] = signerUrlList
  return {
    contractBusiType,
    contractName,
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

/** Which contracts are signed in a status. */
const waiting: Record<string, string[]> = { '05': ['01'], '061': ['03'], 10: ['04', '041'], 101: ['03'] }

/** Where a contract is signed that covers other cars too. */
function signedElsewhere(order: Order, type: string) {
  if (type === '03') return order.isInPurchase && '集采单'
  return order.sale?.carBatchSellNo && '批量出售单'
}

/** Puts a contract in the place of one that hasn't been signed; refuses it out of turn. */
export function putContract(order: Order, contract: Contract) {
  const { contractBusiType: type } = contract
  const place = signedElsewhere(order, type)
  if (place) refuse(`该车辆属于${place}，请在${place}中签约`)
  if (!waiting[order.ordSts]?.includes(type)) refuse('订单当前状态不支持该操作')
  if (settles(order, type) ? order.sale!.delegateSigned : isSigned(order, type)) refuse('合同已签署')
  const isReplaced = (other: Contract) => other.contractBusiType === type && other.contractStatus !== 'S'
  order.contractInfoList = [...order.contractInfoList.filter((other) => !isReplaced(other)), contract]
}

/** Brings an order on after the last signature of a contract. */
export function contractSigned(order: Order, type: string) {
  if (settles(order, type)) order.sale!.delegateSigned = true
  goOn(order)
}

/** A contract whose signatures are on paper. */
export const paperContract = (type: string) => signed({ contractBusiType: type, contractName: kindOf(type).name })

/** Keeps the files of a contract on paper. */
export function addPaper(order: Order, type: string, files: StoredFile[]) {
  const group = { fileType: kindOf(type).fileType!, filePathVoList: files }
  order.contractOfflineFiles = [...(order.contractOfflineFiles ?? []), group]
  if (type === '03') order.purcSignMethod = 'OFFLINE'
  if (type === '04') order.sale!.sellSignMethod = 'OFFLINE'
}

/** Takes the contract of a type out of an order, with its paper. */
function removeContract(order: Order, type: string) {
  const { fileType } = kindOf(type)
  order.contractInfoList = order.contractInfoList.filter(({ contractBusiType }) => contractBusiType !== type)
  order.contractOfflineFiles = order.contractOfflineFiles?.filter((group) => group.fileType !== fileType)
}

/** Puts a signed contract in the place of an older one; on paper it comes with its photos. */
export function replaceContract(order: Order, contract: Contract, paper: StoredFile[] = []) {
  removeContract(order, contract.contractBusiType)
  order.contractInfoList.push(contract)
  if (paper.length) addPaper(order, contract.contractBusiType, paper)
}

interface Renewal {
  isOnline: boolean
  templateCode?: string
  /** whom the template asks for besides the parties */
  others?: ContractSigner[] | null
  /** photos of a signed paper */
  papers: FileRecord[]
  /** it is signed once more although it has been signed */
  isSignedAnew: boolean
}

/** Papers are what the form says. An electronic contract that was signed holds until the form asks for another. */
export function renewContract(
  order: Order,
  type: string,
  { isOnline, templateCode, others, papers, isSignedAnew }: Renewal,
) {
  const wasOnPaper = order.contractOfflineFiles?.some(({ fileType }) => fileType === kindOf(type).fileType)
  if (isOnline && !wasOnPaper && isSigned(order, type) && !isSignedAnew) return

  const files = papers.flatMap(({ filePathVoList }) => filePathVoList)
  if (isOnline && templateCode) replaceContract(order, newContract(order, type, others))
  else if (files.length) replaceContract(order, paperContract(type), files)
  else removeContract(order, type)
}

/** Signs a contract with the photos of its paper. */
export function signOnPaper(order: Order, type: string, sent: FileRecord[]) {
  const files = readGroups(sent).flatMap(({ filePathVoList }) => filePathVoList)
  if (!files.length) refuse('请上传合同文件')
  putContract(order, paperContract(type))
  addPaper(order, type, files)
  contractSigned(order, type)
}

/** The contracts that can be ended, with what that does to their order. */
const endings: Record<string, Move | undefined> = {
  '03': 'endPurchaseContract',
  '04': 'endSaleContract',
  '041': undefined,
}

/** The signed contracts of an order that can be ended now. Nobody signs the paper of a quick sale anew. */
export const endable = (order: Order) =>
  order.contractInfoList.filter(({ contractBusiType: type, contractStatus }) => {
    if (contractStatus !== 'S' || !(type in endings) || signedElsewhere(order, type)) return false
    if (type === '04' && order.sale?.fastSellFlag) return false
    return !endings[type] || !reached(order, '00') || mayMove(order, endings[type])
  })

/** Ends a contract. Its order goes back to where it is signed, unless it has been cancelled. */
export function endContract(order: Order, { contractBusiType: type }: Contract) {
  removeContract(order, type)
  if (endings[type] && reached(order, '00')) move(order, endings[type])
}
