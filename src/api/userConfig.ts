import { endpoint } from './endpoint'

/** A setting of the user, for example "ORD_CUSTOM_TAB", the tabs of the order list. */
interface ConfigKey {
  configType: string
}

/** `configText`: JSON text, empty until something is saved */
export const carUserConfigDetail = endpoint<ConfigKey, { configText?: string } | null>(
  'POST /mercApp/customer/carUserConfig/qryDetail',
)
export const carUserConfigSubmit = endpoint<ConfigKey & { configText: string }>(
  'POST /mercApp/customer/carUserConfig/submit',
)
