import type { OrderStatus } from '@/dict/orderStatus'
import type { Amount } from './amount'
import type { FileRecord } from './files'
import { endpoint, listEndpoint, optionalEndpoint, pageEndpoint } from './endpoint'
import type { FeeDirection } from './fee'
import type { GrossProfit } from './inventory'
import type { IncomeAndExpense, OrderKey } from './order'
import type { PageOf, PageRequest } from './paging'

interface Key {
  id: string
}

// What the company keeps its books by

/**
 * "CAR_FEE" and "DAILY_FEE" hold fees, "COLLECTION_FEE" and "PAY_FEE" the ways in which money comes and goes. Only
 * entries that the back end has written itself are of several cars, "MULTI_CAR_FEE".
 */
export interface BookkeepingCatalogue extends Key {
  feeNm: string
  catalogTyp: string
}

/** A fee item, or a way to pay, which has no direction. */
export interface BookkeepingFeeItem extends BookkeepingCatalogue {
  feeTyp: FeeDirection | null
}

export interface FeeItemQuery extends Partial<PageRequest> {
  catalogTyp: string
  feeTyp?: FeeDirection
  /** "Y": only items in use */
  qryFeeStsFlg?: 'Y'
}

/** A reply with a flag of its own that tells whether it holds. */
interface Told<T> {
  isSuccess?: boolean
  data: T
}

export const feeSetList = endpoint<void, Told<PageOf<BookkeepingCatalogue>>>('GET /kvrs/feeManage/feeSetList', {
  whole: true,
})
export const feeDownList = listEndpoint<FeeItemQuery, { id: number | string; feeNm: string }>(
  'POST /kvrs/feeManage/feeDownList',
)
export const accountSetInsert = endpoint<Omit<BookkeepingFeeItem, 'id'>>('POST /kvrs/feeManage/accountSetInsert')
export const accountSetUpdate = endpoint<BookkeepingFeeItem>('POST /kvrs/feeManage/accountSetUpdate')
export const deleteExpenseItem = endpoint<Key>('POST /kvrs/feeManage/deleteExpenseItem')
export const feeSortItem = endpoint<object>('POST /kvrs/feeManage/feeSortItem')

// Entries

/** A body to which a fee can be attributed. */
export interface FeeAttributionBody {
  bodyId: string
  bodyName: string
}

/** An entry as its form sends it. */
export interface SentEntry {
  feeTyp: FeeDirection | ''
  /** code of its catalogue */
  catalogId: string
  feeId: string
  carOrderNo: string
  carBrand: string
  feeAmt: Amount
  /** who has caused it */
  applyId: string
  dealTime: string
  payModId: string
  feeAttribute: string
  remarks: string
  /** vouchers of file type "fee01" */
  kvrsFileDtoList?: FileRecord[]
}

export interface BookkeepingEntry extends Omit<SentEntry, 'kvrsFileDtoList'>, Key {
  feeNm?: string
  /** tells a settlement between trader and broker, whose counterpart is `relatedNo` */
  feeCode?: string
  relatedNo?: string
  payMod?: string
  /** "Y": written by the back end */
  systemFlag?: string
  kvrsFileDtoList?: FileRecord[]
}

export const noteDetail = endpoint<Key, BookkeepingEntry>('POST /kvrs/feeManage/noteDetail')
export const accountMakeNote = endpoint<SentEntry>('POST /kvrs/feeManage/accountMakeNote')
export const accountNoteUpdate = endpoint<Omit<BookkeepingEntry, 'kvrsFileDtoList'> & SentEntry>(
  'POST /kvrs/feeManage/accountNoteUpdate',
)
/** Takes the number of a car's order. */
export const costAttributionList = listEndpoint<string, FeeAttributionBody>('GET /kvrs/feeManage/costAttributionList/')
export const tradDownList = listEndpoint<void, FeeAttributionBody>('GET /kvrs/feeManage/tradingPartners/downList')
export const applyList = listEndpoint<void, { id: string; name: string }>('GET /kvrs/cus/allUsr')

// Sums and the journal

export interface LedgerSums {
  incomeAmt: Amount
  expendAmt: Amount
  balAmt: Amount
}

/** The sums of today, of this month or of this year: "D", "M" or "Y". */
export interface LedgerPeriod extends LedgerSums {
  typ: string
  monthDate: string
}

/** Gives the three periods, the shortest first; none before the first entry. */
export const feeDetail = endpoint<object, Told<{ flowList?: LedgerPeriod[] } | undefined>>(
  'POST /kvrs/feeManage/feeDetail',
  { whole: true },
).reads(({ isSuccess, data }) => ({ isSuccess, data: { flowList: data?.flowList ?? [] } }))
/** What has come in and isn't in the books yet, with the filter that lists it. */
export const synchronizedAmt = endpoint<object, { sumAmt?: Amount; modTyp?: string; supplyStatus?: string }>(
  'POST /kvrs/standard/synchronizedAmt',
)

