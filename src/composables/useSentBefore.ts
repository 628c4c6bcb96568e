import type { Ref } from 'vue'
import { showModal } from '@/platform/dialog'
import { onRefused, usePage, useTurn } from '@/platform/pages'
import { withLoading } from '@/platform/toast'
import { money } from '@/utils/format'
import { useReadAgain } from './useReadAgain'

/** What a page reads, see `useLoaded`. */
interface Read<R> {
  loaded: Ref<R | undefined>
  failed: Ref<boolean | string>
  load: () => Promise<unknown>
}

interface SentMoney<R> {
  /** what is sent, for example "该订单申请中和已付款的金额" */
  name: string
  /** how much of it the record tells; nothing if it is the record of something else */
  sum: (record: R) => number | undefined
  /** empties the amount that was entered */
  empty: () => unknown
}

/**
 * Money of which a record tells how much was sent before: by a colleague, or from here with a reply that was lost. It is
 * read again after a lost reply, and by the check that this gives, which is to be made before more is sent.
 */
export function useSentBefore<R>({ loaded, failed, load }: Read<R>, { name, sum, empty }: SentMoney<R>) {
  const turn = useTurn()
  const page = usePage()
  const readAgain = useReadAgain()
  const known = () => (loaded.value === undefined ? undefined : sum(loaded.value))

  /** Tells the user if more was sent than the page knew, once `react` has done what follows from that. */
  async function hasGrown(reading: Promise<unknown>, advice: string, react?: () => unknown) {
    const before = known()
    await reading
    const now = known()
    // What wasn't known before hasn't grown.
    if (before === undefined || now === undefined || now <= before || !(await turn())) return false
    react?.()
    await showModal({ content: `${name}由${money(before)}元增至${money(now)}元，${advice}`, showCancel: false })
    return true
  }

  onRefused(() => page.unsure && hasGrown(load(), '上次提交可能已成功。请核对后重新填写金额', empty))

  // The user is to compare it with what the page shows.
  return async () => !(await hasGrown(withLoading('加载中', load()), '请核对后再提交', readAgain)) && !failed.value
}
