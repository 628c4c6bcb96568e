import { userCompInfoQuery } from '@/api/company'
import { carUserConfigDetail } from '@/api/userConfig'

/** A tab of the order list as the user has set it up. */
export interface OrderListTab {
  name: string
  /** stage of its orders: "10" purchase, "20" sale, "30" history, empty for all */
  value?: string
  isShow?: boolean
  /** "N": one that the user has added */
  isDefault?: string
  /** of an added one: its filter as JSON text */
  filterCondition?: string
}

export const builtInTabs: OrderListTab[] = [
  { name: '采购', value: '10' },
  { name: '销售', value: '20' },
  { name: '历史', value: '30' },
  { name: '全部', value: '' },
]

export const placeOfAll = (tabs: OrderListTab[]) => tabs.findIndex(({ name }) => name === '全部')

function setUpTabs(configText?: string): OrderListTab[] | undefined {
  const tabs: unknown = configText && JSON.parse(configText)
  return Array.isArray(tabs) && tabs.length ? tabs.filter(({ isShow }) => isShow) : undefined
}

/** Whoever sells but doesn't buy starts with the sales. */
async function firstOfRole() {
  const roles = (await userCompInfoQuery()).roleList ?? []
  return roles.includes('SELLER') && !roles.includes('PURC') ? 1 : 0
}

/** The tabs to show and the place of the first one to open. */
export async function loadTabs() {
  const first = firstOfRole().catch(() => 0)
  try {
    const config = await carUserConfigDetail({ configType: 'ORD_CUSTOM_TAB' })
    const tabs = setUpTabs(config?.configText)
    return tabs ? { tabs, current: 0 } : { tabs: builtInTabs, current: await first }
  } catch {
    return { tabs: builtInTabs, current: placeOfAll(builtInTabs) }
  }
}
