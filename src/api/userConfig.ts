import { endpoint } from './endpoint'

/** A setting of the user, for example "ORD_CUSTOM_TAB", the tabs of the order list. */
interface ConfigKey {
  configType: string
}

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

/** `configText`: JSON text, empty until something is saved */
export const carUserConfigDetail = endpoint<ConfigKey, { configText?: string } | null>(
  'POST /mercApp/customer/carUserConfig/qryDetail',
)
export const carUserConfigSubmit = endpoint<ConfigKey & { configText: string }>(
  'POST /mercApp/customer/carUserConfig/submit',
)
