import type { SentFileRecord } from '@/utils/files/fileGroups'
import { endpoint } from './endpoint'
import type { OrderKey } from './order'
import type { ContractPreview } from './orderForm'

/** The consignment contract of an order that is signed once more. */
export interface ConsignmentResigning {
  /** "UNSUB": nothing submitted yet */
  replSignState: string
  procInsId?: string
  contractFilePath?: string
}

/** Starts the electronic signing; for a batch sale `carOrderNo` is the number of the batch. */
export const signContractAndSendSms = endpoint<OrderKey & { contractTyp: string }>(
  'POST /kvrs/car/signContractAndSendSms',
)
/** Takes photos of the signed paper contract, of file type "113". */
export const buyContractPaperAgain = endpoint<OrderKey & { kvrsFileDtoList: SentFileRecord[] }>(
  'POST /kvrs/car/sign/buyContractPaperAgain',
)
export const carHandConfContractPaper = endpoint<object>('POST /kvrs/car/sign/carHandConfContractPaper')

export const queryDelegateContractInfo = endpoint<OrderKey, ConsignmentResigning>(
  'POST /kvrs/car/delegateContractReplSign/queryDelegateContractInfo',
)
export const delegateContractAdvPreview = endpoint<object, ContractPreview>(
  'POST /kvrs/car/delegateContractReplSign/advPreview',
)
/** Answers the trade person stored with the signing. */
export const delegateContractReplSign = endpoint<object, { id: string }>(
  'POST /kvrs/car/delegateContractReplSign/apply',
)

/** Reads the contracts of a purchase or sale under approval, as addresses by name. */
export const ordPurcSellAutidPreContractQry = endpoint<
  { procInsId: string },
  { previewContractOssUrlMap: Record<string, string> }
>('POST /kvrs/pur/ord/ordPurcSellAutidPreContractQry')
