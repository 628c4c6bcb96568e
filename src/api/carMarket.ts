import type { Amount } from './amount'
import type { FileRecord } from './files'
import { endpoint, listEndpoint, pageEndpoint } from './endpoint'
import type { PageRequest } from './paging'

// Cars that dealers offer each other. Prices are in ten thousand yuan, mileages in ten thousand kilometres.

interface SourceKey {
  carSourceNo: string
}

export interface CarSource extends SourceKey {
  carOrderNo: string
  carId: string
  vinNo: string
  status: 'UP' | 'DOWN'
  /** without one it is told on request */
  price?: Amount
  /** who answers for it */
  contactUserId?: string
  contactUserName?: string
  contactUserPhone?: string
  /** "Y": somebody has inspected it */
  offlineDetectFlag?: string
  leftFrontPic?: string
  carBrand: string
  city?: string
  appeColor?: string
  mileage?: string
  firstLicDt?: string
  carTransNum?: string
  ordCarFiles?: FileRecord[]
}

/** What the filter page of the square answers; all of it is text. */
export interface SourceFilter {
  /** "Y": those with such a report only */
  offlineDetectFlag?: string
  mntFlag?: string
  priceBegin?: string
  priceEnd?: string
  firstLicDtBegin?: string
  firstLicDtEnd?: string
  carTransNumBegin?: string
  carTransNumEnd?: string
  fuelTyp?: string
  appeColor?: string
}

export interface CarSourceQuery extends PageRequest, SourceFilter {
  /** brand or model */
  carInfo?: string
  /** "UT" when it was put up, "PC" price, "MG" mileage */
  sortField?: string
  sortMtd?: string
}

/** What is recommended, what others offer, and what the company offers itself. */
export const sourceInfoMarketList = pageEndpoint<CarSourceQuery, CarSource>(
  'POST /mercApp/carmarket/sourceInfo/marketList',
)
export const sourceInfoOtherList = pageEndpoint<CarSourceQuery, CarSource>(
  'POST /mercApp/carmarket/sourceInfo/otherList',
)
/** With a number it answers that source alone. */
export const sourceInfoList = pageEndpoint<CarSourceQuery & Partial<SourceKey>, CarSource>(
  'POST /mercApp/carmarket/sourceInfo/list',
)

/** Refuses when the car of this order may not be offered to other dealers. */
export const preHandPushCarSource = endpoint<string>('GET /mercApp/carmarket/sourceInfo/preHandPushCarSource/')
/** What a new source of the car of this order begins with. */
export const getOrdInfo = endpoint<string, Partial<CarSource>>('GET /mercApp/carmarket/sourceInfo/getOrdInfo/')
export const sourceInfoDetail = endpoint<string, CarSource>('GET /mercApp/carmarket/sourceInfo/detail/')
/** Tells which car stands behind one of the company's own sources. */
export const exchangeOrdInfo = endpoint<string, Pick<CarSource, 'carOrderNo' | 'vinNo' | 'carId'>>(
  'GET /mercApp/carmarket/sourceInfo/exchangeOrdInfo/',
  { named: 'carSourceNo' },
)
/** Answers whom the company has appointed to sell to dealers, if anybody. */
export const getCarSourceSaleContactConfig = listEndpoint<void, { carUsrId: string; name: string }>(
  'GET /mercApp/carmarket/sourceInfo/getCarSourceSaleContactConfig',
)
/** Offers a car, or changes what is offered. */
export const handPushCarSource = endpoint<
  Partial<Omit<CarSource, 'ordCarFiles'>> & { carOrderNo: string; kvrsFileDtoList?: FileRecord[] }
>('POST /mercApp/carmarket/sourceInfo/up')
export const sourceInfoUp = endpoint<string>('GET /mercApp/carmarket/sourceInfo/up/')
export const sourceInfoDown = endpoint<string>('GET /mercApp/carmarket/sourceInfo/down/')

type Texts<Field extends string> = Partial<Record<Field, string>>

/** All that another dealer learns of a source. */
export interface CarSourceDetail {
  carId: string
  carBaseInfo?: Texts<
    | ('carbrand' | 'carColor' | 'mileage' | 'firstLicDt' | 'carProp' | 'fuelTyp')
    | ('cnlCarUseType' | 'carDescriptionOut')
  > & { carSourceMarkedPrice?: Amount }
  shareCarPurcUsrInfo?: Seller
  /** `carType`: "0" burns fuel, all others are electric */
  vehicleModel?: Texts<
    | ('carType' | 'classType' | 'struct' | 'gearboxType' | 'size' | 'engine' | 'engineEnvirStandard')
    | ('engineExhaustForFloat' | 'electricMiles' | 'electricCapacity' | 'electricPowerConsume' | 'batteryWarranty')
  >
  /** "Y": the report may be opened */
  carReport?: Texts<'dangerReport' | 'maintenanceReport' | 'offDetectReport'>
  /** addresses of its photos */
  kvrsFileDtoList?: { filePathList?: string[] }[]
}

export type Seller = Texts<'userName' | 'avatar' | 'phone'>

export const sourceDetailQuery = endpoint<SourceKey, CarSourceDetail>('POST /kvrs/share/carInfo/sourceDetailQuery', {
  notoken: true,
})

/** The addresses of a report: as it was made up for visitors, and the original. */
export type ReportAddresses = Texts<
  | ('dangerReportUrl' | 'dangerReportOrigUrl' | 'mainReportUrl' | 'mainReportOrigUrl')
  | ('offDetectReportUrl' | 'offDetectReportOrigUrl')
>

/** `reportType`: "01" insurance claims, "02" maintenance, "03" an inspection */
export const getReport = endpoint<{ reportType: string; carId: string }, ReportAddresses>(
  'POST /kvrs/share/applet/getReport',
  { notoken: true },
)

// What dealers say to each other about a source

interface RoomKey {
  roomNo: string
}

export interface ChatRoom extends RoomKey, SourceKey {
  modelName: string
  latestSendUsrName?: string
  latestMsg?: string
  latestSendTime?: string
}

export interface ChatMessage {
  createBy?: string
  createTime?: string
  content: string
  /** "1" tells of a phone call */
  messageType: string
}

export const chatRoomList = pageEndpoint<CarSourceQuery, ChatRoom>('POST /mercApp/carmarket/chatRoom/list')
/** Answers the room in which the user talks about a source. */
export const sourceInfoChat = endpoint<string, RoomKey>('GET /mercApp/carmarket/sourceInfo/chat/')
export const chatRoomDetail = endpoint<RoomKey, SourceKey>('POST /mercApp/carmarket/chatRoom/detail')
export const chatMessageList = pageEndpoint<PageRequest & RoomKey, ChatMessage>(
  'POST /mercApp/carmarket/chatMessage/list',
)
export const chatRoomCallRelate = endpoint<RoomKey & Pick<ChatMessage, 'messageType' | 'content'>>(
  'POST /mercApp/carmarket/chatRoom/callRelate',
)
