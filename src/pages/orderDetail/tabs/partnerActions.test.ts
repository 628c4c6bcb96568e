/*
 * Checks which actions a partner of a car gets, and what is asked before a partnership is
 * completed. Each case combines a partner, the state of the whole partnership and whether the user
 * may settle. The expected names are joined with spaces, in the order in which the rules are
 * declared.
 */
import { expect, test } from 'vitest'
import type { CopartnerInfo } from '@/api/orderPartner'
import { actionsOf, completionQuestion } from './partnerActions'

/**
 * The amount is text, as the back end may send it; '0.50' becomes 0.5, which is above 0 and so
 * still owed.
 */
const owing = { copStatus: 'IN_PARTNER', copartnerPayType: 'MERC_PAY', recvStatus: 'PART_REC_SUCC', toRecvAmt: '0.50' }
const paid = { ...owing, recvStatus: 'REC_SUCC', toRecvAmt: 0 }

// The cases cover each condition from both sides: '0.5' waiting to be paid offers 结算打款 and '0.00'
// doesn't. One who has left gets nothing but his deletion, even though his other fields say that
// he owes money.
test.each<[string, Partial<CopartnerInfo>, string, boolean, string]>([
  [
    'one of the company who owes money',
    { ...owing, copartnerTyp: 'INNER' },
    'IN_COPARTNER',
    true,
    '合伙费用申请 取消合车',
  ],
  ['an outsider who owes money', { ...owing, copartnerTyp: 'OUTER' }, 'COPARTNER_AUDIT', true, '去收款 取消合车'],
  ['one who pays the seller himself', { ...owing, copartnerPayType: 'SPLIT_PAY' }, 'IN_COPARTNER', true, '取消合车'],
  ['one who owes in a cancelled partnership', owing, 'COPARTNER_CANCEL', true, ''],
  ['one whose share is due', paid, 'TO_SETTLE_COPARTNER', true, '取消合车 发起结算'],
  ['one whose share others settle', paid, 'TO_SETTLE_COPARTNER', false, '取消合车'],
  ['one who is being paid', { ...paid, copStatus: 'IN_SETTLE' }, 'IN_SETTLE_COPARTNER', true, '发起结算 结算打款'],
  [
    'one who still gets money',
    { ...paid, copStatus: 'COPARTNER_DONE', waitPaySettleAmt: '0.5' },
    'COPARTNER_DONE',
    true,
    '结算打款',
  ],
  [
    'one who has got all',
    { ...paid, copStatus: 'COPARTNER_DONE', waitPaySettleAmt: '0.00' },
    'COPARTNER_DONE',
    true,
    '',
  ],
  ['one who has left', { ...owing, copStatus: 'PARTNER_CANCEL' }, 'TO_SETTLE_COPARTNER', true, '删除合伙人'],
])('what can be done with %s', (_, partner, copartnerStatus, maySettle, names) => {
  expect(actionsOf(partner as CopartnerInfo, { copartnerStatus, maySettle }).join(' ')).toBe(names)
})

test('whoever completes a partnership is told who hasn’t been settled', () => {
  const partner = (name: string, copStatus: string) => ({ ...paid, name, copStatus }) as CopartnerInfo
  // None of these is IN_PARTNER: being settled, done or gone, they are not named in the question.
  const settled = [
    partner('顾晓雯', 'IN_SETTLE'),
    partner('周海涛', 'COPARTNER_DONE'),
    partner('马骏', 'PARTNER_CANCEL'),
  ]
  const question = '确认完成合车后，不可以再追加结算，您确认要完成吗？'
  expect(completionQuestion({ copartnerInfoVoList: settled })).toBe(question)
  // The two added partners are named in list order, joined by 、, ahead of the same question.
  const all = [...settled, partner('钱志远', 'IN_PARTNER'), partner('黄志强', 'IN_PARTNER')]
  expect(completionQuestion({ copartnerInfoVoList: all })).toBe(`钱志远、黄志强尚未结算。${question}`)
})
