import type { Amount } from './amount'
import { endpoint } from './endpoint'

/** What a car is offered for, in ten thousand yuan. */
export interface PriceMarks {
  networkPrice?: Amount
  carSourceMarkedPrice?: Amount
  exhibitionPrice?: Amount
  salesBasePrice?: Amount
  wholesalePrice?: Amount
  priceChangeReason?: string
}

/** What a car has cost: its price in ten thousand yuan, the rest in yuan. */
export interface CarCosts {
  inventPurcPrice?: Amount
  inventMtFee?: Amount
  inventTaxFee?: Amount
  inventServFee?: Amount
}

type Marked = PriceMarks & CarCosts

export type MarkedCar = Marked & { carId: string; carOrderNo: string }

/** The values before a change, each with "old" before its name. */
type Before = { [Key in keyof Marked as `old${Capitalize<Key>}`]: Marked[Key] }
export type PriceMarkChange = Marked & Before

/** Answers nothing for a car without marks. `useActualPurcPriceFlg`: "N" leaves out the price that was really paid. */
export const priceMarkDetail = endpoint<{ carId: string; useActualPurcPriceFlg?: 'N' }, Marked | undefined>(
  'POST /app/carMng/carInfo/priceMarkDetail',
)
export const priceMarkUpt = endpoint<Marked & { carId: string }>('POST /app/carMng/carInfo/priceMarkUpt')
/** Submits the change for approval. */
export const priceMarkUptAudit = endpoint<MarkedCar>('POST /app/carMng/priceMarkUpt/audit')
/** Reads a change under approval. */
export const priceMarkUptDetail = endpoint<{ flowTaskId: string; carId: string }, PriceMarkChange>(
  'POST /app/carMng/priceMarkUpt/detail',
)
