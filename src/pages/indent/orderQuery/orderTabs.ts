import { userCompInfoQuery } from '@/api/company'
import { carUserConfigDetail, carUserConfigSubmit, type OrderListTab } from '@/api/userConfig'
import { readJson } from '@/utils/json'

export const builtInTabs: OrderListTab[] = [
  { name: '采购', value: '10' },
  { name: '销售', value: '20' },
  { name: '历史', value: '30' },
  { name: '全部', value: '' },
].map((tab) => ({ ...tab, isShow: true, isDefault: 'Y' }))

export const placeOfAll = (tabs: OrderListTab[]) => tabs.findIndex(({ name }) => name === '全部')

const configType = 'ORD_CUSTOM_TAB'

/** The tabs as the user has set them up, hidden ones too; nothing before he has. */
export async function storedTabs(): Promise<OrderListTab[] | undefined> {
  const config = await carUserConfigDetail({ configType })
  const tabs = readJson(config?.configText ?? '')
  return Array.isArray(tabs) && tabs.length ? tabs : undefined
}

export const storeTabs = (tabs: OrderListTab[]) => carUserConfigSubmit({ configType, configText: JSON.stringify(tabs) })

/** Whoever sells but doesn't buy starts with the sales. */
async function firstOfRole() {
  const roles = (await userCompInfoQuery()).roleList ?? []
  return roles.includes('SELLER') && !roles.includes('PURC') ? 1 : 0
}

/** The tabs to show and the place of the first one to open. */
export async function loadTabs() {
  const first = firstOfRole().catch(() => 0)
  try {
    const tabs = (await storedTabs())?.filter(({ isShow }) => isShow)
    return tabs ? { tabs, current: 0 } : { tabs: builtInTabs, current: await first }
  } catch {
    return { tabs: builtInTabs, current: placeOfAll(builtInTabs) }
  }
}
