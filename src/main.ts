import { createTrelvo } from './app'
import { readDevice } from './platform/device'
import { preload } from './platform/pages'
import { restoreStorage } from './platform/storage'
import { hasSession } from './store/session'

await Promise.all([readDevice(), restoreStorage()])
// The page behind the launch page loads beside it.
preload(hasSession() ? '/pages/index/index' : '/pages/login/index')
createTrelvo().mount('#app')
// Nothing of it is needed to use the first page.
const later = globalThis.requestIdleCallback ?? setTimeout
later(() => void import('./start').then(({ start }) => start()))
