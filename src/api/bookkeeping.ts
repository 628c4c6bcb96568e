import type { Amount } from '@/utils/format'
import { endpoint } from './endpoint'
import type { GrossProfit } from './inventory'
import type { OrderKey } from './order'

interface Spending {
  id: string
  feeNm: string
  feeAmt: Amount
}

/** What a car has cost so far, and what it should bring. */
export const carDetail = endpoint<
  OrderKey,
  { estGroProfitInfo?: GrossProfit; expendAmt?: Amount; payCarDetail?: Spending[] }
>('POST /kvrs/feeManage/carDetail')

/** Lists the company's items of a kind: "COLLECTION_FEE" ways to collect by hand, "PAY_FEE" ways to pay. */
export const feeDownList = endpoint<
  { catalogTyp: 'COLLECTION_FEE' | 'PAY_FEE' },
  { id: number | string; feeNm: string }[]
>('POST /kvrs/feeManage/feeDownList')
