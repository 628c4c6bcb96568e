import type { CopartnerDetail, CopartnerInfo } from '@/api/orderPartner'
import { amountOf } from '@/utils/format'

interface Situation {
  copartnerStatus: string
  /** the user bought the car, or may settle for who did */
  maySettle: boolean
}
type Rule = (partner: CopartnerInfo, situation: Situation) => boolean

/** The company collects for all, and this partner's money hasn't come in yet. */
const isOwing: Rule = ({ recvStatus, copartnerPayType, toRecvAmt }, { copartnerStatus }) =>
  copartnerStatus !== 'COPARTNER_CANCEL' &&
  recvStatus !== 'REC_SUCC' &&
  copartnerPayType === 'MERC_PAY' &&
  Number(toRecvAmt) > 0

const rules = {
  合伙费用申请: (partner, situation) => partner.copartnerTyp === 'INNER' && isOwing(partner, situation),
  去收款: (partner, situation) => partner.copartnerTyp === 'OUTER' && isOwing(partner, situation),
  取消合车: ({ copStatus }, { copartnerStatus }) =>
    copStatus === 'IN_PARTNER' && ['TO_SETTLE_COPARTNER', 'IN_COPARTNER', 'COPARTNER_AUDIT'].includes(copartnerStatus),
  发起结算: (_, { copartnerStatus, maySettle }) =>
    maySettle && ['TO_SETTLE_COPARTNER', 'IN_SETTLE_COPARTNER'].includes(copartnerStatus),
  结算打款: ({ copStatus, waitPaySettleAmt }) =>
    copStatus === 'IN_SETTLE' || (copStatus === 'COPARTNER_DONE' && amountOf(waitPaySettleAmt) > 0),
} satisfies Record<string, Rule>

export type PartnerAction = keyof typeof rules | '删除合伙人'

/** What can be done with a partner of a car. */
export function actionsOf(partner: CopartnerInfo, situation: Situation): PartnerAction[] {
  if (partner.copStatus === 'PARTNER_CANCEL') return ['删除合伙人']
  const names = Object.keys(rules) as (keyof typeof rules)[]
  return names.filter((name) => rules[name](partner, situation))
}

/** Who isn't settled when the partnership is complete gets neither his share nor his money any more. */
export function completionQuestion({
  copartnerInfoVoList: partners = [],
}: Pick<CopartnerDetail, 'copartnerInfoVoList'>) {
  const names = partners.filter(({ copStatus }) => copStatus === 'IN_PARTNER').map(({ name }) => name)
  const warning = names.length ? `${names.join('、')}尚未结算。` : ''
  return `${warning}确认完成合车后，不可以再追加结算，您确认要完成吗？`
}
