import { loginOut, type TokenReply } from '@/api/account'
import { reLaunch } from '@/platform/pages'
import { removeStorage, setStorage } from '@/platform/storage'
import { toast } from '@/platform/toast'
import { get, remove } from '@/utils/store/cookie'
import { useUserStore } from './user'

/** Work of the former user that a page would otherwise offer to the next one. */
const drafts = ['procurement-form', 'carGroup-form', 'lastSelectedList']

/** Buffers of uploaded images that pages hand to one another. */
const imageBuffers = ['app', 'img_list1', 'img_list', 'img_assess', 'img_sale', 'img_enter', 'ossimg_list', 'sign_img']

const sessionKeys = ['login_status', 'login_token', 'userInfo', 'carInfo', 'repaymentRulesForm', 'notMoreTap']

/** Signed in for good: a sign-in that waits for verification or a first password doesn't count. */
export const hasSession = () => Boolean(get('login_status')) && !get('login_unfinished')

/** Keeps the tokens of a sign-in reply. Until `finishSession` they serve the next step of the sign-in only. */
export function storeTokens({ token, mngToken }: TokenReply, replacesBoth = true) {
  setStorage('login_status', token)
  if (mngToken) setStorage('login_token', mngToken)
  else if (replacesBoth) removeStorage('login_token')
  setStorage('login_unfinished', true)
}

/** Starts the session: nothing of the former user stays, the profile is loaded, the home page opens. */
export async function finishSession() {
  const user = useUserStore()
  drafts.forEach(removeStorage)
  removeStorage('login_unfinished')
  user.$reset()
  await user.getUserInfo()
  await reLaunch('/pages/index/index')
}

/** Signs out, also when the back end can't be reached, and opens the sign-in page. */
export async function CarLogout(text = '您已退出登录,请重新登录') {
  try {
    return await loginOut()
  } finally {
    toast(text)
    for (const key of [...imageBuffers, ...sessionKeys, ...drafts]) remove(key)
    removeStorage('login_unfinished')
    useUserStore().$reset()
    setTimeout(() => void reLaunch('/pages/login/index'), 200)
  }
}
