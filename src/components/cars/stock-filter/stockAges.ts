/*
 * Offers the time in stock as a menu of fixed ages and translates between an age's code and the
 * two day fields of the filter.
 */
import type { StdCarFilter } from '@/api/inventory'
import type { ListMenu } from '@/components/shapes/car-list-head/listMenus'

/** The days in stock that an age stands for: "15-30", or "90" and more. */
export function daysOf(age: string): StdCarFilter {
  // "15-30" gives '15' and '30'; "90" has no dash, so the end stays undefined and the range is
  // open.
  const [inventoryDaysStart, inventoryDaysEnd] = age.split('-')
  return { inventoryDaysStart, inventoryDaysEnd }
}

const ages = ['0-15', '15-30', '30-45', '45-60', '60-75', '75-90']

export const ageMenu: ListMenu<StdCarFilter> = {
  title: '库龄',
  field: 'inventoryDaysStart',
  options: [...ages.map((value) => ({ value, label: `${value}天` })), { value: '90', label: '90天以上' }],
  also: (age) => daysOf(String(age)),
  // The reverse of daysOf: '15' and '30' become "15-30", and '90' without an end becomes "90". The
  // start of "0-15" survives the filter because it is the string '0'; a number 0 would be dropped.
  codeOf: ({ inventoryDaysStart, inventoryDaysEnd }) =>
    [inventoryDaysStart, inventoryDaysEnd].filter(Boolean).join('-'),
}
