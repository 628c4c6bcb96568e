import type { IconName } from '@/components/parts/car-icon/icons'

/** A choice that a sheet at the foot of the screen offers. */
export interface BottomOption {
  name: string
  /** by which the sheet's owner knows the choice */
  value?: unknown
  icon?: IconName
  /** a line under the name */
  discount?: string
}
