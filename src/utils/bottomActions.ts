import type { IconName } from '@/components/parts/car-icon/icons'
import type { Address } from '@/routes'

/** One action of a page's bottom bar or menu. */
export interface BottomAction {
  /** its label; no two actions of a bar share one */
  name: string
  /** by which the page knows the action; `key` serves as well */
  id?: string
  key?: string
  type?: 'button' | 'icon'
  /** makes it an icon action, whatever its type */
  icon?: IconName
  /** address of a picture in place of the icon */
  image?: string
  /** of a button "primary", "normal", "warning", "error" or "cancel"; of either any colour such as "#2ecc71" */
  color?: string
  /** an icon that stands out on a light tint of its colour */
  tinted?: boolean
  /** permission that the user must hold to see it */
  pCode?: string
  /** hides the action while it is there and false */
  show?: unknown
  /** an icon action that never stands in the bar itself */
  showInMore?: boolean
  /** route that a tap opens */
  url?: Address
  /** called on a tap when there is no `url` */
  handleClick?: () => unknown
  loading?: boolean
  /** badge of an icon */
  msgCount?: number | string
  /** greys a button out; its page still gets the tap */
  disabled?: boolean
}

/** Opens the sheet with what the bar has no room for. */
export const more: BottomAction = { name: '更多', key: '__more__', type: 'icon', icon: 'more-circle' }

type Holds = (code: string) => boolean

export const visibleActions = (actions: BottomAction[], holds: Holds) =>
  actions.filter((action) => (!action.pCode || holds(action.pCode)) && (!('show' in action) || action.show))

const isIcon = ({ icon, image }: BottomAction) => Boolean(icon || image)

/** Shares the actions out to the bar's icons, its text buttons and the sheet behind "更多". */
export function arrangeActions(actions: BottomAction[], { iconBtnNum, holds }: { iconBtnNum: number; holds: Holds }) {
  const visible = visibleActions(actions, holds)
  const icons = visible.filter((action) => isIcon(action) && !action.showInMore)
  const kept = icons.length > iconBtnNum ? icons.slice(0, iconBtnNum - 1) : icons
  const sheet = [...icons.slice(kept.length), ...visible.filter((action) => isIcon(action) && action.showInMore)]
  return {
    icons: sheet.length ? [...kept, more] : kept,
    sheet,
    buttons: visible.filter((action) => !isIcon(action) && action.type !== 'icon'),
  }
}
