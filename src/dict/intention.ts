import type { Statuses } from './statuses'

/** How far the search for a buyer's car has come, with the colour of its tag. */
export const intentionStates: Statuses = {
  '0100': ['匹配中', 'primary'],
  '0101': ['已取消', 'canceled'],
  '0102': ['已匹配', 'success'],
  '0103': ['已成单', 'success'],
}
