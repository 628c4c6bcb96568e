import { buyContractPaperAgain } from '@/api/orderContract'
import type { OrderConfig } from '@/api/orderConfig'
import type { OrderRecord } from '@/api/orderRecord'
import { buyContractPaper } from '@/api/purchase'
import { sellContractPaper } from '@/api/sale'
import type { FileRecord } from '@/api/files'
import { fileTypes } from '@/dict/fileTypes'
import { buys, sells } from '@/store/orderRights'
import { contractOf, isAt } from '../order/facts'

type Config = Partial<OrderConfig>

/** A contract of an order, and when what of it is shown. */
export interface ContractPart {
  contractTyp: string
  /** properties of `sign-contract` that never change */
  fixed: { title: string; fileType: string; paperName: string; hint?: string; signer?: string }
  informs: (order: OrderRecord, config: Config) => unknown
  /** it is still to be signed */
  open: (order: OrderRecord, config: Config) => unknown
  maySend: (config: Config) => boolean
  onlyPaper?: (order: OrderRecord) => boolean
  sendPaper: (order: OrderRecord, kvrsFileDtoList: FileRecord[]) => Promise<unknown>
}

const isSigned = (order: OrderRecord, type: string) => contractOf(order, type)?.contractStatus === 'S'

const withBuyer = {
  hint: '请联系购车人完成电子签约或线下签约并在后续的流程中上传纸质合同照片',
  signer: '购车人',
}
const sendSalePaper =
  (contractTyp: string): ContractPart['sendPaper'] =>
  ({ carOrderNo }, kvrsFileDtoList) =>
    sellContractPaper({ carOrderNo, contractTyp, kvrsFileDtoList })

const hasDeposit = ({ sellDepositContractFlg }: OrderRecord, { signSellDepositFlg }: Config) =>
  sellDepositContractFlg && signSellDepositFlg

export const sale: ContractPart = {
  contractTyp: '04',
  fixed: {
    ...withBuyer,
    title: '购车人签约信息-销售全款合同',
    fileType: fileTypes.saleContract,
    paperName: '销售全款合同(购车人)',
  },
  informs: (order, config) => isAt(order, '10', '14') && sells(config, 'sellTotalSign:car'),
  open: (order, config) =>
    isAt(order, '10') && sells(config, 'sellTotalSign:car') && !order.carFiles && !isSigned(order, '04'),
  maySend: (config) => sells(config, 'other:totalContract:sendSms'),
  onlyPaper: ({ sellSignMethod }) => sellSignMethod === 'OFFLINE',
  sendPaper: sendSalePaper('04'),
}

export const deposit: ContractPart = {
  contractTyp: '041',
  fixed: {
    ...withBuyer,
    title: '购车人签约信息-销售定金合同',
    fileType: fileTypes.depositContract,
    paperName: '销售定金合同(购车人)',
  },
  informs: (order, config) =>
    isAt(order, '10', '14') && sells(config, 'sellTotalSign:car') && hasDeposit(order, config),
  open: (order, config) =>
    isAt(order, '10') && sells(config, 'sellEarnestSign:car') && hasDeposit(order, config) && !isSigned(order, '041'),
  maySend: (config) => sells(config, 'other:earnestContract:sendSms'),
  sendPaper: sendSalePaper('041'),
}

export const purchase: ContractPart = {
  contractTyp: '03',
  fixed: { title: '售车人签约信息', fileType: fileTypes.purchaseContract, paperName: '车辆采购合同(售车人)' },
  informs: (order, config) =>
    isAt(order, '061', '07', '09', '10', '101', '14') && buys(config, 'viewSellPerson:recInfo:contract'),
  open: (order) => (isAt(order, '061') && !order.isInPurchase) || order.delegateContractFlg,
  maySend: () => true,
  onlyPaper: ({ purcSignMethod }) => purcSignMethod === 'OFFLINE',
  sendPaper: (order, kvrsFileDtoList) =>
    (isAt(order, '101') ? buyContractPaperAgain : buyContractPaper)({ carOrderNo: order.carOrderNo, kvrsFileDtoList }),
}

const signings = [
  { at: '061', title: '采购签约详情', type: '03', method: 'purcSignMethod' },
  { at: '10', title: '销售签约详情', type: '04', method: 'sellSignMethod' },
] as const

/** The contract that is being signed by link, for the list of those who have signed it. */
export function signingNow(order: OrderRecord) {
  const signing = signings.find(({ at, method }) => at === order.ordSts && order[method] === 'ONLINE')
  const contractInfo = signing && contractOf(order, signing.type)
  return contractInfo?.smsSignUrl ? { title: signing!.title, contractInfo } : undefined
}
