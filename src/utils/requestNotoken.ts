import { createClient } from './http'
import { get } from './store/cookie'

/** Carries the calls made before there is a session, or that must not show one. */
export const requestNotoken = createClient({
  headers: () => ({ deviceId: get('clientid') }),
  succeeds: (code) => code === '000000',
  toastTime: 2000,
  networkMessage: '请检查您的手机网路连接是否正常',
})
