import { batModifyRead, countRead, modifyRead, queryMsg, querySysMsg } from '@/api/message'
import { answer, refuse } from './core/answer'
import { pageOf } from './core/records'
import type { Context } from './core/sessions'
import { messages, type Message } from './sample/messages'

const isSystem = ({ messageTyp }: Message) => messageTyp === '01'

/** What the user was told in this company, newest first. */
const list = ({ user, company }: Context, wanted: (message: Message) => boolean) =>
  messages
    .filter(({ userId, compId }) => userId === user.id && compId === company.id)
    .filter(wanted)
    .toReversed()

const ofKind = (tmplTyp: string, readFlag?: string) => (message: Message) =>
  !isSystem(message) && message.tmplTyp === tmplTyp && (!readFlag || message.readFlag === readFlag)

answer(queryMsg, ({ tmplTyp, readFlag, ...page }, context) => pageOf(list(context, ofKind(tmplTyp, readFlag)), page))
answer(querySysMsg, (page, context) => pageOf(list(context, isSystem), page))
answer(countRead, ({ tmplTyp }, context) => list(context, ofKind(tmplTyp, '01')).length)

answer(modifyRead, ({ messageNo, readFlag }, { user }) => {
  const message = messages.get(messageNo)
  if (message?.userId !== user.id) return refuse('消息不存在')
  message.readFlag = readFlag
})

answer(batModifyRead, (_, context) => {
  for (const notice of list(context, ofKind('02', '01'))) notice.readFlag = '00'
})
