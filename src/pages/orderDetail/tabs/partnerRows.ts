/*
 * Lists the rows for a partner of a car: what he puts in, and what he gets out of it. Both lists
 * build their sums with one helper that marks them as money.
 */
import type { CopartnerInfo } from '@/api/orderPartner'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import { copartnerTypClass, isSplitPayClass } from '@/dict/general'
import { receiptRows } from '@/pages/partCarPages/receiptRows'

type Row = RecordRow<CopartnerInfo>

/**
 * Without a condition shown stays undefined.
 */
const amount = (label: string, value: Row['value'], shown?: Row['shown']): Row => ({ label, value, money: true, shown })

/** What a partner puts in. */
export const moneyRows: Row[] = [
  { label: '合伙人类型', value: 'copartnerTyp', codes: copartnerTypClass },
  { label: '打款方式', value: 'copartnerPayType', codes: isSplitPayClass },
  { label: '股份占比', value: ({ stockPropotion }) => `${stockPropotion ?? ''}%` },
  amount('出资金额(元)', 'amt'),
  amount('合伙成本(元)', 'copartnerCostAmt', ({ copartnerTyp }) => copartnerTyp === 'INNER'),
  ...receiptRows<CopartnerInfo>(),
]

/**
 * Compared strictly with the number 0, so the rows stay where settleAmt is missing. It judges the
 * settled total, not the amount of the row that it hides.
 */
const isWorthSomething: Row['shown'] = ({ settleAmt }) => settleAmt !== 0

/** What a partner gets out. */
export const settlementRows = (openSettlements: Row['tap']): Row[] => [
  { ...amount('结算金额', 'settleAmt'), tap: openSettlements },
  amount('待打款', 'waitPaySettleAmt'),
  amount('审核中', 'auditPaySettleAmt'),
  amount('打款中', 'toPaySettleAmt', isWorthSomething),
  amount('已打款', 'payedSettleAmt', isWorthSomething),
]
