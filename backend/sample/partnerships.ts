import type { FeePayeeRecord } from '@/api/feePayee'
import type { Partner, Partnership, Settlement } from '../cars/partnership'
import type { Order } from '../cars/record'
import { isConsigned } from '../cars/status'
import { dayOf, stamp } from '../core/time'

interface Sample extends Partial<Pick<Partnership, 'copartnerPayType' | 'isApproved'>> {
  /** what has come in of each partner's money, as a share of it; all when absent */
  received?: number[]
  isCancelled?: boolean
  isComplete?: boolean
  /** how the settlement of each partner stands */
  settled?: Settlement['state'][]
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
  14: [{}, { settled: ['AUDIT'] }, { settled: ['PAID', 'TO_PAY'] }, { settled: ['PAID', 'PAID'], isComplete: true }],
}

const payee = (recName: string, recCardNo: string): FeePayeeRecord => ({
  id: `HHSK${recCardNo.slice(-4)}`,
  recAcctInfoType: 'SIMPLE',
  recName,
  recCardNo,
  recBnkNm: '招商银行',
})

const people = [
  {
    name: '周敏',
    phone: '13800000011',
    copartnerTyp: 'INNER',
    traderId: 'T112',
    tradeTyp: 'P',
    stockPropotion: 30,
    recInfoList: [payee('周敏', '6225880212340011')],
  },
  {
    name: '周海涛',
    phone: '13916620418',
    copartnerTyp: 'OUTER',
    stockPropotion: 20,
    recInfoList: [payee('周海涛', '6225880212340418')],
    remarks: '出售后按实际毛利结算。',
  },
]

function samplePartnership(order: Order, sample: Sample): Partnership {
  const { received = [], settled = [], isCancelled, isComplete } = sample
  const { copartnerPayType = 'MERC_PAY', isApproved = true } = sample
  const bought = Date.parse(dayOf(order.ordCrtTm))
  const gain = (order.sale?.buyerPrice ?? 0) - order.purcPrice
  const partners = people.map((person, place): Partner => {
    const amt = (order.purcPrice * person.stockPropotion) / 100
    const state = settled[place]
    return {
      ...person,
      ordCopartnerNo: `HH${order.carOrderNo.slice(-4)}${place + 1}`,
      amt,
      recvDoneAmt: amt * (received[place] ?? 1),
      isCancelled,
      settlements: state ? [{ settleAmt: amt + (gain * person.stockPropotion) / 100, state }] : [],
    }
  })
  return {
    copartnerPayType,
    copartApplyName: order.purcerNickNm,
    copartStartTime: stamp(bought + 100_000_000),
    copartEndTime: isComplete ? stamp(bought + 2_000_000_000) : undefined,
    isApproved,
    // One partner alone can pay the seller for all.
    partners: copartnerPayType === 'COP_PAY' ? partners.slice(0, 1) : partners,
  }
}

/** Gives partners to some of the cars that the company has bought with its own money, but never to the first. */
export function addPartners(orders: Order[]) {
  for (const [status, wanted] of Object.entries(samples)) {
    const isOwn = (order: Order) => order.ordSts === status && order.purcTyp === '03' && !isConsigned(order)
    const [, ...cars] = orders.filter(isOwn)
    wanted.forEach((sample, place) => (cars[place]!.partnership = samplePartnership(cars[place]!, sample)))
  }
}
