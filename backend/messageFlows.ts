import type { AuditFlag } from '@/api/workflow'
import { newNumber } from './core/records'
import { inDays, now } from './core/time'
import { nameOfType, onFlowMove, waitingStep, type Flow, type Step } from './core/workflow'
import { messages, type Message } from './sample/messages'
import { users } from './sample/people'

/**
 * Whoever has to decide gets a to-do, which is done once the task is; the result goes to who asked for it. Messages are
 * kept for two weeks.
 */
onFlowMove((flow) => {
  // A move that now() places more than fourteen days back leaves no message.
  if (now() < inDays(-14)) return
  // Has to come before the new message is added, which would otherwise be marked as read at once
  // because it carries the same procInsId. Results carry none, so later moves leave them alone.
  for (const toDo of messages.filter(({ procInsId }) => procInsId === flow.procInsId)) toDo.readFlag = '00'
  const step = waitingStep(flow)
  messages.add({
    messageNo: newNumber('MSG'),
    sendTime: now(),
    compId: flow.compId,
    ...(step ? toDo(flow, step) : result(flow)),
  })
})

type Text = Omit<Message, 'messageNo' | 'compId' | 'sendTime'>

/**
 * A missing part leaves no blank line: a record with carModel and no vinNo gives the model alone.
 */
const carOf = ({ record }: Flow) => [record.carModel, record.vinNo].filter(Boolean).join('\n')

function toDo(flow: Flow, { assigneeId, flowTaskId }: Step): Text {
  const starter = users.get(flow.starterId)!.name
  return {
    userId: assigneeId,
    procInsId: flow.procInsId,
    tmplTyp: '01',
    readFlag: '01',
    sendNm: starter,
    title: `${nameOfType(flow.type)}待处理`,
    content: `${starter}提交了${nameOfType(flow.type)}，请及时处理。\n${carOf(flow)}`,
    praLst: JSON.stringify({ url: '/pages/procurementPayment/index?flowTaskId=', jno: flowTaskId }),
  }
}

const results: Record<AuditFlag, string> = { S: '已通过', F: '被拒绝', C: '已撤销', BACK: '被回退' }

function result(flow: Flow): Text {
  // No step waits here, so the state is taken to be one of the four outcomes in results: 试驾审核 with
  // state S becomes 试驾审核已通过.
  const title = `${nameOfType(flow.type)}${results[flow.state as AuditFlag]}`
  return {
    userId: flow.starterId,
    tmplTyp: '02',
    // Results of the days before have been read.
    readFlag: now() < inDays(-1) ? '00' : '01',
    sendNm: '审批通知',
    title,
    content: `您提交的${title}。\n${carOf(flow)}`,
    praLst: JSON.stringify({ url: '/pages/orderDetail/examineRecord?id=', jno: flow.procInsId }),
  }
}
