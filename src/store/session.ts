import { loginOut, type TokenReply } from '@/api/account'
import { reLaunch } from '@/platform/pages'
import { removeStorage, setStorage } from '@/platform/storage'
import { toast } from '@/platform/toast'
import { get } from '@/utils/store/cookie'
import { useMsgCountStore } from './msgCount'
import { useUserStore } from './user'

/** Work of the former user that a page would otherwise offer to the next one. */
const drafts = ['procurement-form', 'carGroup-form', 'lastSelectedList']

/** Buffers of uploaded images that pages hand to one another. */
const imageBuffers = [
  'app',
  'img_list1',
  'img_list',
  'img_assess',
  'img_sale',
  'img_enter',
  'ossimg_list',
  'sign_img',
  'oss_sign',
  'order_Img',
  'upLoadImg',
]

const sessionKeys = ['login_status', 'login_token', 'userInfo', 'carInfo', 'repaymentRulesForm', 'notMoreTap']

const home = '/pages/index/index'

/** Signed in for good: a sign-in that waits for verification or a first password doesn't count. */
export const hasSession = () => Boolean(get('login_status')) && !get('login_unfinished')

/** Keeps the tokens of a reply. One without a management token leaves the stored one. */
function storeTokens({ token, mngToken }: TokenReply) {
  setStorage('login_status', token)
  if (mngToken) setStorage('login_token', mngToken)
}

/** Keeps the tokens of a sign-in. Until `finishSession` they serve its next step only. */
export function beginSession(tokens: TokenReply) {
  removeStorage('login_token')
  storeTokens(tokens)
  setStorage('login_unfinished', true)
}

function forgetUser() {
  drafts.forEach(removeStorage)
  removeStorage('login_unfinished')
  useMsgCountStore().setCounts({ msg: 0 })
  useUserStore().$reset()
}

/** Starts the session of a user in a company: nothing of the former stays, the profile is loaded, home opens. */
export async function finishSession(tokens?: TokenReply) {
  if (tokens) storeTokens(tokens)
  forgetUser()
  // A refusal has been shown; the page stays.
  const profile = await useUserStore()
    .getUserInfo()
    .catch(() => undefined)
  if (profile) await reLaunch(home)
}

/** The same user goes on from the home page, under a new token. */
export function renewSession(tokens: TokenReply) {
  storeTokens(tokens)
  return reLaunch(home)
}

/** Signs out, also when the back end can't be reached, and opens the sign-in page. */
export async function CarLogout(text = '您已退出登录,请重新登录') {
  try {
    return await loginOut()
  } finally {
    toast(text)
    for (const key of [...imageBuffers, ...sessionKeys]) removeStorage(key)
    forgetUser()
    setTimeout(() => void reLaunch('/pages/login/index'), 200)
  }
}
