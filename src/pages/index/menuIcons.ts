/*
 * Gives each menu key listed here an icon name and a colour. The icon must be one of the names in
 * IconName, so a misspelt icon fails type checking, while a key that is not listed gives undefined
 * at run time. Colours are shared between entries, and one icon is too: 'car-self' and
 * 'car-custom' both show a truck and are told apart by blue and violet.
 */
import type { IconName } from '@/components/parts/car-icon/icons'

interface MenuIcon {
  icon: IconName
  color: string
}

/**
 * Names and values pair by position: violet, third on the left, takes '#7048e8', third on the
 * right. Adding or moving one side alone shifts the colours after it.
 */
const [blue, green, violet, orange, teal] = ['#0271fd', '#12b886', '#7048e8', '#f76707', '#1098ad'] as const
const [red, amber, indigo, forest, pink] = ['#e03131', '#f59f00', '#4263eb', '#2b8a3e', '#d6336c'] as const

/** Icons by the keys that the server's menu names. */
export const iconClass: Record<string, MenuIcon> = {
  'pre-sell': { icon: 'calendar', color: teal },
  'car-ment': { icon: 'order', color: violet },
  'car-sign': { icon: 'edit-pen', color: teal },
  'car-pay': { icon: 'cash', color: amber },
  'car-coll': { icon: 'rmb-circle', color: red },
  'car-acc': { icon: 'wallet', color: blue },
  'car-assess': { icon: 'report', color: violet },
  'car-mance': { icon: 'search', color: indigo },
  'car-ac': { icon: 'share', color: pink },
  'car-keepAcc': { icon: 'chart', color: forest },
  'car-self': { icon: 'truck', color: blue },
  'car-custom': { icon: 'truck', color: violet },
  'car-market': { icon: 'tag', color: teal },
  'car-client': { icon: 'users', color: pink },
  'car-inventory': { icon: 'warehouse', color: green },
  'car-fee': { icon: 'receipt', color: indigo },
  'car-guakao': { icon: 'link', color: teal },
  'car-lianhe': { icon: 'handshake', color: orange },
  'car-finance': { icon: 'bank', color: amber },
  'car-intention': { icon: 'target', color: red },
  'car-batchSell': { icon: 'stack', color: orange },
  'car-maintain': { icon: 'tool', color: green },
  'car-audit': { icon: 'checkmark-circle', color: orange },
}
