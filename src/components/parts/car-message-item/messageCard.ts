import type { MessageRecord } from '@/api/message'
import { parseTime } from '@/utils/format'

/** When the message was sent, as "2024-05-01 09:30"; empty when it can't be read. */
export function sentAt(time: MessageRecord['sendTime']) {
  const milliseconds = String(time).match(/^\/Date\((\d+)/)?.[1]
  const text = parseTime(milliseconds ?? time, '{y}-{m}-{d} {h}:{i}') ?? ''
  return text.includes('NaN') ? '' : text
}

/** Name and look of the card's button; an unknown state has none. */
export function stateOf({ messageTyp, readFlag, tmplTyp }: Partial<MessageRecord>) {
  const todo = tmplTyp === '01'
  if (messageTyp === '01') return { name: '系统消息', color: 'normal' }
  if (readFlag === '00') return { name: todo ? '已处理' : '已查看', color: 'cancel' }
  if (readFlag === '01') return { name: todo ? '去处理' : '查看', color: 'primary' }
  return undefined
}
