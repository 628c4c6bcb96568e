import type { Amount } from './amount'
import type { FileRecord } from './files'
import type { CarOrderRow } from './carOrder'
import { endpoint, pageEndpoint } from './endpoint'
import type { OrderKey, RemarkValues } from './order'
import type { ContractPreview } from './orderForm'
import type { OrderContract } from './orderRecord'
import type { PageOf, PageRequest } from './paging'
import type { Buyer } from './sale'

/** The number of a batch sale, which begins with "BS". */
export interface BatchSaleKey {
  carBatchSellNo: string
}

/** A car that is sold with others, or for which money is collected with others. */
export interface BatchSaleCar extends OrderKey {
  vinNo: string
  carBrand: string
  sellAmt?: Amount
}

/**
 * Several cars that are sold to one buyer under one contract, as the form fills and sends them. What isn't named here
 * travels along unchanged.
 */
export interface BatchSaleForm extends Partial<Buyer> {
  sellSignMethod: string
  /** name and id of who sells the cars */
  salePerson: string
  salesperson: string
  /** "P" a person, "C" a company */
  sellType: string
  batchSellCarVoList: BatchSaleCar[]
  /** sum of the cars */
  sellTotalAmt: Amount
  sellCustomerSourceId?: string
  sellCustomerSourceRemark?: string
  sellRemarkFormParms?: RemarkValues
  templateCode: string
  contractFormParms?: RemarkValues | ''
  /** the pre-sale, and those of its collections that are deducted from the price */
  carBookOrdNo: string
  toDeductRecOrdList: string[]
  /** trade mode */
  ownerAccProperty: string
  /** broker and trader, where the sale of one car was stored before */
  brokerId?: string
  traderId?: string
  traderName?: string
  traderTyp?: string
  /** there when a stored sale is changed */
  carBatchSellNo?: string
  batchSts?: string
}

/** The same as it is sent: the form as a whole, and once more with the buyer's papers. */
export interface BatchSaleApplication extends BatchSaleForm {
  /** the contract on paper, of file type "171" */
  sellOfflineContractFileDtoList: FileRecord[]
  batchSellBuyerVo: BatchSaleForm & { kvrsFileDtoList: FileRecord[] }
}

/** Who buys the cars, under the names that the form has for him. */
export type BatchSaleBuyer = Partial<Buyer> & { kvrsFileRespVoList?: FileRecord[] }

export interface BatchSaleOrder extends BatchSaleKey {
  /** its codes stand in `dict/batchSale` */
  batchSts: string
  /** what is to be done next */
  flowHintMsg?: string
  sellSignMethod: string
  templateCode?: string
  contractFormParms?: RemarkValues | ''
  /** the first is the buyer's */
  contractInfoList?: OrderContract[]
  batchSellBuyerVo: BatchSaleBuyer
  batchSellCarVoList?: BatchSaleCar[]
  carNum?: number
  totalSellPrice?: Amount
  /** files of the sale itself; the contract on paper is of type "171" */
  kvrsFileRespVoList?: FileRecord[]
  sellRemarkFormParms?: RemarkValues
  sellCustomerSourceId?: string
  sellCustomerSourceName?: string
  sellCustomerSourceRemark?: string
  salePerson?: string
  salesperson?: string
  procInsId?: string
  /** its collection, and who receives the money */
  recieveOrdNo?: string
  batchSellerId?: string
  /** what has come in, waits for confirmation, is still to come, and may still be asked for */
  recvDoneAmt?: Amount
  offLineToReceAmt?: Amount
  toReceAmt?: Amount
  incomeAmt?: Amount
  ownerAccProperty?: string
  carBookOrdNo?: string
  toDeductRecOrdList?: string[]
}

export interface BatchSaleRow extends BatchSaleKey {
  carNum: number
  totalSellPrice?: Amount
  batchSts: string
  carPageVos: { carBrandName: string; carTotalNum: number }[]
  sellerNm?: string
  createTime: string
}

export const qryBatchSellCarApplyList = pageEndpoint<
  PageRequest & { searchValue: string; batchSts: string },
  BatchSaleRow
>('POST /kvrs/car/batchSell/qryBatchSellCarApplyList')
export const qryBatchSellCarDetail = endpoint<BatchSaleKey, BatchSaleOrder>(
  'POST /kvrs/car/batchSell/qryBatchSellCarDetail',
)
export const batchSellCarApply = endpoint<BatchSaleApplication, BatchSaleKey>(
  'POST /kvrs/car/batchSell/batchSellCarApply',
)
/** Sends a stored sale once more, as it was returned or has changed. */
export const batchSellCarApplyAgain = endpoint<BatchSaleApplication, BatchSaleKey>(
  'POST /kvrs/car/batchSell/batchSellCarApplyAgain',
)
export const previewBatchSellContract = endpoint<BatchSaleForm & { batchSellBuyerVo: BatchSaleForm }, ContractPreview>(
  'POST /kvrs/car/batchSell/previewBatchSellContract',
)
export const batchSellCarCancel = endpoint<BatchSaleKey>('POST /kvrs/car/batchSell/batchSellCarCancel')
/** Takes photos of the signed paper, of file type "171". */
export const batchSellContractPaper = endpoint<BatchSaleKey & { kvrsFileDtoList: FileRecord[] }>(
  'POST /kvrs/car/sign/batchSellContractPaper',
)

/** The cars that may be sold in a batch; `carBatchSellNo` is that of the sale that is being changed. */
export const qryAllowBatchSellCarList = endpoint<
  PageRequest & BatchSaleKey & { searchValue: string; carBrand?: string; vinNo?: string },
  (PageOf<CarOrderRow> & { /** why there are none */ msg?: string }) | undefined
>('POST /kvrs/car/batchSell/qryAllowBatchSellCarList')
/** Refuses cars that can't be sold in this batch. */
export const chooseBatchSellCarCheck = endpoint<BatchSaleKey & { batchSellCarOrderNoList: string[] }>(
  'POST /kvrs/car/batchSell/chooseBatchSellCarCheck',
)
