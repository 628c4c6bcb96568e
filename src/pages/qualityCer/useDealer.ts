import { reactive } from 'vue'
import { carInfQuery, UsrInfoQry } from '@/api/qualification'
import { usePageRecord } from '@/composables/usePageRecord'
import { usePage } from '@/platform/pages'
import { newDealer, storedDealer } from './dealerRecord'

/** The dealer as he is entered, and how far the platform is with him. */
export function useDealer() {
  const page = usePage<'pages/qualityCer/index'>()
  const dealer = reactive(newDealer())
  let isFilled = false
  /** The platform has his data: the page stays locked, unless his account couldn't be opened with them. */
  let isTaken = page.query.authStatus === '2'

  async function read() {
    const { authStatus, incomeStatus } = await UsrInfoQry()
    const stored = await carInfQuery()
    isTaken ||= authStatus === '1' || authStatus === '2'
    const isReopened = authStatus === '2' && ['03', '04'].includes(incomeStatus)
    const isLocked = isTaken && !isReopened
    // What has been entered since stays as long as it can still be sent.
    if (!isFilled || isLocked) {
      Object.assign(dealer, storedDealer(stored))
      isFilled = true
    }
    if (isReopened) page.title = '开通电子账户'
    return { ...stored, isReopened, isLocked }
  }

  const { loaded: standing, failed, reload } = usePageRecord(read)
  return { dealer, standing, failed, reload }
}
