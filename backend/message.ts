/*
 * Answers the message pages: notices by kind, system messages, the number of unread ones, and
 * marking as read. The lists share one helper, which narrows the messages to the caller's company
 * and user and sorts them by sendTime; requests differ in the condition they hand to it. Marking
 * writes to the message itself, so no separate state of reading is kept.
 */
import { batModifyRead, countRead, modifyRead, queryMsg, querySysMsg } from '@/api/message'
import { answer, refuse } from './core/answer'
import { newestFirst, pageOf } from './core/lists'
import { allOwn } from './core/records'
import type { Caller } from './core/sessions'
import { messages, type Message } from './sample/messages'

const isSystem = ({ messageTyp }: Message) => messageTyp === '01'

/** What the user was told in this company, newest first. */
const list = (caller: Caller, wanted: (message: Message) => boolean) =>
  newestFirst(
    allOwn(messages, caller).filter((message) => message.userId === caller.user.id && wanted(message)),
    'sendTime',
  )

/**
 * Without a readFlag both read and unread messages match.
 */
const ofKind = (tmplTyp: string, readFlag?: string) => (message: Message) =>
  !isSystem(message) && message.tmplTyp === tmplTyp && (!readFlag || message.readFlag === readFlag)

answer(queryMsg, ({ tmplTyp, readFlag, ...page }, caller) => pageOf(list(caller, ofKind(tmplTyp, readFlag)), page))
answer(querySysMsg, (page, caller) => pageOf(list(caller, isSystem), page))
answer(countRead, ({ tmplTyp }, caller) => list(caller, ofKind(tmplTyp, '01')).length)

answer(modifyRead, ({ messageNo, readFlag }, { user }) => {
  const message = messages.get(messageNo)
  // An unknown number gives undefined here, and so is refused just like a message to another user.
  if (message?.userId !== user.id) return refuse('消息不存在')
  message.readFlag = readFlag
})

answer(batModifyRead, (_, caller) => {
  // Marks unread results, kind '02'; to-dos are left out, since they are closed when their flow
  // moves.
  for (const notice of list(caller, ofKind('02', '01'))) notice.readFlag = '00'
})
