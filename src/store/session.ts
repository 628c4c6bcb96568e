import { loginOut, type TokenReply } from '@/api/account'
import { orNothing } from '@/api/refusal'
import { clearCookies } from '@/platform/cookies'
import { reLaunch } from '@/platform/pages'
import { forgetUserStorage, removeStorage, setStorage } from '@/platform/storage'
import { isOfCopies } from '@/platform/stored'
import { toast } from '@/platform/toast'
import { get } from '@/utils/store/cookie'
import { useMsgCountStore } from './msgCount'
import { useUserStore } from './user'

const home = '/pages/index/index'

/** Signed in for good: a sign-in that waits for verification or a first password doesn't count. */
export const hasSession = () => Boolean(get('login_status')) && !get('login_unfinished')

/** Keeps the tokens of a reply. Where one is missing the stored one stays. */
function storeTokens({ token, mngToken }: TokenReply) {
  if (token) setStorage('login_status', token)
  if (mngToken) setStorage('login_token', mngToken)
}

/**
 * Keeps the tokens of a sign-in. Until `finishSession` they serve its next step only. The former ones go first, by
 * which other tabs learn that their session is over.
 */
export function beginSession(tokens: TokenReply) {
  removeStorage('login_status')
  removeStorage('login_token')
  storeTokens(tokens)
  setStorage('login_unfinished', true)
}

function forgetUser(goes?: (key: string) => boolean) {
  useMsgCountStore().setCounts({ msg: 0 })
  useUserStore().$reset()
  forgetUserStorage(goes)
  void clearCookies()
}

/**
 * Starts the session of a user in a company: nothing of the former stays, and home loads the profile. That tells whether
 * the half filled forms on the phone are his.
 */
export function finishSession(tokens?: TokenReply) {
  const all = { token: tokens?.token || get('login_status'), mngToken: tokens?.mngToken || get('login_token') }
  forgetUser((key) => !isOfCopies(key))
  return renewSession(all)
}

/** The same user goes on from the home page, under a new token. */
export function renewSession(tokens: TokenReply) {
  storeTokens(tokens)
  return reLaunch(home)
}

/** Signs out, also when the back end can't be reached, and opens the sign-in page. */
export function CarLogout(text = '您已退出登录,请重新登录') {
  // It takes the token along before that is forgotten.
  void orNothing(loginOut())
  forgetUser()
  void toast(text)
  return reLaunch('/pages/login/index')
}
