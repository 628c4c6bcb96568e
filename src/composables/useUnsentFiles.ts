import { onScopeDispose, type Ref } from 'vue'
import { showModal } from '@/platform/dialog'
import { onBack, usePage } from '@/platform/pages'

interface Place {
  page: number
  /** picked files that the back end doesn't have yet */
  files: Ref<unknown[]>
}

const places = new Set<Place>()
const waitingOn = (id: number) => [...places].filter(({ page, files }) => page === id && files.value.length)

async function mayLoseFiles(page: number, question: string) {
  const count = waitingOn(page).reduce((sum, { files }) => sum + files.value.length, 0)
  return !count || (await showModal({ content: `还有${count}个文件未上传，${question}` })).confirm
}

/** Gives a check to make before the content of the component's page is sent: it asks where files have not arrived. */
export function useUnsentFiles() {
  const { id } = usePage()
  return () => mayLoseFiles(id, '提交的内容将不包含这些文件，确定提交吗？')
}

/** Keeps a place's files from being forgotten, both when its page is sent and when it is left. */
export function keepUnsentFiles(files: Ref<unknown[]>) {
  const place = { page: usePage().id, files }
  places.add(place)
  onScopeDispose(() => places.delete(place))
  // One question for all places.
  onBack(() => waitingOn(place.page)[0] !== place || mayLoseFiles(place.page, '离开后需要重新选择，确定离开吗？'))
}
