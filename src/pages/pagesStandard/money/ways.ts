import { showModal } from '@/platform/dialog'
import { dial } from '@/platform/dialler'
import { navigateTo } from '@/platform/pages'
import { useUserStore } from '@/store/user'

/** What the user can do about something that stands in the way. */
interface Way {
  name: string
  /** without it the dialog only closes */
  take?: () => unknown
}

/** The left button and the right one. */
export type Ways = [Way, Way]

const callStaff = { name: '联系工作人员', take: () => dial(useUserStore().phone) }

export const noMerchant: Ways = [callStaff, { name: '切换其他方式' }]
export const noAccount: Ways = [
  callStaff,
  { name: '开通电子账户', take: () => navigateTo('/pages/pagesStandard/accountOpen/accList') },
]
export const tooMuch = (correct?: () => unknown): Ways => [{ name: '修改金额', take: correct }, { name: '返回' }]

/** Whoever goes back takes neither way. */
export async function offerWays(content: string, [left, right]: Ways) {
  const { confirm, leave } = await showModal({
    content,
    showCancel: false,
    confirmText: left.name,
    confirmColor: '#666',
    leaveText: right.name,
    leaveColor: '#576B95',
  })
  if (confirm) await left.take?.()
  if (leave) await right.take?.()
}
