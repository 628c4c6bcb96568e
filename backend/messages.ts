/*
 * Answers the message requests from the messages of the calling user, chosen by user id alone. The
 * helper list reverses the order of the collection, which gives the newest first as long as
 * messages are added in the order of their sending. messagesOfFlows is imported without names, for
 * what it does when it is loaded.
 */
import { batModifyRead, countRead, modifyRead, queryMsg, querySysMsg } from '@/api/message'
import { answer, refuse } from './core/answer'
import { pageOf } from './core/records'
import './messagesOfFlows'
import { messages, type Message } from './sample/messages'

const isSystem = ({ messageTyp }: Message) => messageTyp === '01'

/** The user's own messages, newest first. */
const list = (userId: string, wanted: (message: Message) => boolean) =>
  messages.filter((message) => message.userId === userId && wanted(message)).toReversed()

/**
 * System messages never match, even with a fitting tmplTyp.
 */
const ofKind = (tmplTyp: string, readFlag?: string) => (message: Message) =>
  !isSystem(message) && message.tmplTyp === tmplTyp && (!readFlag || message.readFlag === readFlag)

answer(queryMsg, ({ tmplTyp, readFlag, ...page }, { user }) => pageOf(list(user.id, ofKind(tmplTyp, readFlag)), page))
answer(querySysMsg, (page, { user }) => pageOf(list(user.id, isSystem), page))
// Counts the whole list and not a page of it, with '01' standing for unread.
answer(countRead, ({ tmplTyp }, { user }) => list(user.id, ofKind(tmplTyp, '01')).length)

answer(modifyRead, ({ messageNo, readFlag }, { user }) => {
  const message = messages.get(messageNo)
  // A number that isn't found has no userId, so it ends in the same refusal.
  if (message?.userId !== user.id) return refuse('消息不存在')
  message.readFlag = readFlag
})

answer(batModifyRead, (_, { user }) => {
  // To-dos, kind '01', keep their flag.
  for (const notice of list(user.id, ofKind('02', '01'))) notice.readFlag = '00'
})
