import { Toast } from 'vant'
import 'vant/es/toast/style'
import { createApp, h, watchEffect } from 'vue'
import { modalShown } from './dialog'
import { topPage } from './pages/stack'
import { loadings, message } from './toast'
import './toast-kit.css'

/** A dialog may open while a message is shown, and cause the next one. */
const overAll = 10_000

let waitingFor = ''

function drawLoading() {
  const loading = loadings.findLast(({ page }) => page === topPage.value?.id)
  // It keeps its text while it fades away.
  waitingFor = loading?.text ?? waitingFor
  // A question comes first, since nothing can be tapped behind the indicator.
  const show = Boolean(loading) && !modalShown.value
  return h(Toast, { show, type: 'loading', message: waitingFor, duration: 0, forbidClick: true })
}

function drawMessage() {
  const { show, text, type, low } = message
  const position = low ? 'bottom' : 'middle'
  return h(Toast, { show, type, message: text, position, duration: 0, wordBreak: 'break-word', zIndex: overAll })
}

// Nor does a message cover a question, and it stays where it is when that has gone.
watchEffect(() => {
  if (message.show && modalShown.value) message.low = true
})

createApp(() => [drawLoading(), drawMessage()]).mount(document.body.appendChild(document.createElement('div')))
