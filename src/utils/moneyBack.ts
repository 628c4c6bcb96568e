import type { Amount } from '@/api/amount'
import { amountOf, money } from './format'

/** What whoever cancels a sale must know: its buyer has paid already. */
export const moneyToReturn = (received?: Amount) =>
  amountOf(received) > 0 ? `已收${money(received)}元，取消后需退还。` : undefined
