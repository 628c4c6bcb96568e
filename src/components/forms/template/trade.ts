import { qryTagList } from '@/api/carInfo'
import { custSourceConfig, selectOwnerAccPropertyList, type TradeParty } from '@/api/orderOptions'
import type { StockCar } from '@/api/inventory'
import { brokerOf } from '@/dict/general'
import type { AskedOptions, MultipleField, PageField, SelectField } from './fieldTypes'
import { asks, colleague, opens, select, selectSeveral } from './fields'

/** What a record keeps of the party that trades the car, and what decides which parties may. */
export interface TradedBy {
  traderId?: string
  traderName?: string
  traderTyp?: string
  ownerAccProperty?: string
  brokerId?: string
}

export const partyValues = ({ id, name, traderTyp }: TradeParty) => ({ traderId: id, traderName: name, traderTyp })

/** The field that opens the picker of trade parties. */
export const tradeParty: PageField<TradedBy> = opens('traderId', '交易方', '/pages/carProcurement/selectDeal', {
  showValueKey: 'traderName',
  takes: partyValues,
  together: ['traderId', 'traderName', 'traderTyp'],
  required: true,
  query: (trade) =>
    trade.ownerAccProperty ? { type: trade.ownerAccProperty, brokerId: brokerOf(trade) } : '[交易模式] 不能为空',
})

/** What a sale keeps of the car that the buyer gives in exchange. */
export const exchangedCar = ({ carOrderNo, vinNo }: StockCar) => ({
  purcReplaceCarOrderNo: carOrderNo,
  purcReplaceVinNo: vinNo,
})

// Fields of a trade that are the same wherever a car is entered or bought.

export const tradeMode: SelectField<{ ownerAccProperty?: string }> = select('ownerAccProperty', '交易模式', {
  options: asks(selectOwnerAccPropertyList, ['desc', 'code']),
})

export const purchaser: PageField<{ purcPerson?: string; purchaser?: string }> = colleague('purcPerson', '采购员', [
  'purcPerson',
  'purchaser',
])

const sources = (sourceType: 'CAR_SOURCE' | 'CUSTOMER_SOURCE'): AskedOptions<object> =>
  asks(custSourceConfig, ['sourceName', 'id'], { deleteFlg: '1', status: '1', sourceType })

export const carSource: SelectField<{ purcCarSourceId?: string }> = select('purcCarSourceId', '车辆来源', {
  options: sources('CAR_SOURCE'),
})

/** The sources of customers that are in use. */
export const customerSources = sources('CUSTOMER_SOURCE')

export const carTags: MultipleField<{ tagIdList?: string[] }> = selectSeveral('tagIdList', '车辆标签', {
  maxCount: 5,
  options: asks(qryTagList, ['tagName', 'id'], { tagType: 'CAR' }),
})
