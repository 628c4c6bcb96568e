import type { Amount } from '@/utils/format'
import { endpoint } from './endpoint'

/** A check of a price that is kept with the purchase it was made for. */
export interface PriceCheckKey {
  cnlTyp: string
  cnlOrdNo: string
}

interface PriceCheck extends PriceCheckKey {
  /** "01" no risk, "02" a risk that `riskMesg` tells */
  riskType: string
  riskMesg?: string
}

/** Answers nothing for a car that can't be valued. */
export const fastEst = endpoint<
  { modelId: string; purcPrice: Amount; mileage: string; firstLicDt: string },
  PriceCheck | null
>('POST /kvrs/est/fastEst/apply')

/** What is due for a valuation or report that was ordered. */
export const payUrl = endpoint<{ carQryOrdNo: string }, { payAmt: Amount }>('POST /kvrs/cnl/payUrl/query')
