import { ref } from 'vue'
import { SendCheckCode } from '@/api/account'
import { brandId } from '@/config'
import { isAccountPhone } from '@/utils/accountRules'
import { allMet } from '@/utils/allMet'
import { useSmsCode } from './useSmsCode'

/** A phone that the user types, and the SMS code that it gets. */
export function usePhoneCode(smsType: string, accepts = isAccountPhone, message = '请输入正确的手机号码') {
  const phone = ref('')
  const code = ref('')
  const sms = useSmsCode({
    check: () => allMet([accepts(phone.value), message]),
    send: () => SendCheckCode({ phone: phone.value, smsType, brandId }),
  })
  return { phone, code, sms }
}
