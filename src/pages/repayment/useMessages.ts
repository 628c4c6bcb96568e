import { ref } from 'vue'
import { batModifyRead, queryMsg, querySysMsg, type MessageRecord } from '@/api/message'
import type { PageRequest } from '@/api/paging'
import { succeeds } from '@/api/refusal'
import { countMessages } from '@/components/parts/car-tabbar-view/countMessages'
import { usePagedList } from '@/composables/usePagedList'

/** "02" notices, "sys" messages of the system, "01" to-dos */
export type MessageKind = '02' | 'sys' | '01'

const pageSize = 10

/** The user's messages of one kind, and how many of each kind are unread. */
export function useMessages() {
  const kind = ref<MessageKind>('02')
  const onlyUnread = ref(false)
  const unread = ref({ toDo: 0, notices: 0 })
  const list = usePagedList({ fetch: read, key: 'messageNo', pageSize })

  const count = async () => (unread.value = (await countMessages()) ?? unread.value)

  const ask = (page: PageRequest): ReturnType<typeof queryMsg> =>
    kind.value === 'sys'
      ? querySysMsg(page)
      : queryMsg({ ...page, tmplTyp: kind.value, ...(onlyUnread.value && { readFlag: '01' as const }) })

  async function read(page: PageRequest) {
    const shrinks = onlyUnread.value && kind.value !== 'sys' && list.state === 'loading'
    const reply = await ask(shrinks ? { pageNum: pageAfterUnread(), pageSize } : page)
    void count()
    return reply
  }

  /** What has been read meanwhile is no longer among the unread, so the rest has moved up. */
  function pageAfterUnread() {
    const left = list.rows.filter(({ readFlag }) => readFlag === '01').length
    return Math.floor(left / pageSize) + 1
  }

  function show(changed: { kind?: MessageKind; onlyUnread?: boolean }) {
    kind.value = changed.kind ?? kind.value
    onlyUnread.value = changed.onlyUnread ?? onlyUnread.value
    list.rows = []
    return list.reload()
  }

  function markRead(messages: MessageRecord[]) {
    for (const message of messages) message.readFlag = '00'
    return count()
  }

  async function markAllRead() {
    if (await succeeds(batModifyRead())) await markRead(list.rows)
  }

  return { kind, onlyUnread, unread, list, count, show, markRead, markAllRead }
}
