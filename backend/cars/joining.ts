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
import { moneyFrom } from './partners'
import { newPartner, type Partner, type Partnership, standingPartners } from './partnership'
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

const isSame = (one: Partner, other: Partner) =>
  one.copartnerTyp === other.copartnerTyp && one.name === other.name && (one.traderId || '') === (other.traderId || '')

/** Those who have paid the company something, or say so. */
function payersOf(order: Order) {
  const { partnership } = order
  if (partnership?.copartnerPayType !== 'MERC_PAY') return []
  return partnership.partners.filter((partner) => {
    const { received, onItsWay } = moneyFrom(order, partner)
    return received || onItsWay
  })
}

/**
 * The partnership that a purchase brings along, which is approved with it. Whoever is named again keeps what he has paid;
 * whoever isn't has left, and gets it back.
 */
export function broughtAlong(order: Order, purchase: StoredPurchase, caller: Caller): Partnership | undefined {
  const { partnershipCarFlg, copartnerPayType = 'MERC_PAY', carPartnerVoList = [] } = purchase
  const named = partnershipCarFlg === 'Y' ? carPartnerVoList : []
  const payers = payersOf(order)
  if (!named.length && !payers.length) return undefined
  if (named.length && payers.length && copartnerPayType !== 'MERC_PAY') refuse('合伙人已有入资，不能更改打款方式')
  const { partnership: before } = order
  const former = new Set(before && standingPartners(before))
  const terms = joined(before && { ...before, partners: [] }, named, caller)
  const partners = terms.partners.map((partner) => {
    const known = [...former].find((one) => isSame(one, partner))
    if (!known) return partner
    former.delete(known)
    return { ...partner, ...only(known, 'ordCopartnerNo', 'recvDoneAmt') }
  })
  const gone = payers.filter((payer) => payer.leftAt || former.has(payer))
  return {
    ...terms,
    copartnerPayType: named.length ? copartnerPayType : 'MERC_PAY',
    partners: [...partners, ...gone.map((partner) => ({ ...partner, leftAt: partner.leftAt ?? now() }))],
  }
}

/** Others may buy a share of a car that has been bought, until it is sold. */
export const takesPartners = (order: Order) =>
  reached(order, at.paying) && !reached(order, at.settling) && order.partnership?.copartnerPayType !== 'COP_PAY'
