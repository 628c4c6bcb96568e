import { Refusal } from '@/api/refusal'
import { onPullDownRefresh, onRefused, onShow } from '@/platform/pages'
import { toast, withLoading } from '@/platform/toast'
import { useLoaded } from './useLoaded'

function missing(): never {
  void toast('加载失败')
  throw new Refusal()
}

/** What a call answers, where that can't be nothing. */
export const wanted = async <T>(reply: Promise<T>) => (await reply) || missing()

/** Reads what may not be there yet: an empty record stands for it. Once there was one, it can't be nothing any more. */
export function wantedOnceThere<T extends object>(read: () => Promise<T | undefined>) {
  let isThere = false
  return async (): Promise<Partial<T>> => {
    const record = (await read()) ?? {}
    const isEmpty = !Object.keys(record).length
    if (isThere && isEmpty) missing()
    isThere = !isEmpty
    return record
  }
}

/**
 * The record that a page shows. Others change it too, so it is read again whenever the user comes back.
 * @param rests tells whether nothing reads it again by itself for now
 */
export function usePageRecord<T>(read: () => Promise<T>, rests = () => false) {
  const { loaded, failed, load } = useLoaded(() => wanted(read()))
  /** reads it again after something was done to it; what is shown stays until then */
  const reload = () => withLoading('加载中', load())
  let isBack = false
  onShow(() => {
    // What is still on its way may have been read before the user did something on another page.
    if (isBack && !rests()) return loaded.value ? reload() : load()
    isBack = true
  })
  onPullDownRefresh(async () => rests() || load())
  onRefused(() => loaded.value && !rests() && load())
  return { loaded, failed, load, reload }
}
