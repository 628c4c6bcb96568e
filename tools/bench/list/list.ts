/*
 * Shows a list as the first page of the app, so that scrolling through it can be timed.
 */
import { createTrelvo } from '../../../src/app'
import { openFirstPage } from '../../../src/platform/pages'
import { setView } from '../../../src/platform/pages/views'
import List from './list.vue'

const route = 'pages/uiDemo/uiDemo'
setView(route, List)
history.replaceState(null, '', `/${route}`)
createTrelvo().mount('#app')
void openFirstPage()
