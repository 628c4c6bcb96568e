import { computed, ref } from 'vue'
import { SendCheckCode } from '@/api/account'
import { brandId } from '@/config'
import { toast } from '@/platform/toast'
import { useNotMoreTap } from '@/utils/taps'

const waitingTime = 60

export const isPhone = (text: string) => /^1[3-9]\d{9}$/.test(text)

/** Requests SMS codes for a phone and counts the seconds until another may be requested. */
export function useSmsCode(smsType: string) {
  const loading = ref(false)
  /** seconds left until another code */
  const codeCD = ref(0)
  const codeCount = ref(0)
  const notMoreTap = useNotMoreTap()

  const label = computed(() => {
    if (codeCD.value) return `${codeCD.value}s`
    return codeCount.value ? '重新获取验证码' : '获取验证码'
  })

  const requestCode = (phone: string) => notMoreTap(() => send(phone))

  async function send(phone: string) {
    if (loading.value || codeCD.value) return
    if (!isPhone(phone)) return toast('请输入正确手机号码')
    loading.value = true
    try {
      await SendCheckCode({ phone, smsType, brandId })
      codeCount.value++
      countDown()
    } catch {
      // The client has shown the message.
    } finally {
      loading.value = false
    }
  }

  function countDown() {
    codeCD.value = waitingTime
    const ticker = setInterval(() => {
      if (--codeCD.value < 1) clearInterval(ticker)
    }, 1000)
  }

  return { loading, codeCD, codeCount, label, requestCode }
}
