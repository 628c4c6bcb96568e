/*
 * Turns the picker's query into a request for parties, and a trade mode into the tabs on offer.
 */
import type { TradeParties, TradePartyQuery } from '@/api/orderOptions'
import type { QueryOf } from '@/routes'

type PickerQuery = QueryOf<'pages/carProcurement/selectDeal'>

/**
 * PERSONAL is checked first and so wins over 'fee': with both, only qryPerson and deptId are asked
 * for.
 */
export function requestOf(query: Partial<PickerQuery>): TradePartyQuery {
  const { type, classify, brokerId: eliminateTradeBodyId = '', qryAllFlag = 'N' } = query
  const { qryPerson = null, deptId = null } = query
  if (type === 'PERSONAL') return { qryPerson, deptId }
  if (classify === 'fee') return { ownerAccProperty: '', eliminateTradeBodyId, bodyStatus: '1' }
  return { ownerAccProperty: type, eliminateTradeBodyId, qryPerson, deptId, qryAllFlag }
}

const tabs: { name: string; value: keyof TradeParties }[] = [
  { name: '全部', value: 'allList' },
  { name: '交易主体', value: 'traderBodyList' },
  { name: '交易人', value: 'traderPersonList' },
]

/** Trade modes in which only bodies, or only persons, trade. */
const listOfMode: Record<string, keyof TradeParties> = {
  PERSONAL: 'traderPersonList',
  PUBLIC: 'traderBodyList',
  DELETGATE_SELL: 'traderBodyList',
}

/**
 * A mode that isn't listed compares each value with itself and keeps all three tabs; PUBLIC keeps
 * just 交易主体.
 */
export const tabsOf = (mode = '') => tabs.filter(({ value }) => value === (listOfMode[mode] ?? value))
