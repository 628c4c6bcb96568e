import { onPullDownRefresh, onShow } from '@/platform/pages'
import { withLoading } from '@/platform/toast'
import { useLoaded } from './useLoaded'

/** The record that a page shows. Others change it too, so it is read again whenever the user comes back. */
export function usePageRecord<T>(read: () => Promise<T>) {
  const { loaded, failed, load } = useLoaded(read)
  /** reads it again after something was done to it; what is shown stays until then */
  const reload = () => withLoading('加载中', load())
  onShow(() => loaded.value && reload())
  onPullDownRefresh(load)
  return { loaded, failed, load, reload }
}
