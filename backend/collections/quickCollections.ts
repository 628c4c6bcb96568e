import type { CollectedCar } from '@/api/collection'
import { Records } from '../core/records'
import { inDays } from '../core/time'

/** Money that a user asks for without an order: for a car, for several, or for nothing that has to do with cars. */
export interface QuickCollection {
  bizNo: string
  compId: string
  /** "CAR_FEE", "MULTI_CAR_FEE" or "DAILY_FEE" */
  feeTyp: string
  feeName: string
  carOrderNo?: string
  batchSellCarVoList?: CollectedCar[]
  carBatchSellNo?: string
  payeeId: string
  payRemarks?: string
  totalAmount: number
  received: number
  /** nothing more is to come */
  isClosed?: boolean
  createBy: string
  createTime: string
}

const sample = { compId: 'C1001', payeeId: 'T101', createBy: '王一帆' }

export const quickCollections = new Records<QuickCollection>('bizNo', () => [
  {
    ...sample,
    bizNo: 'SK9001',
    feeTyp: 'DAILY_FEE',
    feeName: '其他收入',
    payRemarks: '展位转租押金',
    totalAmount: 3000,
    received: 1200,
    createTime: inDays(-5),
  },
  {
    ...sample,
    bizNo: 'SK9002',
    feeTyp: 'DAILY_FEE',
    feeName: '其他收入',
    payRemarks: '客户改期，不再收取',
    totalAmount: 500,
    received: 0,
    isClosed: true,
    createTime: inDays(-11),
  },
])
