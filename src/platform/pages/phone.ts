import { Capacitor } from '@capacitor/core'
import { mayLeave, userBack } from './navigate'
import { runHooks, topPage } from './stack'

/** The phone's back key: as `userBack`, but from the lowest page and from main pages it leaves the app. */
export async function backKey(leaveApp: () => unknown) {
  const page = topPage.value
  if (page?.below.length && !page.route.quit) return userBack()
  if (await mayLeave()) leaveApp()
}

/** Tells the shown page when the app goes to the background and comes back, and listens to the phone's back key. */
export async function followPhone() {
  document.addEventListener('visibilitychange', () => {
    const hooks = topPage.value?.hooks
    if (hooks) void runHooks(document.hidden ? hooks.hide : hooks.show)
  })
  if (!Capacitor.isNativePlatform()) return
  const { App } = await import('@capacitor/app')
  await App.addListener('backButton', () => void backKey(() => App.minimizeApp()))
}
