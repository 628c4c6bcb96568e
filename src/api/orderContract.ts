import type { ContractType } from '@/dict/contractTypes'
import type { FileRecord } from './files'
import type { ContractSigner } from './agreement'
import { endpoint, optionalEndpoint } from './endpoint'
import type { OrderKey, RemarkValues } from './order'
import type { ContractPreview } from './orderForm'
import type { SignerLink } from './orderRecord'
import type { Seller } from './purchase'

/** How far the purchase contract of an order has come that is signed once more, electronically. */
export interface PurchaseResigning {
  /** "UNSUB" nothing submitted yet, "P" being signed, "TO_AUDIT" under approval, "S" done */
  replSignState: string
  contractInfo?: { contractId: string; contractName: string; signerUrlList?: SignerLink[] }
  procInsId?: string
}

export interface ResigningForm extends OrderKey {
  /** the seller, who may be corrected */
  signSaleVo: Partial<Seller>
  kvrsFileDtoList: FileRecord[]
  templateCode: string
  /** the template's further fields, as their form gave them */
  contractFormParms: RemarkValues | ''
  /** the template's further signers */
  signerList: ContractSigner[]
}

/** Starts the electronic signing; for a batch sale `carOrderNo` is the number of the batch. */
export const signContractAndSendSms = endpoint<OrderKey & { contractTyp: ContractType }>(
  'POST /kvrs/car/signContractAndSendSms',
)
/** Takes photos of the signed paper contract, of file type "113", also of one that is signed once more. */
export const buyContractPaperAgain = endpoint<OrderKey & { kvrsFileDtoList: FileRecord[] }>(
  'POST /kvrs/car/sign/buyContractPaperAgain',
)
export const carHandConfContractPaper = endpoint<object>('POST /kvrs/car/sign/carHandConfContractPaper')

export const queryDelegateContractInfo = endpoint<OrderKey, PurchaseResigning>(
  'POST /kvrs/car/delegateContractReplSign/queryDelegateContractInfo',
)
export const delegateContractAdvPreview = endpoint<ResigningForm, ContractPreview>(
  'POST /kvrs/car/delegateContractReplSign/advPreview',
)
/** Answers the trade person stored with the signing. */
export const delegateContractReplSign = endpoint<ResigningForm, { id: string }>(
  'POST /kvrs/car/delegateContractReplSign/apply',
)

/** Reads the contracts of a purchase or sale under approval, as addresses by name. */
export const ordPurcSellAutidPreContractQry = optionalEndpoint<
  { procInsId: string },
  { previewContractOssUrlMap: Record<string, string> }
>('POST /kvrs/pur/ord/ordPurcSellAutidPreContractQry')
