import { navigateTo, topPage } from '@/platform/pages'
import { createClient } from './http'
import { get } from './store/cookie'

const aboutPage = '/pages/index/about/index'
let isOpening = false

/** Shows where a newer app is to be had. Many calls may be refused for it, at once and one after the other. */
async function openAbout() {
  if (isOpening || `/${topPage.value?.route.route}` === aboutPage) return
  isOpening = true
  await navigateTo(aboutPage).finally(() => (isOpening = false))
}

/** Carries every call of a signed-in user, to both back ends. */
export const request = createClient({
  headers({ isPC }) {
    const token = get(isPC ? 'login_token' : 'login_status')
    if (isPC && !token) return undefined
    return { Authorization: `Bearer ${token}`, deviceId: get('clientid'), timeout: '10000' }
  },
  succeeds: (code) => code === '000000' || code == 200,
  toastTime: 5000,
  networkMessage: '请检查您的手机网络连接是否正常',
  onRefusal(code) {
    if (code === 'PUB30000') void openAbout()
  },
  readsXml: true,
})
