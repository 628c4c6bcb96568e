import { ActionSheet } from 'vant'
import 'vant/es/action-sheet/style'
import { createApp, h, ref } from 'vue'
import { topPage } from './pages/stack'

const closingTime = 300

/** Asks where a picture or a video comes from; `camera` names that choice. Nothing when the user cancels. */
export function askForSource(camera: string) {
  const sources = { [camera]: 'camera', 从相册选择: 'album' } as const
  const show = ref(true)
  const place = document.body.appendChild(document.createElement('div'))
  const back = topPage.value?.hooks.back
  return new Promise<'camera' | 'album' | undefined>((answer) => {
    function close(source?: 'camera' | 'album') {
      show.value = false
      answer(source)
      return false
    }
    // Going back closes the sheet, not the page below.
    const cancel = () => close()
    back?.push(cancel)
    const sheet = createApp(() =>
      h(ActionSheet, {
        show: show.value,
        actions: Object.keys(sources).map((name) => ({ name })),
        cancelText: '取消',
        closeOnPopstate: false,
        onSelect: ({ name }: { name: string }) => close(sources[name]),
        'onUpdate:show': cancel,
        onClosed() {
          back?.splice(back.indexOf(cancel), 1)
          setTimeout(() => (sheet.unmount(), place.remove()), closingTime)
        },
      }),
    )
    sheet.mount(place)
  })
}
