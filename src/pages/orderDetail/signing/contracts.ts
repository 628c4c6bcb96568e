/*
 * Describes the sale, deposit and purchase contracts of an order in one common shape. The
 * functions of each part take the order and its configuration and tell when the contract is shown,
 * when it is still open, whether a message may be sent, and how photos of a paper copy are
 * submitted. Separately, the contract that is being signed by link is looked up from the order's
 * status and signing method.
 */
import { buyContractPaperAgain } from '@/api/orderContract'
import type { OrderConfig } from '@/api/orderConfig'
import type { OrderRecord } from '@/api/orderRecord'
import { buyContractPaper } from '@/api/purchase'
import { sellContractPaper } from '@/api/sale'
import type { FileRecord } from '@/api/files'
import { contractFor, type ContractType } from '@/dict/contractTypes'
import { fileTypes } from '@/dict/fileTypes'
import { at, isAt } from '@/dict/orderStatus'
import { buys, sells } from '@/store/orderRights'
import { contractOf } from '../order/facts'

type Config = Partial<OrderConfig>

/** A contract of an order, and when what of it is shown. */
export interface ContractPart {
  contractTyp: ContractType
  /** properties of `sign-contract` that never change */
  fixed: { title: string; fileType: string; paperName: string; hint?: string; signer?: string }
  /**
   * Test the result for truth only: the chained conditions can hand on a flag or undefined instead
   * of a boolean.
   */
  informs: (order: OrderRecord, config: Config) => unknown
  /** it is still to be signed */
  open: (order: OrderRecord, config: Config) => unknown
  maySend: (config: Config) => boolean
  /**
   * The deposit leaves this out, so a caller must cope with its absence.
   */
  onlyPaper?: (order: OrderRecord) => boolean
  sendPaper: (order: OrderRecord, kvrsFileDtoList: FileRecord[]) => Promise<unknown>
}

/**
 * A contract that has no record yet counts as unsigned, because undefined is not 'S'.
 */
const isSigned = (order: OrderRecord, type: ContractType) => contractOf(order, type)?.contractStatus === 'S'

const withBuyer = {
  hint: '请联系购车人完成电子签约或线下签约并在后续的流程中上传纸质合同照片',
  signer: '购车人',
}
/**
 * Binds the contract type first, so that the sale and the deposit share one request and differ in
 * that type alone.
 */
const sendSalePaper =
  (contractTyp: ContractType): ContractPart['sendPaper'] =>
  ({ carOrderNo }, kvrsFileDtoList) =>
    sellContractPaper({ carOrderNo, contractTyp, kvrsFileDtoList })

/**
 * Both the order and the configuration must ask for a deposit contract; either one alone is not
 * enough.
 */
const hasDeposit = ({ sellDepositContractFlg }: OrderRecord, { signSellDepositFlg }: Config) =>
  sellDepositContractFlg && signSellDepositFlg

export const sale: ContractPart = {
  contractTyp: contractFor.sale,
  fixed: {
    ...withBuyer,
    title: '购车人签约信息-销售全款合同',
    fileType: fileTypes.saleContract,
    paperName: '销售全款合同(购车人)',
  },
  informs: (order, config) => isAt(order, at.selling, at.done) && sells(config, 'sellTotalSign:car'),
  // Being shown outlasts being open: a signed sale is still shown at the done status, but nothing
  // remains to sign. While selling, a contract with status 'P' stays open unless the order has car
  // files.
  open: (order, config) =>
    isAt(order, at.selling) &&
    sells(config, 'sellTotalSign:car') &&
    !order.carFiles &&
    !isSigned(order, contractFor.sale),
  maySend: (config) => sells(config, 'other:totalContract:sendSms'),
  onlyPaper: ({ sellSignMethod }) => sellSignMethod === 'OFFLINE',
  sendPaper: sendSalePaper(contractFor.sale),
}

export const deposit: ContractPart = {
  contractTyp: contractFor.saleDeposit,
  fixed: {
    ...withBuyer,
    title: '购车人签约信息-销售定金合同',
    fileType: fileTypes.depositContract,
    paperName: '销售定金合同(购车人)',
  },
  informs: (order, config) =>
    isAt(order, at.selling, at.done) && sells(config, 'sellTotalSign:car') && hasDeposit(order, config),
  open: (order, config) =>
    isAt(order, at.selling) &&
    sells(config, 'sellEarnestSign:car') &&
    hasDeposit(order, config) &&
    !isSigned(order, contractFor.saleDeposit),
  maySend: (config) => sells(config, 'other:earnestContract:sendSms'),
  sendPaper: sendSalePaper(contractFor.saleDeposit),
}

export const purchase: ContractPart = {
  contractTyp: contractFor.purchase,
  fixed: { title: '售车人签约信息', fileType: fileTypes.purchaseContract, paperName: '车辆采购合同(售车人)' },
  informs: (order, config) =>
    isAt(order, at.purchaseSigning, at.paying, at.toSell, at.selling, at.consignmentSettling, at.done) &&
    buys(config, 'viewSellPerson:recInfo:contract'),
  // Open in either of two cases: at purchase signing while the order is not in purchase, or at
  // whatever status once the delegate flag is set.
  open: (order) => (isAt(order, at.purchaseSigning) && !order.isInPurchase) || order.delegateContractFlg,
  maySend: () => true,
  onlyPaper: ({ purcSignMethod }) => purcSignMethod === 'OFFLINE',
  // The status at the time of sending picks the endpoint, so the order passed in must be current.
  // Neither request names a contract type, unlike those for a sale.
  sendPaper: (order, kvrsFileDtoList) =>
    (isAt(order, at.consignmentSettling) ? buyContractPaperAgain : buyContractPaper)({
      carOrderNo: order.carOrderNo,
      kvrsFileDtoList,
    }),
}

/**
 * The constant assertion keeps the method names literal, so that they can index an order with its
 * type checked.
 */
const signings = [
  { status: at.purchaseSigning, title: '采购签约详情', type: contractFor.purchase, method: 'purcSignMethod' },
  { status: at.selling, title: '销售签约详情', type: contractFor.sale, method: 'sellSignMethod' },
] as const

/** The contract that is being signed by link, for the list of those who have signed it. */
export function signingNow(order: OrderRecord) {
  // An order at the selling status with 'ONLINE' as its sale method finds the sale entry; with
  // 'OFFLINE' it finds none, and the result is undefined.
  const signing = signings.find(({ status, method }) => status === order.ordSts && order[method] === 'ONLINE')
  const contractInfo = signing && contractOf(order, signing.type)
  // A contract without a signing link counts as not being signed. Where there is a link, an entry
  // was found, so its title can be read.
  return contractInfo?.smsSignUrl ? { title: signing!.title, contractInfo } : undefined
}
