import { onBeforeMount } from 'vue'
import { orNothing } from '@/api/refusal'
import { gainShareId, type ShareLink } from '@/api/share'
import { useSubmit } from '@/composables/useSubmit'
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
  let issued: Promise<string> | undefined

  /** Gives the path of the shared page. After a failure it is asked for anew. */
  function path() {
    issued ??= Promise.resolve(target()).then(issue)
    issued.catch(() => (issued = undefined))
    return issued
  }
  onBeforeMount(() => orNothing(path()))

  /** Sends the share once it is there. */
  const share = (send: (path: string) => unknown) =>
    submit({ reads: true, send: () => withLoading('请稍后...', path()), after: send })

  return { share }
}
