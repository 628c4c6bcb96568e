import { orNothing } from '@/api/refusal'
import { dial } from '@/platform/dialler'
import { toast } from '@/platform/toast'
import { useTapWindow } from './useTapWindow'

/** Lets the user phone somebody, and notes with the back end that a call was started. A double tap starts one. */
export function useCall(note: () => Promise<unknown>) {
  const counts = useTapWindow('call')

  return async function call(phone?: string) {
    if (!phone) return toast('暂无联系电话')
    if (!counts()) return
    dial(phone)
    await orNothing(note())
  }
}
