import type { Amount } from './amount'
import type { FileRecord } from './files'
import type { CarDescription } from './carInfo'
import { endpoint, optionalEndpoint, pageEndpoint } from './endpoint'
import type { OrderKey } from './order'
import type { PageRequest } from './paging'
import type { CarCosts } from './priceMark'

// What is shared

/** One car, several cars or the whole store, as a page that visitors open. */
export interface ShareLink {
  shareType: 'ALONE_CAR' | 'MORE_CAR' | 'SHOP'
  shareSource: 'MERC_APP'
  /** route of the page, ready for the number of the share */
  shareUrl: string
  carId?: string
  carOrderNo?: string
  /** tells which cars; empty for the store */
  shortCode?: string
}

export const gainShareId = endpoint<ShareLink, { shareId: string }>('POST /kvrs/share/gainShareId')
export const gainShareIdAgain = endpoint<object>('POST /kvrs/share/carInfo/gainShareIdAgain')
export const carShareInfo = endpoint<string>('GET /kvrs/share/carInfo/', { notoken: true })

/** A car with its dealer, as visitors learn of them. */
export interface SharedCar extends Pick<
  CarDescription,
  'carDescriptionOut' | 'carOpention' | 'carAnnualInspectDueDt' | 'carCompulsoryInsureDueDt'
> {
  /** brand, series, model year and model */
  carBrand?: string
  vinNo: string
  firstLicDt?: string
  /** ten thousand kilometres */
  mileage?: string
  carColor?: string
  engineType?: string
  engineExhaustForFloat?: string
  engineEnvirStandard?: string
  gearboxNumType?: string
  /** length, width and height */
  carSize?: string
  /** price of the new car in ten thousand yuan */
  modelGuidePrice?: Amount
  carMercNm: string
  mercAddress?: string
  /** whom to ask about it */
  applyNm?: string
  mobileNo?: string
}

export const carBaseInfo = endpoint<OrderKey, SharedCar>('POST /kvrs/share/carBaseInfo')

/** "NEED": photos for outsiders should be added first */
type PhotoStatus = 'NEED' | 'UNNEED'

/** Answers the files of the car too. */
export const carPicVerify = endpoint<OrderKey, { status: PhotoStatus; carId: string; kvrsFileDtoList?: FileRecord[] }>(
  'POST /kvrs/share/carPicVerify',
)
/** Puts these files in the place of those that the car has. */
export const picCompletion = endpoint<OrderKey & { kvrsFileDtoList: FileRecord[] }>('POST /kvrs/share/picCompletion')
/** Answers the code under which the cars can be shared together. */
export const moreCarPicVerify = endpoint<{ carOrderNoList: string[] }, { status: PhotoStatus; shortCode: string }>(
  'POST /kvrs/share/moreCarPicVerify',
)

/** What visitors of a shared car see of its costs and its reports. */
export const saveShareCarPrice = endpoint<OrderKey & CarCosts>('POST /kvrs/share/user/saveShareCarPrice')
export const saveShareReport = endpoint<OrderKey & { reportLogNoList: string[] }>(
  'POST /kvrs/share/user/saveShareReport',
)

// The price tag of a car

/** Points of a car's configuration: those on its price tag in their order, and the others. */
export interface Highlights {
  chooseCarDispList: string[]
  noChooseCarDispList: string[]
}

/** `dimPriceMap`: texts that tell the price more or less exactly; missing without a price */
export const priceTagInfo = optionalEndpoint<OrderKey, Highlights & { dimPriceMap?: Record<string, string> }>(
  'POST /app/carMng/query/priceTagInfo',
)
export const saveCarDispList = endpoint<OrderKey & Highlights>('POST /app/carMng/saveCarDispList')

// The store

type YesNo = 'Y' | 'N'

/** How the company's store shows itself to visitors. */
export interface StoreDescription {
  /** whom to ask */
  applyNm?: string
  mobileNo?: string
  mercShortName?: string
  carMercProvince?: string
  carMercCity?: string
  carMercDistrict?: string
  carMercAddress?: string
  /** which reports a shared car shows */
  showAccidentReport?: YesNo
  showMaintenReport?: YesNo
  showDetectionReport?: YesNo
}

/** `shareInfoFlag`: it is described well enough to be shared */
export const qryShare = optionalEndpoint<
  void,
  StoreDescription & { shareInfoFlag: boolean; kvrsFileDtoList?: FileRecord[] }
>('POST /kvrs/share/user/qryShare')
/** `city`: the names of the region in one text */
export const updateShare = endpoint<StoreDescription & { city?: string; kvrsFileDtoList: FileRecord[] }>(
  'POST /kvrs/share/user/updateShare',
)

// Who has looked at it

interface LeadKey {
  userId: string
}

/** A visitor of what a dealer has shared. */
export interface CustomerLead extends LeadKey {
  carMercNo: string
  userName: string
  nickName?: string
  phone?: string
  userRemark?: string
  /** its labels, and those of `flowerSts`, are in `dict/leads` */
  userOrigin?: string
  /** the shared page that brought him, with its caption */
  userUrl?: string
  userUrlRemark?: string
  belongUsrNm?: string
  nameFirstLetter: string
  flowerSts: string
}

export const userList = pageEndpoint<PageRequest & { flowerSts?: string }, CustomerLead>(
  'GET /kvrs/share/user/userList',
)
export const userDetail = endpoint<LeadKey & { carMercNo?: string }, CustomerLead>('POST /kvrs/share/user/userDetail')
export const updateUser = endpoint<LeadKey & Pick<CustomerLead, 'phone' | 'userRemark' | 'userName' | 'nickName'>>(
  'POST /kvrs/share/user/updateUser',
)
/** Notes that the customer was called. */
export const updateContacted = endpoint<LeadKey>('POST /kvrs/share/user/updateContacted')
/** Answers how many are still to be called. */
export const userNum = endpoint<void, { userNum: number }>('POST /kvrs/share/user/userNum')
