import { positionAdd, positionList, positionUpdate } from '@/api/storePosition'
import { carInStock } from './cars/store'
import { park, track } from './cars/stock'
import { answer, refuse } from './core/answer'
import { newNumber } from './core/records'
import { positions } from './sample/positions'

answer(positionList, ({ positionNm = '' }, { company }) =>
  positions.filter((position) => position.compId === company.id && position.positionNm.includes(positionNm)),
)

answer(positionAdd, ({ positionNm }, { company }) => {
  if (!positionNm) refuse('请输入库位名称')
  if (positions.find((other) => other.compId === company.id && other.positionNm === positionNm)) refuse('库位已存在')
  return { positionId: positions.add({ id: newNumber('KW'), compId: company.id, positionNm }).id }
})

answer(positionUpdate, ({ positionId, carId }, context) => {
  const order = carInStock({ carId }, context)
  const before = order.inventoryLocation || '无'
  park(order, positionId, context)
  track(order, context, { funcNm: '车辆库位', content: `${before} → ${order.inventoryLocation}` })
})
