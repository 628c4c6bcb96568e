/*
 * Pairs the state codes of a request with label and look.
 */
import type { Statuses } from '@/dict/statuses'

export const requestStatuses: Statuses = {
  '01': ['待采购', 'processing'],
  '02': ['已完成', 'success'],
  '03': ['已取消', 'canceled'],
}
