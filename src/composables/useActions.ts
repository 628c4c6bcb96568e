import { openAddress } from '@/platform/pages'
import type { BottomAction } from '@/utils/bottomActions'
import { useTapWindow } from './useTapWindow'

interface ActionOptions {
  /** whether actions are ignored just now */
  blocked: () => boolean | undefined
  /** runs first on each tap that counts; true when nothing else is to happen */
  onTap: (action: BottomAction) => boolean | void
  /** gets the actions that neither open a route nor have a handler of their own */
  report: (action: BottomAction) => void
}

/** What a tap on an action of a bar or menu does. */
export function useActions(kind: 'bar' | 'menu', { blocked, onTap, report }: ActionOptions) {
  const counts = useTapWindow(kind, 300)
  return function tap(action: BottomAction) {
    if (!counts()) return
    if (onTap(action) || blocked() || action.loading) return
    if (action.url) void openAddress(action.url)
    else if (action.handleClick) action.handleClick()
    else report(action)
  }
}
