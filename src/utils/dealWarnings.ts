import type { Amount } from '@/api/amount'
import { type Known, orUnknown } from '@/api/refusal'
import { amountOf, money } from './format'

/**
 * What whoever ends a deal must know of money that has moved for it, or is about to: "已收50,000.00元，取消后需退还。"
 * Nothing if there is none.
 */
export function moneyMoved(
  /** the sums by what has become of them */
  sums: Record<string, Amount | null | undefined>,
  /** what is to be done about them */
  then: string,
  /** whose or which money it is, where the page doesn't say so */
  of = '',
) {
  const moved = Object.entries(sums).filter(([, sum]) => amountOf(sum) > 0)
  return moved.length
    ? `${of}${moved.map(([what, sum]) => `${what}${money(sum!)}元`).join('，')}，${then}。`
    : undefined
}

/** Of a buyer or partner who has paid already, or says so. */
export const moneyToReturn = (received?: Amount | null, unconfirmed?: Amount | null, of?: string) =>
  moneyMoved({ 已收: received, 待确认: unconfirmed }, '取消后需退还', of)

/** The customer for whom a car is kept when it goes. */
export const preSoldCar = (how: '取消' | '删除', cars = '车辆') => `${cars}已预售，${how}后请为客户换车或退款。`

export const unreadMoney = '部分款项未能读取，取消前请核对。'

/** Reads what only a warning needs. The user may go on without it, so the refusal says what it is about. */
export const readForWarning = <T>(call: Promise<T>): Promise<Known<NonNullable<T>>> =>
  orUnknown(
    call.catch((refusal: Error) => {
      refusal.message = ['款项读取失败', refusal.message].filter(Boolean).join('：')
      throw refusal
    }),
  )

/** Selling such a car in a way that can't deduct what its customer has paid. */
export const sellsPreSold =
  '车辆已预售。如需抵扣预售收款，请使用【售车】；售给其他客户前，请先换车或取消预售。仍要继续？'
