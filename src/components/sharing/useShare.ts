import { onBeforeMount, ref } from 'vue'
import { orNothing } from '@/api/refusal'
import { gainShareId, type ShareLink } from '@/api/share'
import { useSubmit } from '@/composables/useSubmit'
import { onShow } from '@/platform/pages'
import { withLoading } from '@/platform/toast'

const pages = { ALONE_CAR: 'carShare', MORE_CAR: 'multiCar', SHOP: 'shopPage' }

/** What is to be shared, beside what follows from its type. */
type Target = Omit<ShareLink, 'shareSource' | 'shareUrl'>

async function issue(target: Target) {
  const shareUrl = `pages/applet/${pages[target.shareType]}?`
  const { shareId } = await gainShareId({ ...target, shareSource: 'MERC_APP', shareUrl })
  return `${shareUrl}shareId=${encodeURIComponent(shareId)}`
}

/** Has a share issued as the page opens. */
export function useShare(target: () => Target | Promise<Target>) {
  const { submit } = useSubmit()
  /** of the shared page, once there is one */
  const path = ref('')
  const failed = ref(false)
  let issuing: Promise<string> | undefined

  /** After a failure it is asked for anew. */
  function issued() {
    failed.value = false
    issuing ??= Promise.resolve(target()).then(issue)
    issuing.then(
      (own) => (path.value = own),
      () => {
        issuing = undefined
        failed.value = true
      },
    )
    return issuing
  }
  const load = () => orNothing(issued())
  onBeforeMount(load)

  let comeBack = () => {}
  onShow(() => comeBack())
  const isBack = () => new Promise<void>((resolve) => (comeBack = resolve))

  /**
   * Sends the share once it is there. WeChat doesn't report back from a chat in which the user stays, so that his return
   * ends it too.
   */
  const share = (send: (path: string) => unknown) =>
    submit({
      reads: true,
      send: () => withLoading('请稍后...', issued()),
      after: (own) => Promise.race([send(own), isBack()]),
    })

  return { path, failed, load, share }
}
