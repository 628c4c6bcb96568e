import type { PayBack } from '@/api/paymentManagement'
import { Records } from '../core/records'

/** Money that the company has paid and asked back. It is collected. */
export interface AskedBack extends PayBack {
  /** the payment order */
  mainNo: string
  totalAmount: number
}

export const payBacks = new Records<AskedBack>('bizNo')
