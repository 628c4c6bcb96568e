import type { CarPartner } from '@/api/orderPartner'
import type { StoredPurchase } from '@/api/purchase'
import { at } from '@/dict/orderStatus'
import { sumOf } from '../core/amounts'
import { refuse } from '../core/answer'
import { only } from '../core/records'
import type { Caller } from '../core/sessions'
import { summary } from '../core/summary'
import { now } from '../core/time'
import { ownPayees } from './partnerPayees'
import { newPartner, type Partnership, standingPartners } from './partnership'
import type { Order } from './record'
import { reached } from './status'

/** The partnership in a car once these have joined it. */
export function joined(before: Partnership | undefined, joining: CarPartner[], caller: Caller): Partnership {
  const others = before ? standingPartners(before) : []
  const partners = joining.map((partner) => newPartner(partner, ownPayees(partner.recInfoIdList, caller)))
  // Whoever lets others join sees only these.
  const taken = sumOf(others.map(({ stockPropotion }) => stockPropotion))
  if (others.length + partners.length > 5)
    refuse(summary('合伙人至多5人', others.length > 0 && `已有${others.length}人`))
  if (sumOf([taken, ...partners.map(({ stockPropotion }) => stockPropotion)]) > 100)
    refuse(summary('合伙人股份占比总和不能大于100%', taken > 0 && `还可分配${sumOf([100, -taken])}%`))
  return {
    copartnerPayType: 'MERC_PAY',
    copartApplyName: caller.user.name,
    copartStartTime: now(),
    ...before,
    partners: [...(before?.partners ?? []), ...partners],
  }
}

/** The partnership that a purchase brings along, which is approved with it. */
export function broughtAlong(purchase: StoredPurchase, caller: Caller): Partnership | undefined {
  const { partnershipCarFlg, copartnerPayType = 'MERC_PAY', carPartnerVoList = [] } = purchase
  if (partnershipCarFlg !== 'Y' || !carPartnerVoList.length) return undefined
  return { ...joined(undefined, carPartnerVoList, caller), copartnerPayType }
}

/** Others may buy a share of a car that has been bought, until it is sold. */
export const takesPartners = (order: Order) =>
  reached(order, at.paying) && !reached(order, at.settling) && order.partnership?.copartnerPayType !== 'COP_PAY'

/** The partners as the form of their purchase has them. Once that is approved it can't change them. */
export function partnersInForm(order: Order): StoredPurchase {
  const { partnership } = order
  return {
    ...(reached(order, at.purchaseSigning) && { carPartnerInfoUptFlg: 'N' }),
    ...(partnership && {
      partnershipCarFlg: 'Y',
      copartnerPayType: partnership.copartnerPayType,
      carPartnerVoList: standingPartners(partnership).map((partner) => ({
        ...only(partner, 'name', 'phone', 'copartnerTyp', 'recInfoIdList', 'stockPropotion', 'amt', 'remarks'),
        copartnerTraderId: partner.traderId,
        copartnerTraderTyp: partner.tradeTyp,
      })),
    }),
  }
}
