/*
 * Prices a query, picks its channel and counts down the uses of a company's packages. Prices,
 * vouchers and packages come from shared sample tables, and takeUse changes the package it finds
 * in place. A failed lookup ends in refuse, except in usesLeft, which falls back to 0.
 */
import type { QueryPrice } from '@/api/carPay'
import { refuse } from '../core/answer'
import { sumOf } from '../core/amounts'
import type { Caller } from '../core/sessions'
import { activityPrices, packages, queryChannels, usualPrices, vouchers } from '../sample/queryPrices'

/** What a query costs with a voucher or without. */
export function priceOf(qryTyp: string, couponCode?: string): QueryPrice & { actualTotalFee: number } {
  const originalTotalFee = usualPrices[qryTyp] ?? refuse('产品不存在')
  const activityPrice = activityPrices[qryTyp]
  const price = activityPrice ?? originalTotalFee
  const worth = couponCode ? (vouchers[couponCode] ?? refuse('代金券码无效')) : 0
  // A voucher takes off no more than the price: one worth 50 against a price of 39 gives 39, so 0
  // is due.
  const discountAmt = Math.min(worth, price)
  return {
    originalTotalFee,
    activityPrice,
    discountAmt,
    actualTotalFee: sumOf([price, -discountAmt]),
    discountDesc: worth ? `${worth}元代金券，本次抵扣${discountAmt}元` : '',
  }
}

export const channelOf = (qryTyp: string, cnlCode?: string) =>
  queryChannels.find((channel) => channel.qryTyp === qryTyp && (!cnlCode || channel.cnlCode === cnlCode)) ??
  refuse('请选择查询通道')

const packageOf = (configTyp: string, { company }: Caller) => packages.get(`${company.id} ${configTyp}`)

export const usesLeft = (configTyp: string, caller: Caller) => packageOf(configTyp, caller)?.remainingTimes ?? 0

export function takeUse(configTyp: string, caller: Caller) {
  const paid = packageOf(configTyp, caller)
  // A missing package and one with 0 uses are refused alike, before the count is lowered, so it
  // can't drop below zero.
  if (!paid?.remainingTimes) return refuse('套餐剩余次数不足，请选择其他支付方式')
  paid.remainingTimes--
}
