import type { TradeParties, TradeParty, TradePartyQuery } from '@/api/orderOptions'
import type { QueryOf } from '@/routes'
import type { PickerAnswer } from '@/utils/pickerAnswers'

type PickerQuery = QueryOf<'pages/carProcurement/selectDeal'>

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

export const tabsOf = (mode = '') => tabs.filter(({ value }) => value === (listOfMode[mode] ?? value))

const partner = ({ id, name, traderTyp, phone, behalfPhone }: TradeParty) => ({
  name,
  copartnerTraderTyp: traderTyp,
  copartnerTraderId: id,
  phone: traderTyp === 'P' ? phone : behalfPhone,
})

export const partyAnswers: PickerAnswer<TradeParty>[] = [
  { when: { toPageKey: 'copartnerTraderId' }, toField: partner },
  {
    when: { toPageKey: 'traderId' },
    toField: ({ id, traderTyp, traderName }) => ({ traderId: id, traderTyp, traderName }),
  },
  {
    when: { toPageKey: true },
    toField: ({ id, traderTyp, traderName }) => ({
      serviceTraderId: id,
      serviceTraderTyp: traderTyp,
      serviceTraderName: traderName,
    }),
  },
  {
    write: (party) => ({
      formData: { traderName: party.name, traderId: party.id, traderTyp: party.traderTyp },
    }),
  },
]
