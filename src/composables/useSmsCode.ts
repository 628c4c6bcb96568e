import { reactive } from 'vue'
import { succeeds } from '@/api/refusal'
import { useNotMoreTap } from '@/utils/taps'

const waitingTime = 60

interface Options {
  /** runs first on each tap; false stops here, the user has been told why */
  check?: () => boolean
  /** asks the back end to send a code */
  send: () => Promise<unknown>
}

/** The codes that a page requests. `car-code-field` draws the button. */
export interface SmsCode {
  /** a request is on its way */
  loading: boolean
  /** seconds left until another code may be requested */
  codeCD: number
  /** codes sent since the page opened */
  codeCount: number
  request: () => void
}

export function useSmsCode({ check, send }: Options): SmsCode {
  const notMoreTap = useNotMoreTap()
  const sms = reactive({ loading: false, codeCD: 0, codeCount: 0, request })

  function request() {
    if (!sms.loading && !sms.codeCD && (!check || check())) notMoreTap(ask)
  }

  async function ask() {
    sms.loading = true
    const isSent = await succeeds(send())
    sms.loading = false
    if (!isSent) return
    sms.codeCount++
    countDown()
  }

  /** Goes by the time that has passed: no timer runs while the user looks the code up in another app. */
  function countDown() {
    const end = performance.now() + waitingTime * 1000
    sms.codeCD = waitingTime
    const ticker = setInterval(() => {
      sms.codeCD = Math.max(0, Math.round((end - performance.now()) / 1000))
      if (!sms.codeCD) clearInterval(ticker)
    }, 1000)
  }

  return sms
}
