import { type ComponentInternalInstance, getCurrentInstance, onScopeDispose, type Ref } from 'vue'
import { showModal } from '@/platform/dialog'
import { onBack, usePage } from '@/platform/pages'

type Component = ComponentInternalInstance | null

interface Place {
  page: number
  component: Component
  /** picked files that the back end doesn't have yet */
  files: Ref<unknown[]>
}

const places = new Set<Place>()
const waitingOn = (id: number) => [...places].filter(({ page, files }) => page === id && files.value.length)

/** Whether a component is another one or lies in it. */
function isWithin(component: Component, outer: Component) {
  while (component && component !== outer) component = component.parent
  return component === outer
}

async function mayLoseFiles(waiting: Place[], question: string) {
  const count = waiting.reduce((sum, { files }) => sum + files.value.length, 0)
  return !count || (await showModal({ content: `还有${count}个文件未上传，${question}` })).confirm
}

/**
 * Gives a check to make before the component sends what lies in it: it asks where files have not arrived. A page may
 * hold several parts that are sent by themselves.
 */
export function useUnsentFiles() {
  const { id } = usePage()
  const component = getCurrentInstance()
  const isOwn = (place: Place) => isWithin(place.component, component)
  return () => mayLoseFiles(waitingOn(id).filter(isOwn), '提交的内容将不包含这些文件，确定提交吗？')
}

/** Keeps a place's files from being forgotten, both when its part of the page is sent and when the page is left. */
export function keepUnsentFiles(files: Ref<unknown[]>) {
  const place = { page: usePage().id, component: getCurrentInstance(), files }
  places.add(place)
  onScopeDispose(() => places.delete(place))
  // One question for all places.
  onBack(() => {
    const waiting = waitingOn(place.page)
    return waiting[0] !== place || mayLoseFiles(waiting, '离开后需要重新选择，确定离开吗？')
  })
}
