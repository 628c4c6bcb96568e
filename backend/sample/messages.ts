/*
 * Fills the message store with what each sample user has been told. Notices are first written as
 * short texts, then copied for each user with a number, a time and a link. The first company of a
 * user decides which texts apply: C1001 gets its own two, any other gets four, and both are
 * followed by the two system messages.
 */
import type { MessageRecord } from '@/api/message'
import { Records } from '../core/records'
import { stamp } from '../core/time'
import { users, type User } from './people'

export interface Message extends MessageRecord {
  userId: string
  compId: string
  sendTime: string
  /** the approval whose task the user is to do */
  procInsId?: string
}

type Text = Pick<Message, 'sendNm' | 'title' | 'content' | 'messageTyp' | 'tmplTyp'> & { url?: string; jno?: string }

const notice = (sendNm: string, title: string, content: string, url?: string): Text => {
  return { tmplTyp: '02', sendNm, title, content, url }
}
/**
 * Sets messageTyp and leaves tmplTyp out, the reverse of what notice does, so the two kinds can be
 * told apart.
 */
const ofSystem = (title: string, content: string, url?: string, jno?: string): Text => {
  return { messageTyp: '01', sendNm: '系统通知', title, content, url, jno }
}

const full = [
  notice('客户管理', '新的客户线索', '有2位新客户浏览了您的店铺，请及时跟进。', '/pages/acquisition/index'),
  notice('收款通知', '收款到账', '车款 ¥50,000.00 已到账。', '/pages/mercCollectionMent/collList/index'),
]
const standard = [
  notice('客户管理', '新的客户线索', '有1位新客户浏览了您的店铺，请及时跟进。', '/pages/acquisition/index'),
  notice('签约通知', '合同已签署', '买方已完成合同签署。', '/pages/pagesStandard/signMent/signList/index'),
  notice('认证通知', '经销商认证未通过', '请根据审核意见修改后重新提交。', '/pages/pagesStandard/authOpen/dealAuth'),
  {
    ...notice('开户通知', '电子账户开通失败', '昆山顺驰二手车商行的电子账户开通失败，请修改结算信息后重新提交。'),
    url: `/pages/pagesStandard/accountOpen/index?compName=${encodeURIComponent('昆山顺驰二手车商行')}&tradeBodyId=`,
    jno: 'T204',
  },
]
const everybody = [
  ofSystem('新功能上线', '帮助中心新增了使用指南，点击查看。', '/pages/helpCenter/helpDetail?id=', 'H101'),
  ofSystem('系统升级', '系统将于周六凌晨 01:00 至 03:00 升级，期间服务可能短暂中断。'),
]

const hour = 3_600_000

/**
 * Times run from 30 hours ago in steps of five, so a sixth message is 5 hours old; an eighth would
 * lie in the future. The oldest alone gets readFlag '00'. A user without a company gets '' and the
 * standard texts. Without a url praLst stays undefined, and a missing jno drops out of the JSON.
 */
const messagesOf = ({ id, compIds: [compId = ''] }: User) =>
  [...(compId === 'C1001' ? full : standard), ...everybody].map(({ url, jno, ...text }, index): Message => ({
    ...text,
    userId: id,
    compId,
    messageNo: `MSG${id}${index}`,
    readFlag: index ? '01' : '00',
    sendTime: stamp(Date.now() - (30 - index * 5) * hour),
    praLst: url && JSON.stringify({ url, jno }),
  }))

/** What the users have been told, oldest first. */
export const messages = new Records<Message>('messageNo', () => [...users.values()].flatMap(messagesOf))
