import type { Statuses } from './statuses'
import type { Codes } from './types'

/** State of a pre-sale. */
export const preSellStatus: Statuses = {
  BOOKED: ['已预售', 'primary'],
  SELLING: ['销售中', 'processing'],
  COMPLETED: ['已完成', 'success'],
  REPLACED: ['已换车', 'warning'],
  CANCELED: ['已取消', 'canceled'],
  REFUNDED: ['已退款', 'canceled'],
  CANCEL_AUDIT: ['预售取消中', 'error'],
}

/** Its buyer has given it up: whoever goes on looking pays for another one. */
export const isGivenUp = ({ status }: { status: string }) => ['CANCELED', 'REFUNDED'].includes(status)

/** What its buyer has paid can go on to another car, unless a sale may have used it. */
export const mayChangeCar = ({ status, hasOrdFlag }: { status: string; hasOrdFlag?: string }) =>
  ['BOOKED', 'CANCELED'].includes(status) || (status === 'COMPLETED' && hasOrdFlag !== 'Y')

/** What a buyer pays before the sale. */
export const collectionTypes: Codes = {
  INTENSION_MONEY: '意向金',
  DEPOSIT: '定金',
  BALANCE: '尾款',
  SERVICE: '服务费',
}

/** State of such a collection. */
export const preSaleCollectionStates: Statuses = {
  TO_REC: ['待收款', 'processing-border'],
  REC_DONE: ['已收款', 'success-border'],
  CANCEL: ['已取消', 'canceled-border'],
  REFUNDED: ['已退款', 'canceled-border'],
  DEDUCTED: ['已抵扣', 'primary-border'],
  REFUNDING: ['退款中', 'primary-border'],
  DEDUCTEDING: ['抵扣中', 'primary-border'],
  PART_REC_SUCC: ['部分收款成功', 'processing-border'],
  PART_FUND_SUCC: ['部分退款成功', 'canceled-border'],
}
