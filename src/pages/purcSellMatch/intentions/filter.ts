/*
 * Holds the filter of the intention list and translates it for the controls that change it. A
 * query takes a list of states, while a menu needs one key and a switch a yes or no.
 */
import type { IntentionQuery } from '@/api/intention'
import type { ListMenu } from '@/components/shapes/car-list-head/listMenus'
import { intentionStates } from '@/dict/intention'
import { labelsOf } from '@/dict/statuses'

export type IntentionFilter = Pick<IntentionQuery, 'intentTyp' | 'intentStatusList'>

/** All states but "cancelled". */
const living = ['0100', '0102', '0103']

export const firstFilter: IntentionFilter = { intentTyp: '01', intentStatusList: living }

export const menus: ListMenu<IntentionFilter>[] = [
  {
    title: '全部意向',
    field: 'intentTyp',
    options: { '01': '全部意向', '02': '我发布的', '03': '匹配我的车' },
  },
  {
    title: '全部状态',
    field: 'intentStatusList',
    options: { [living.join()]: '全部状态', ...labelsOf(intentionStates) },
    // The list becomes the key '0100,0102,0103', and `also` splits a chosen key into a list again.
    codeOf: ({ intentStatusList }) => intentStatusList.join(),
    also: (codes) => ({ intentStatusList: String(codes).split(',') }),
  },
]

/** Whether cancelled intentions are left out; undefined where the user asks for one state. */
export function hidesCancelled({ intentStatusList }: IntentionFilter) {
  // Tested first, as an empty list asks for all states. After that the codes must equal `living`
  // in the same order; ['0101'] gives undefined.
  if (!intentStatusList.length) return false
  return intentStatusList.join() === living.join() || undefined
}

export const withCancelled = (filter: IntentionFilter, hidden: boolean): IntentionFilter => ({
  ...filter,
  intentStatusList: hidden ? living : [],
})
