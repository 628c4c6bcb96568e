/*
 * Chooses the tabs of an order by edition and purchase, and drops that of the partners where it
 * doesn't apply.
 */
import type { OrderRecord } from '@/api/orderRecord'
import { at } from '@/dict/orderStatus'
import { boughtAs } from '@/dict/purchaseType'

const names = {
  order: '订单',
  recheck: '复检',
  partners: '合车',
  reconditioning: '整备',
  transfer: '过户',
  money: '收支',
  invoices: '票据',
}
export type Tab = keyof typeof names

/**
 * The sequence here is that on the page; the editions place the partners differently.
 */
const small: Tab[] = ['order', 'transfer', 'partners', 'money']
const whole: Tab[] = ['order', 'recheck', 'partners', 'reconditioning', 'transfer', 'money', 'invoices']

/** The tabs of an order. One that is financed by a loan has none. */
export function tabsOf({ purcTyp, partnershipCarFlg, ordSts }: OrderRecord, edition: string) {
  if (purcTyp === boughtAs.joint) return []
  // While the purchase is in approval, the tab is left out whatever the flag says.
  const hasPartners = partnershipCarFlg !== 'N' && ordSts !== at.purchaseInApproval
  return (edition === 'CKA' ? small : whole)
    .filter((tab) => hasPartners || tab !== 'partners')
    .map((value) => ({ value, name: names[value] }))
}
