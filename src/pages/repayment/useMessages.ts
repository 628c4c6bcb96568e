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

  async function read(page: PageRequest): ReturnType<typeof queryMsg> {
    const isFurther = page.pageNum > 1 && page.pageSize === pageSize
    const shrinks = isFurther && onlyUnread.value && kind.value !== 'sys'
    const reply = await (shrinks ? askFrom(pageAfterUnread()) : ask(page))
    void count()
    return reply
  }

  /** Where new messages have pushed all rows of a page down that are shown already, the one after it. */
  async function askFrom(pageNum: number): ReturnType<typeof queryMsg> {
    const reply = await ask({ pageNum, pageSize })
    const shown = new Set(list.rows.map(({ messageNo }) => messageNo))
    const isShown = reply.content.length === pageSize && reply.content.every(({ messageNo }) => shown.has(messageNo))
    return isShown ? askFrom(pageNum + 1) : reply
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