/** An empty text or list sets no condition. */
export interface JournalFilter {
  feeTyp: string
  /** an amount or a remark */
  carInfo: string
  catalogTyp: string
  startDealTime: string
  endDealTime: string
  catalogTypList: string[]
  remarks: string
  /** fee items */
  carIncomeList: string[]
  carPayList: string[]
  dailyIncomeList: string[]
  dailyPayList: string[]
  feeTypList: string[]
  /** bodies */
  costAttributeList: string[]
  /** who has caused the entries */
  applyId: string
  /** "D" today, "M" this month, "Y" this year */
  typ: string
  /** a month and its year */
  dateInfo: string
  yearInfo: string
}

/** What the journal shows, and how. */
export interface JournalView extends JournalFilter {
  /** in a group for each month, not in one alone */
  byMonth: boolean
}

export interface JournalLine extends Key {
  feeTyp: FeeDirection
  catalogTyp: string
  feeNm: string
  feeAmt: Amount
  dealTime?: string
  /** parts of the time as they are shown */
  day: string
  week: string
  minute: string
  payMod?: string
  remarks?: string
  vinNo?: string
}

export const bookJrnList = pageEndpoint<PageRequest & JournalFilter, JournalLine>('POST /kvrs/feeManage/bookJrnList')
export const bookSumDetail = optionalEndpoint<PageRequest & JournalFilter, LedgerSums>(
  'POST /kvrs/feeManage/bookSumDetail',
)
export const flowDateList = endpoint<JournalFilter>('POST /kvrs/feeManage/flowDateList')

/** What the journal can be filtered by. */
export interface JournalChoices {
  costAttribute: FeeAttributionBody[]
  carFeeIncome: BookkeepingFeeItem[]
  carFeePay: BookkeepingFeeItem[]
  dailyFeeIncome: BookkeepingFeeItem[]
  dailyFeePay: BookkeepingFeeItem[]
}

export const flowFilterFee = endpoint<void, JournalChoices>('POST /kvrs/feeManage/flowFilterFee')

type Texts = 'startDealTime' | 'endDealTime' | 'remarks'
type Lists = 'catalogTypList' | 'carIncomeList' | 'carPayList' | 'dailyIncomeList' | 'dailyPayList'

/** The part of a filter that an export knows. An empty list travels as null. */
export type JournalExport = Pick<JournalFilter, Texts> & { [List in Lists]: string[] | null }

export const bookJrnDownLoad = endpoint<JournalExport, { downLoadUrl: string }>('POST /kvrs/feeManage/bookJrnDownLoad')

// Charts

export interface ChartQuery {
  /** code of the chart, "01" to "07" */
  iconType: string
  year: number | string
  month?: number | string
  catalogTyp?: string
  feeType?: string
  /** a body, or "ALL" */
  body?: string
}

/** A row of a chart: a fee item, a way to pay, a month or a day. */
export interface ChartItem {
  totalAmt?: Amount
  feeNm?: string
  custFeeId?: string
  cateType?: string
  /** in percent */
  proportion?: number
  startDate?: string
  endDate?: string
  year?: string
  month?: string
  day?: string
  totalIncome?: Amount
  totalPay?: Amount
  /** cars sold, and what they brought */
  salesNum?: number | string
  balance?: Amount
}

export interface ChartStatistics {
  totalAmt?: Amount
  totalPayAmt?: Amount
  totalIncomeAmt?: Amount
  /** cars sold */
  saleNum?: number
  feeList?: ChartItem[]
}

export const iconDetails = endpoint<ChartQuery, ChartStatistics>('POST /kvrs/feeManage/iconDetails')

// The money of single cars

/** An empty text or list sets no condition; "ALL" neither. */
export interface CarProfitFilter {
  /** a period in which the car came or was sold: "YEAR", "MONTH", "PAST_YEAR" or "PAST_MONTH" */
  createSearch: string
  sellSearch: string
  /** the same once more, as soon as one was chosen */
  typList?: string[]
  stsList?: string[]
  beginCreateTime: string
  endCreateTime: string
  beginSellTimeDay: string
  endSellTimeDay: string
  colorList: string[]
  ownerAccPropertyList: string[]
  carBrand: string
  /** ten thousand kilometres */
  mileageBegin: string
  mileageEnd: string
  firstLicStartDt: string
  firstLicEndDt: string
  /** end of the VIN */
  vinNo: string
}

export interface CarProfit extends LedgerSums, OrderKey {
  carBrand: string
  vinNo?: string
  leftFrontPic?: string
  estGroProfitInfo?: GrossProfit
}

export const carList = pageEndpoint<PageRequest & CarProfitFilter & { productCode: 'STD'; carInfo: string }, CarProfit>(
  'POST /kvrs/feeManage/carList',
)

/** The money of a car: what it has cost and brought in so far, and what it should bring. */
export interface CarAccount extends Required<IncomeAndExpense>, Pick<LedgerSums, 'balAmt'> {
  carBrand: string
  vinNo: string
  ordSts?: OrderStatus
  /** ten thousand yuan */
  networkPrice?: Amount
  ownerAccProperty: string
  estGroProfitInfo?: GrossProfit & Partial<OrderKey>
  /** photos and papers of the car */
  kvrsFileDtoList: FileRecord[]
  ordCarFiles?: FileRecord[]
  carInfoVo?: { ordCarFiles?: FileRecord[] }
}

export const carDetail = endpoint<OrderKey, CarAccount>('POST /kvrs/feeManage/carDetail')
