import { watch } from 'vue'
import { orNothing } from './api/refusal'
import { forgetOldCopies } from './composables/formCopy'
import { offerUpdate, queryUpdate } from './composables/useUpdateCheck'
import { os } from './platform/device'
import { followPhone, openAddress, topPage } from './platform/pages'
import { prepareScreen } from './platform/screen'
import { startPush } from './platform/push'
import { listenToPush, notify, onPush, type PushMessage } from './platform/pushMessages'
import { reload } from './platform/reload'
import { playSound } from './platform/sound'
import { onOtherTab, setStorage } from './platform/storage'
import { toast } from './platform/toast'
import { hasSession } from './store/session'
import { messageRoute, offlineRoute } from './utils/messageRoute'
import { namesOwnHostsOnly } from './utils/namedHosts'

/** What runs once beside the first page. */
export function start() {
  forgetOldCopies()
  void prepareScreen()
  void followPhone()
  void checkUpdate()
  if (os() === 'android') onPush('receive', receiveMessage)
  onPush('tap', openMessage)
  void listenToPush()
  if (hasSession()) startPush()
  onOtherTab('login_status', startAnew)
  // Messages and questions must also come up once the network has gone.
  void import('./platform/toast-kit').catch(() => undefined)
  void import('./overlays.vue').catch(() => undefined)
}

async function checkUpdate() {
  const newest = await orNothing(queryUpdate())
  if (!newest) return
  setStorage('IS_UPDATE', newest.isUpdate ? 'Y' : 'N')
  if (newest.isUpdate) offerUpdate(newest, 'ZD')
}

/** Turns a message that arrives while the app is open into a notification with a sound. */
function receiveMessage(message: PushMessage) {
  const { sound } = message.payload as { sound?: string }
  if (!message.shown) void notify({ ...message, payload: JSON.stringify(message.payload) })
  if (!sound || sound === 'default') return
  playSound(sound).catch((error: Error) => {
    console.debug(error.message)
    setTimeout(() => toast(JSON.stringify(error.message), { duration: 25_000 }), 100)
  })
}

/** Any app on the phone can start this one with a message, which must not show foreign pages under the app's titles. */
async function openMessage({ title, payload }: PushMessage) {
  const route = title === 'offline' && typeof payload === 'string' ? offlineRoute(payload) : messageRoute(payload)
  if (!namesOwnHostsOnly(route)) return
  await launched()
  setTimeout(() => void openAddress(route), 100)
}

/** Where the tap has started the app, the page that follows the launch page would close the message's page. */
async function launched() {
  while (!topPage.value || topPage.value.route.route === 'pages/index')
    await new Promise((resolve) => watch(topPage, resolve, { once: true }))
}

/** Another tab has ended the session: from now on calls would go out for whoever signs in there. */
function startAnew() {
  history.replaceState(null, '', '/')
  reload()
}
