/*
 * Gives sample cars their partnerships and lists the payees that go with them. addPartners pairs
 * the samples of a status with cars of that status by place, and samplePartnership works out
 * shares, money received and settlements from the order's price, sale and date. The result is
 * written into the order itself, where payeesOfPartners reads it, so addPartners has to run first.
 */
import type { PartnerPayeeRecord } from '@/api/partner'
import { boughtAs } from '@/dict/purchaseType'
import type { Partner, Partnership, Settlement } from '../cars/partnership'
import type { Order } from '../cars/record'
import { isConsigned } from '../cars/status'
import type { Owned } from '../core/records'
import { dayOf, stamp } from '../core/time'
import { knownPayee, simplePayee } from './partnerPayees'

type SettleStatus = Settlement['settleStatus']

interface Sample extends Partial<Pick<Partnership, 'copartnerPayType'>> {
  /** what has come in of each partner's money, as a share of it; all when absent */
  received?: number[]
  /**
   * counts as true when absent
   */
  isApproved?: boolean
  /**
   * gives each partner a time at which he left
   */
  isCancelled?: boolean
  /**
   * sets the end time, by which payPartners finds the car whose settlements are all paid
   */
  isComplete?: boolean
  /** how the settlements of each partner stand */
  settled?: SettleStatus[][]
}

/** Partnerships in every state, by the status that their cars have. */
const samples: Record<string, Sample[]> = {
  '07': [{ received: [0.5, 0] }, { copartnerPayType: 'COP_PAY' }],
  '09': [
    { received: [1, 0.5] },
    { received: [0, 0], isApproved: false },
    { received: [1, 0], isCancelled: true },
    { copartnerPayType: 'SPLIT_PAY' },
  ],
  10: [{}],
  14: [
    {},
    { settled: [['AUDIT_F', 'AUDIT']] },
    { settled: [Array<SettleStatus>(8).fill('AUDIT_S'), ['AUDIT_CANCEL', 'AUDIT_S']] },
    { settled: [['AUDIT_S'], ['AUDIT_S']], isComplete: true },
  ],
}

/**
 * Shares are in percent. The phones match those in knownPayee and simplePayee, and T112 is also
 * written out in partnerFees, so a change here has to be made there too.
 */
const people = [
  {
    name: '周敏',
    phone: '13800000011',
    copartnerTyp: 'INNER',
    traderId: 'T112',
    tradeTyp: 'P',
    stockPropotion: 30,
  },
  {
    name: '周海涛',
    phone: '13916620418',
    copartnerTyp: 'OUTER',
    stockPropotion: 20,
    remarks: '出售后按实际毛利结算。',
  },
]

/** What a partner gets in all, in equal parts. */
function settle(states: SettleStatus[], total: number, { ordCopartnerNo }: Partner, sold: number) {
  // Cancelled and failed settlements don't count as parts, yet they show the same amount: a total
  // of 33000 over AUDIT_F and AUDIT gives 33000 for both. Without any states the division by zero
  // does no harm, since there is nothing to map.
  const settleAmt = Math.round(total / states.filter((state) => state !== 'AUDIT_CANCEL' && state !== 'AUDIT_F').length)
  return states.map((settleStatus, place) => ({
    settleNo: `${ordCopartnerNo.replace('HH', 'HJ')}${String(place + 1).padStart(2, '0')}`,
    settleAmt,
    applyTime: stamp(sold + place * 90_000_000),
    settleStatus,
  }))
}

function samplePartnership(order: Order, sample: Sample): Partnership {
  const { received = [], settled = [], isCancelled, isComplete } = sample
  const { copartnerPayType = 'MERC_PAY', isApproved = true } = sample
  const bought = Date.parse(dayOf(order.ordCrtTm))
  const gain = (order.sale?.buyerPrice ?? 0) - order.purcPrice
  const partners = people.map((person, place): Partner => {
    const amt = (order.purcPrice * person.stockPropotion) / 100
    const ordCopartnerNo = `HH${order.carOrderNo.slice(-4)}${place + 1}`
    // A 0 in received stays 0, while a missing entry counts as paid in full.
    const partner = {
      ...person,
      ordCopartnerNo,
      recInfoIdList: [`HHSK${ordCopartnerNo.slice(2)}`],
      amt,
      recvDoneAmt: amt * (received[place] ?? 1),
      isApproved,
      leftAt: isCancelled ? stamp(bought + 1_000_000_000) : undefined,
      settlements: [],
    }
    // The partner gets his stake back with his share of the gain. Bought at 100000, sold at 110000
    // and held at 30 percent, that is 30000 + 3000 = 33000. Without a sale the gain is minus the
    // price, and the total comes to 0.
    const total = amt + (gain * person.stockPropotion) / 100
    return { ...partner, settlements: settle(settled[place] ?? [], total, partner, bought + 1_800_000_000) }
  })
  return {
    copartnerPayType,
    copartApplyName: order.purcerNickNm,
    copartStartTime: stamp(bought + 100_000_000),
    copartEndTime: isComplete ? stamp(bought + 2_000_000_000) : undefined,
    // One partner alone can pay the seller for all.
    partners: copartnerPayType === 'COP_PAY' ? partners.slice(0, 1) : partners,
  }
}

/** Gives partners to some of the cars that the company has bought with its own money, but never to the first. */
export function addPartners(orders: Order[]) {
  for (const [status, wanted] of Object.entries(samples)) {
    const isOwn = (order: Order) => order.ordSts === status && order.purcTyp === boughtAs.own && !isConsigned(order)
    // Dropping the first match means that a status with four samples needs five such cars; with
    // fewer, the assignment below throws.
    const [, ...cars] = orders.filter(isOwn)
    wanted.forEach((sample, place) => (cars[place]!.partnership = samplePartnership(cars[place]!, sample)))
  }
}

/**
 * The id comes from the partner's own recInfoIdList, which ties the payee to him.
 */
export const payeesOfPartners = (orders: Order[]) =>
  orders.flatMap(({ compId, partnership }) =>
    (partnership?.partners ?? []).map(({ name, copartnerTyp, recInfoIdList: [id] }): PartnerPayeeRecord & Owned => ({
      ...(copartnerTyp === 'INNER' ? knownPayee(name) : simplePayee(name)),
      id: id!,
      compId,
    })),
  )
