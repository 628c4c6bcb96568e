import type { OrderRecord } from '@/api/orderRecord'
import { at } from '@/dict/orderStatus'
import { boughtAs } from '@/dict/purchaseType'

const order = { name: '订单', value: '01' }
const partners = { name: '合车', value: '02' }
const reconditioning = { name: '整备', value: '03' }
const recheck = { name: '复检', value: '04' }
const transfer = { name: '过户', value: '05' }
const money = { name: '收支', value: '06' }
const invoices = { name: '票据', value: '07' }

/** The tabs of an order. One that is financed by a loan has none. */
export function tabsOf({ purcTyp, partnershipCarFlg, ordSts }: OrderRecord, edition: string) {
  if (purcTyp === boughtAs.joint) return []
  const tabs =
    edition === 'CKA'
      ? [order, transfer, partners, money]
      : [order, recheck, partners, reconditioning, transfer, money, invoices]
  const hasPartners = partnershipCarFlg !== 'N' && ordSts !== at.purchaseInApproval
  return tabs.filter((tab) => hasPartners || tab !== partners)
}
