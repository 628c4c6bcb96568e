import { createTrelvo } from './app'
import { readDevice } from './platform/device'
import { restoreStorage } from './platform/storage'
import { start } from './start'

await Promise.all([readDevice(), restoreStorage()])
createTrelvo().mount('#app')
start()
