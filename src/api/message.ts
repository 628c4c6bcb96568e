import { endpoint, pageEndpoint } from './endpoint'
import type { PageRequest } from './paging'

export interface MessageRecord {
  messageNo: string
  /** "01" a to-do message, "02" a notice; a message of the system may be neither */
  tmplTyp?: '01' | '02'
  /** "01" unread, "00" read */
  readFlag: '00' | '01'
  /** "01" a message of the system */
  messageTyp?: string
  /** address of the sender's picture */
  avatar?: string
  sendNm?: string
  /** milliseconds, a date text, or /Date(milliseconds)/ */
  sendTime?: number | string
  title?: string
  content?: string
  /** JSON text with the target route `url` and its parameters `jno` */
  praLst?: string
}

/** `readFlag` "01" lists the unread ones alone. */
export const queryMsg = pageEndpoint<PageRequest & { tmplTyp: string; readFlag?: '01' }, MessageRecord>(
  'GET /kvrs/pubbase/pubMsgInfo/queryMsg',
)
export const querySysMsg = pageEndpoint<PageRequest, MessageRecord>('GET /kvrs/pubbase/pubMsgInfo/querySysMsg')
/** Answers the number of unread messages. */
export const countRead = endpoint<{ tmplTyp: string }, number>('POST /kvrs/pubbase/pubMsgInfo/countRead')
export const modifyRead = endpoint<{ messageNo: string; readFlag: '00' }>('POST /kvrs/pubbase/pubMsgInfo/modifyRead')
export const batModifyRead = endpoint('POST /kvrs/pubbase/pubMsgInfo/batModifyRead')
