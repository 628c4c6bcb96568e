import { countRead } from '@/api/message'
import { orNothing } from '@/api/refusal'
import { useMsgCountStore } from '@/store/msgCount'

/** Counts the unread messages of both kinds anew. When one count fails, the badge keeps its number; none comes back. */
export async function countMessages() {
  const { setCounts } = useMsgCountStore()
  const counts = await orNothing(Promise.all([countRead({ tmplTyp: '01' }), countRead({ tmplTyp: '02' })]))
  if (!counts) return undefined
  const [toDo = 0, notices = 0] = counts.map(Number)
  setCounts({ msg: toDo + notices })
  return { toDo, notices }
}
