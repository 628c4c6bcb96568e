import type { FeeDirection } from '@/api/fee'
import type { FileRecord } from '@/api/files'
import { type Owned, Records } from '../core/records'

/** Money that has come or gone. */
export interface Entry extends Owned {
  id: string
  feeTyp: FeeDirection
  catalogId: 'CAR_FEE' | 'DAILY_FEE' | 'MULTI_CAR_FEE'
  feeNm: string
  feeAmt: number
  dealTime: string
  carOrderNo?: string
  /** the company's fee item, and the code of one that everybody has */
  feeId?: string
  feeCode?: string
  /** the other side of what stands in two books */
  relatedNo?: string
  /** who has caused it */
  applyId?: string
  payModId?: string
  payMod?: string
  /** the body that it is attributed to */
  feeAttribute?: string
  remarks?: string
  files?: FileRecord[]
  /** paid before there is a sale or a purchase, or put in or got by the partners of a car */
  notInProfit?: 'Y'
  /** belongs to the price of a car, which is no fee */
  isPrice?: boolean
  /** goes back to where it came from */
  isBack?: boolean
}

/** What a buyer had paid before his sale was cancelled: the car is for sale again, and the money is to go back. */
export const ofCancelledSale = (entry: Entry): Entry => ({
  ...entry,
  catalogId: 'DAILY_FEE',
  carOrderNo: undefined,
  remarks: entry.isBack ? entry.remarks : '出售已取消',
  notInProfit: 'Y',
  isPrice: undefined,
})

/** What people have entered. All else is read off the money that has moved. */
export const written = new Records<Entry>('id')

/** What was deleted of all else. */
export const struck = new Records<{ id: string }>('id')
