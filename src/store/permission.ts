import type { FieldConfig } from '@/api/appForm'
import { useUserStore } from './user'

const everything = '*:*:*'

/** Whether the user holds the permission code. Codes are compared whole. */
export function hasPermi(code: string) {
  const held = useUserStore().permissions
  return held.includes(everything) || held.includes(code)
}

/** Whether the user holds at least one of the codes. */
export function checkPermi(codes: string[]) {
  if (Array.isArray(codes) && codes.length) return codes.some(hasPermi)
  console.error(`need roles! Like checkPermi="['system:user:add','system:user:edit']"`)
  return false
}

/** Whether the company's form configuration requires a field; `fallback` where it says nothing. */
export const isRequired = (configs: FieldConfig[] | undefined, name: string, fallback: unknown) =>
  decide('isRequired', configs, name, fallback)

/** Whether the company's form configuration shows a field; `fallback` where it says nothing. */
export const isShow = (configs: FieldConfig[] | undefined, name: string, fallback: unknown) =>
  decide('isShow', configs, name, fallback)

function decide(flag: 'isRequired' | 'isShow', configs: FieldConfig[] = [], name: string, fallback: unknown) {
  const config = configs?.find((field) => field.name === name)
  return Boolean(config ? config[flag] : fallback)
}
