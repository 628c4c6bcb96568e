import { qryTagList } from '@/api/carInfo'
import type { StockCar } from '@/api/inventory'
import { custSourceConfig, selectOwnerAccPropertyList, type TradeParty } from '@/api/orderOptions'
import type { FormTemplateField } from './formTemplate'
import { asks, colleague, opens, select } from './templateFields'

/** What forms keep of the party that trades the car. */
export const partyValues = ({ id, name, traderTyp }: TradeParty) => ({ traderId: id, traderName: name, traderTyp })

/** What a sale keeps of the car that the buyer gives in exchange. */
export const exchangedCar = ({ carOrderNo, vinNo }: StockCar) => ({
  purcReplaceCarOrderNo: carOrderNo,
  purcReplaceVinNo: vinNo,
})

/** Fields of a trade that are the same wherever a car is entered or bought. */
export const tradeMode = select('ownerAccProperty', '交易模式', asks(selectOwnerAccPropertyList, ['desc', 'code']))

export const purchaser = colleague('purcPerson', '采购员', ['purcPerson', 'purchaser'])

export const carSource = select(
  'purcCarSourceId',
  '车辆来源',
  asks(custSourceConfig, ['sourceName', 'id'], { deleteFlg: '1', status: '1', sourceType: 'CAR_SOURCE' }),
)

/** The sources of customers that are in use, as the options of a field. */
export const customerSources = asks(custSourceConfig, ['sourceName', 'id'], {
  deleteFlg: '1',
  status: '1',
  sourceType: 'CUSTOMER_SOURCE',
})

export const carTags: FormTemplateField = {
  type: 'select-multiple',
  name: 'tagIdList',
  label: '车辆标签',
  maxCount: 5,
  ...asks(qryTagList, ['tagName', 'id'], { tagType: 'CAR' }),
}

/** The field that opens the picker of trade parties. */
export const tradeParty: FormTemplateField = opens('traderId', '交易方', '/pages/carProcurement/selectDeal', {
  showValueKey: 'traderName',
  takes: partyValues,
  required: true,
  params: [
    { name: 'type', valueKey: 'ownerAccProperty', required: true },
    { name: 'brokerId', valueKey: 'brokerId' },
  ],
})
