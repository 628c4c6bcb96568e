import { isBlackAccQur } from '@/api/orderForm'
import { Refusal } from '@/api/refusal'
import { useInquiry } from '@/composables/useInquiry'
import { onShow } from '@/platform/pages'
import { toast } from '@/platform/toast'

/**
 * Asks the bank about the payees before something is sent. It warns once while the page is shown; who sends again then
 * goes on.
 */
export function useBlacklist(
  warning = '该电子账户已被加入苏商银行黑名单，如需继续使用电子账户支付请更换收款人账户，或选择人工付款',
) {
  const inquire = useInquiry()
  let isWarned = false
  onShow(() => (isWarned = false))

  return async function askAbout(payeeKey: string) {
    const { blackFlag, name = '' } = (await inquire(isBlackAccQur({ scene: '01', recInfo: [payeeKey] }))) ?? {}
    if (blackFlag !== 'Y' || isWarned) return
    isWarned = true
    void toast(name + warning, { duration: 5000 })
    throw new Refusal()
  }
}
