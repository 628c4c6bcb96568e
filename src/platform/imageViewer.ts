import { showImagePreview } from 'vant'
import 'vant/es/image-preview/style'
import { watch } from 'vue'
import { topPage } from './pages/stack'

/** Shows pictures over the whole screen, to swipe through and zoom, beginning with one of them. */
export function viewImages(addresses: string[], startPosition = 0) {
  const back = topPage.value?.hooks.back
  // Going back closes the pictures, not the page below.
  const close = () => {
    viewer?.close()
    return false
  }
  back?.push(close)
  // They don't cover a page that opens by itself, such as the one to sign in.
  const stop = watch(topPage, close)
  const viewer = showImagePreview({
    images: addresses,
    startPosition,
    closeOnPopstate: false,
    onClose() {
      stop()
      back?.splice(back.indexOf(close), 1)
    },
  })
}
