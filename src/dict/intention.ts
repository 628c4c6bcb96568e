import type { Statuses } from './statuses'

/** How far the search for a buyer's car has come, with the colour of its tag. */
export const intentionStates: Statuses<string> = {
  '0100': ['匹配中', '#2121f5'],
  '0101': ['已取消', '#b2b2b2'],
  '0102': ['已匹配', '#8cbb40'],
  '0103': ['已成单', '#8cbb40'],
}
