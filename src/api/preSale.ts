import type { Amount } from './amount'
import type { FileRecord } from './files'
import { endpoint, pageEndpoint } from './endpoint'
import type { OrderKey } from './order'
import type { ContractPreview } from './orderForm'
import type { PageRequest } from './paging'
import type { SaleApplication } from './sale'

export { sellerInfo as sellApplyDetail } from './sale'

export interface PreSaleKey {
  carBookOrdNo: string
}

/** Money that a buyer pays on a car before its sale. Types and states have their labels in `dict/preSale`. */
export interface PreSaleCollection extends Partial<PreSaleKey> {
  ordNo: string
  /** its order at the cashier, through which the money comes in */
  cnlOrdNo?: string
  recTyp: 'INTENSION_MONEY' | 'DEPOSIT' | 'BALANCE' | 'SERVICE'
  recAmount: Amount
  /** what has come in of it, less what went back */
  netRecAmount: Amount
  recvSuccAmt?: Amount
  recTime?: string
  status: string
  /** "Y": may be deducted from the price at the sale */
  isDeduct: 'Y' | 'N'
  /** who receives it */
  payeeId?: string
  remark?: string
}

/** What the forms of a pre-sale fill. */
interface PreSaleFields {
  /** the car, or the last six characters of its VIN; empty until one is bound */
  vinNo: string
  carBrandModel?: string
  carEstSellAmt?: Amount
  carNo?: string
  carVehicleType?: string
  engineNo?: string
  carProp?: string
  sellerAddress?: string
  firstLicDt?: string
  remark?: string
  /** the buyer */
  name: string
  phone: string
  perCerType?: string
  idCardNo?: string
  sellCustomerSourceId?: string
  cusSource?: string
}

/** A buyer has committed himself to a car that isn't sold yet, and often not bought. */
export interface PreSaleOrder extends PreSaleKey, PreSaleFields {
  /** its labels are in `dict/preSale` */
  status: string
  /** "NEW_CRT" by itself, "TO_SELL_ORD_CRT" for a car that waits for its sale, "INTENT_CRT" for an intention */
  crtType: string
  createTime: string
  carOrderNo?: string
  /** "Y": the car has been bought, not only entered */
  hasOrdFlag?: string
  /** "169" photo of the VIN, "142" driving licence */
  kvrsFileRespVos?: FileRecord[]
  /** who made the pre-sale, and who is to sell the car */
  bookSellerNm?: string
  sellerName?: string
  ownerAccProperty?: string
  traderId?: string
  traderName?: string
  brokerId?: string
  depositAmt: Amount
  /** the approval of its cancellation */
  procInsId?: string
  ordTaskId?: string
  cancelReason?: string
  cancelFileRespVoList?: FileRecord[]
  /** the pre-sales before and after a change of the car */
  originCarBookOrdNo?: string
  newCarBookOrdNo?: string
  recInfoRspVoList?: PreSaleCollection[]
}

export interface PreSaleFilter {
  carBookOrdStsList: string[]
  presaleUsrId: string
  presaleUsrName: string
  sellerUsrId: string
  sellerUsrName: string
  createTimeStart: string
  createTimeEnd: string
}

export type NewPreSale = Partial<PreSaleFields> & {
  crtType: string
  carOrderNo?: string
  /** the intention for which it is made */
  intentNo?: string
  kvrsFileDtoList?: FileRecord[]
}

export const addPreSell = endpoint<NewPreSale, PreSaleKey>('POST /mercApp/carBook/add')
/** Puts another car, or other data of the buyer, into a pre-sale. */
export const preSellUpdate = endpoint<PreSaleKey & Partial<PreSaleFields> & { kvrsFileDtoList?: FileRecord[] }>(
  'POST /mercApp/carBook/update',
)
export const preSellDetail = endpoint<PreSaleKey, PreSaleOrder>('POST /mercApp/carBook/detailQry')
export const preSellList = pageEndpoint<PageRequest & PreSaleFilter & { phoneAndVin: string }, PreSaleOrder>(
  'POST /mercApp/carBook/qryPageList',
)
/** Another car in the place of the one that was booked. */
export interface ChangedCar extends PreSaleKey, Pick<PreSaleFields, 'vinNo' | 'carBrandModel' | 'carEstSellAmt'> {
  oldVinNo?: string
  kvrsFileDtoList?: FileRecord[]
}

/** Goes on with another car, in a pre-sale of its own. */
export const preSellChange = endpoint<ChangedCar>('POST /mercApp/carBook/transCar')
export const preCancelBookOrder = endpoint<
  PreSaleKey & { status: 'CANCELED'; cancelReason: string; cancelFileList: FileRecord[] }
>('POST /mercApp/carBook/cancelBookOrder')
/** Ends a pre-sale whose car is sold in another way. */
export const carBookMarkFinish = endpoint<PreSaleKey>('POST /mercApp/carBook/carBookMarkFinish')
export const preSellStatusUpdate = endpoint<PreSaleKey & { status: string }>('POST /mercApp/carBook/status/update')

/** Who has sold a car in advance. */
export interface PreSaleSeller {
  bookSellerNm?: string
  bookSellerUserId?: string
  preSellCreateBySelf?: boolean
}

export const qryCarBookSeller = endpoint<PreSaleKey, PreSaleSeller | null>('POST /mercApp/carBook/qryCarBookSeller')

type CollectionKey = Pick<PreSaleCollection, 'ordNo'>
type CollectionFields = Pick<PreSaleCollection, 'recTyp' | 'recAmount' | 'payeeId' | 'remark'>

/** A collection as its own pages see it, with what the cashier's card needs to take the money. */
export interface CollectionDetail extends PreSaleCollection {
  id: string
  /** number of the pre-sale */
  carOrderNo: string
  /** what may still be asked for; else its order at the cashier tells it */
  incomeAmt?: Amount
  totalAmount: Amount
}

export const carBookRecInfoAdd = endpoint<PreSaleKey & CollectionFields, CollectionKey>(
  'POST /mercApp/carBook/carBookRecInfoAdd',
)
export const carBookRecInfoUpt = endpoint<CollectionKey & CollectionFields>('POST /mercApp/carBook/carBookRecInfoUpt')
export const qryBookRecInfoDetail = endpoint<CollectionKey, CollectionDetail>(
  'POST /mercApp/carBook/qryBookRecInfoDetail',
)
/** Closes a partly paid collection with what has come in. */
export const markBookRecReceived = endpoint<CollectionKey>('POST /mercApp/carBook/markBookRecReceived')
export const deteleBookRecDetail = endpoint<CollectionKey>('POST /mercApp/carBook/deteleBookRecDetail')
export const editStatus = endpoint<CollectionKey & { status: 'CANCEL' | 'REFUNDED' }>(
  'POST /merc/carBookRecDetail/editStatus',
)

/** Sells a consigned car, which may still have to be bought. */
export const preSellApply = endpoint<SaleApplication, OrderKey>('POST /kvrs/car/withCarInfo/sellApply')
export const sellContAdvPreview = endpoint<SaleApplication, ContractPreview>(
  'POST /kvrs/car/withCar/sellContAdvPreview',
)
export const preSellApplyAgain = endpoint<SaleApplication>('POST /kvrs/car/withCar/sellApplyAgain')
export const preSellApplyResubmit = endpoint<SaleApplication>('POST /kvrs/resubmit/withCar/sell')
export const preSellToSaleApplyAgain = endpoint<SaleApplication>('POST /kvrs/car/withCar/toSellApplyAgain')
