import { countRead } from '@/api/message'
import { useMsgCountStore } from '@/store/msgCount'

/** Counts the unread messages of both kinds anew. When one count fails, the badge keeps its number; none comes back. */
export async function countMessages() {
  const { setCounts } = useMsgCountStore()
  try {
    const { data: toDo } = await countRead({ tmplTyp: '01' })
    const { data: notices } = await countRead({ tmplTyp: '02' })
    setCounts({ msg: toDo + notices })
    return { toDo, notices }
  } catch {
    // The client has shown the message.
    return undefined
  }
}
