/*
 * Derives the receipts of a sample car from its order. The amount received is split into a deposit
 * and a rest that share one payment time, and a waiting receipt may join them. The index of the
 * car chooses the payment mode and whether something is waiting.
 */
import { at } from '@/dict/orderStatus'
import type { Order } from '../cars/record'
import { claimNumber } from '../cars/status'
import type { Receipt } from '../collections/receipts'
import { momentOf, stamp } from '../core/time'
import { paper } from './photos'

const modes = ['10', '02', '07', '06'] as const

/** What has come in for a sample car: a deposit by hand, and the rest in another way. */
export function sampleReceipts(order: Order, index: number): Receipt[] {
  const { carOrderNo, ordSts, ordCrtTm, sale, totalSelfAmt = 0 } = order
  const received = sale ? sale.totalCarAmt - (sale.deductionAmt ?? 0) : totalSelfAmt
  const created = Date.parse(momentOf(ordCrtTm))
  // Takes 80% of the order's age, capped at 18 days, so the payment is never in the future: an
  // order 10 days old was paid after 8 days, one 30 days old after 18.
  const time = stamp(created + Math.min(18 * 86_400_000, (Date.now() - created) * 0.8))
  const common = {
    bizNo: claimNumber(order),
    createBy: sale?.sellerNickNm ?? '陈立',
    createDate: time,
    paymentTime: time,
  }
  const byHand = {
    ...common,
    receMode: '01',
    offlinePayType: '501',
    payType: '01',
    accName: '中国工商银行（尾号0016）',
    payNo: `2026120${carOrderNo.slice(-8)}`,
    kvrsFileDtoList: [paper('1002')],
  }
  // If 15,000 came in, the deposit is 15,000 and the rest 0, which the final filter drops.
  const deposit = Math.min(received, 20_000)
  const rest = received - deposit
  const receipts: Receipt[] = [
    { ...byHand, ordNo: `SK${carOrderNo.slice(2)}1`, receAmount: deposit, paySts: 'S', isProof: 'N' },
    {
      ...common,
      ordNo: `SK${carOrderNo.slice(2)}2`,
      receAmount: rest,
      receMode: modes[index % modes.length]!,
      paySts: 'S',
      isProof: 'Y',
    },
  ]
  const waiting = { ordNo: `SK${carOrderNo.slice(2)}3`, receAmount: 5000, remarks: '客户现金补交尾款' }
  if (ordSts === at.selling && index % 2) receipts.push({ ...byHand, ...waiting, paySts: 'W' })
  return receipts.filter(({ receAmount }) => receAmount > 0)
}
