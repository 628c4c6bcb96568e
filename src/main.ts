import { createTrelvo } from './app'
import { readDevice } from './platform/device'
// It comes with the first screen: a phone loses more time on twenty small files.
import './pages/login/index.vue'
import { openFirstPage, preload } from './platform/pages'
import { getStorage, restoreStorage } from './platform/storage'
import { hasSession } from './store/session'
import { readProfile } from './store/user'

async function open() {
  // The app also opens where the phone doesn't answer.
  await Promise.allSettled([readDevice(), restoreStorage()])
  const next = hasSession() ? '/pages/index/index' : '/pages/login/index'
  // Without a session and a waiting package the launch page would only lead on to signing in.
  if (location.pathname === '/' && !hasSession() && !getStorage('DOWN_FILE_URL')) history.replaceState(null, '', next)
  preload(next)
  createTrelvo().mount('#app')
  // The launch page and home read it themselves.
  if (hasSession() && !['/', next].includes(location.pathname)) await readProfile()
  void openFirstPage()

  // Nothing of it is needed to use the first page.
  const later = globalThis.requestIdleCallback ?? setTimeout
  later(() => void import('./start').then(({ start }) => start()))
}

// The files of a phone's plugins import from the one that holds this module, so it can't wait for them itself.
void open()
