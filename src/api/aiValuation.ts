import type { QueryStatus } from '@/dict/queryOrder'
import type { Amount } from './amount'
import type { PaymentOption } from './carPay'
import { endpoint, pageEndpoint } from './endpoint'
import type { PageRequest } from './paging'
import type { PlacedQuery, QueryOrderKey } from './queryOrder'

/** Days from and to, as YYYY-MM-DD. */
type Period = [from: string, to: string]

/** The car of a valuation. */
export interface ValuedCar {
  carBrandModel: string
  carModelId: string
  province: string
  firstLicDt: string
  /** ten thousand kilometres */
  mileage: string
  color: string
}

/** A car that is to be valued, as far as it is known. */
export interface CarToValue extends Partial<Omit<ValuedCar, 'mileage'>> {
  mileage?: Amount
  carBrand?: string
  carGuidePrice?: Amount
  conditionDesc?: string
}

/** What the model was bought for in the last three months: one, two and three months back. */
interface PurchasePrices {
  recentOneMonth: Period
  minPurcPriceWan: number
  maxPurcPriceWan: number
  recentTwoMonth: Period
  twoMinPurcPriceWan: number
  twoMaxPurcPriceWan: number
  recentThreeMonth: Period
  threeMinPurcPriceWan: number
  threeMaxPurcPriceWan: number
}

/** A valuation that answers a range of prices, all in ten thousand yuan. */
export interface AiValuationOrder extends QueryOrderKey, ValuedCar, Partial<PurchasePrices> {
  ordSts: QueryStatus
  logoUrl?: string
  startUserName: string
  createTime: string
  payType: PaymentOption
  actualPayAmt?: Amount
  /** by which it is paid */
  outTradeNo?: string
  llmMinPriceWan?: number
  llmMaxPriceWan?: number
  recommendedPriceWan?: number
}

export interface AiValuationFilter {
  carBrandModel: string
  province: string
  ordSts: QueryStatus
}

export const aiValuationApply = endpoint<CarToValue & ValuedCar & { payType: PaymentOption }, PlacedQuery>(
  'POST /mercApp/channel/aiValuation/apply',
)
export const aiValuationDetail = endpoint<QueryOrderKey, AiValuationOrder>('POST /mercApp/channel/aiValuation/detail')
export const aiValuationList = pageEndpoint<
  PageRequest & AiValuationFilter & { searchValue: string; status: '' },
  AiValuationOrder
>('POST /mercApp/channel/aiValuation/qryPage')
