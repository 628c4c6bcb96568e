import type { OrderContract, SignerLink } from '@/api/orderRecord'
import type { FileRecord, SentFileRecord, StoredFile } from '@/utils/files/fileGroups'
import { refuse } from '../core/answer'
import { readGroups } from '../core/files'
import { newNumber } from '../core/records'
import { newSigner } from '../core/signing'
import { contractAddress } from '../documents/contracts'
import { companies } from '../sample/people'
import { goOn, isSigned } from './moves'
import type { Order } from './record'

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

/** Draws up a contract of an order; each signer gets his link. */
export function newContract(order: Order, contractBusiType: string): OrderContract {
  const { name: contractName, parties } = kindOf(contractBusiType)
  // A consignment is settled with the consignor alone.
  const signing = settles(order, contractBusiType) ? [seller] : parties
  const signerUrlList = signing.map(({ name, ...party }) => newSigner({ ...party, authName: name(order) ?? '' }))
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
export const signed = (contract: OrderContract): OrderContract => ({
  ...contract,
  contractStatus: 'S',
  contractOssUrl: contractAddress(newNumber('HT')),
  signerUrlList: contract.signerUrlList?.map((signer) => ({ ...signer, signStatus: 'S' })),
})

/** Which contracts are signed in a status. */
const waiting: Record<string, string[]> = { '05': ['01'], '061': ['03'], 10: ['04', '041'], 101: ['03'] }

/** Puts a contract in the place of one that hasn't been signed; refuses it out of turn. */
export function putContract(order: Order, contract: OrderContract) {
  const { contractBusiType: type } = contract
  if (!waiting[order.ordSts]?.includes(type)) refuse('订单当前状态不支持该操作')
  if (settles(order, type) ? order.sale!.delegateSigned : isSigned(order, type)) refuse('合同已签署')
  const isReplaced = (other: OrderContract) => other.contractBusiType === type && other.contractStatus !== 'S'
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

interface Renewal {
  isOnline: boolean
  templateCode?: string
  /** photos of a signed paper */
  papers: FileRecord[]
  /** it is signed once more although it has been signed */
  isSignedAnew: boolean
}

/** Papers are what the form says. An electronic contract that was signed holds until the form asks for another. */
export function renewContract(order: Order, type: string, { isOnline, templateCode, papers, isSignedAnew }: Renewal) {
  const isPaper = ({ fileType }: FileRecord) => fileType === kindOf(type).fileType
  const wasOnPaper = order.contractOfflineFiles?.some(isPaper)
  if (isOnline && !wasOnPaper && isSigned(order, type) && !isSignedAnew) return

  order.contractInfoList = order.contractInfoList.filter(({ contractBusiType }) => contractBusiType !== type)
  order.contractOfflineFiles = order.contractOfflineFiles?.filter((group) => !isPaper(group))
  const files = papers.flatMap(({ filePathVoList }) => filePathVoList)
  if (isOnline && templateCode) order.contractInfoList.push(newContract(order, type))
  else if (files.length) {
    order.contractInfoList.push(paperContract(type))
    addPaper(order, type, files)
  }
}

/** Signs a contract with the photos of its paper. */
export function signOnPaper(order: Order, type: string, sent: SentFileRecord[]) {
  const files = readGroups(sent).flatMap(({ filePathVoList }) => filePathVoList)
  if (!files.length) refuse('请上传合同文件')
  putContract(order, paperContract(type))
  addPaper(order, type, files)
  contractSigned(order, type)
}
