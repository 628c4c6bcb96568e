import { positionAdd, positionList, positionUpdate } from '@/api/storePosition'
import { orders } from './cars/store'
import { stockOf, track } from './cars/stock'
import { answer, refuse } from './core/answer'
import { newNumber } from './core/records'
import type { Caller } from './core/sessions'
import { positions } from './sample/positions'

answer(positionList, ({ positionNm = '' }, { company }) =>
  positions.filter((position) => position.compId === company.id && position.positionNm.includes(positionNm)),
)

answer(positionAdd, ({ positionNm }, { company }) => {
  if (!positionNm) refuse('请输入库位名称')
  if (positions.find((other) => other.compId === company.id && other.positionNm === positionNm)) refuse('库位已存在')
  return { positionId: positions.add({ id: newNumber('KW'), compId: company.id, positionNm }).id }
})

export function positionOf(id: string, { company }: Caller) {
  const position = positions.get(id)
  return position?.compId === company.id ? position : refuse('库位不存在')
}

answer(positionUpdate, ({ positionId, carId }, context) => {
  const { company, user } = context
  const order = orders.find((car) => car.carId === carId && car.compId === company.id) ?? refuse('车辆不存在')
  const { positionNm } = positionOf(positionId, context)
  track(order, context, { funcNm: '车辆库位', content: `${order.inventoryLocation || '无'} → ${positionNm}` })
  order.inventoryLocation = positionNm
  Object.assign(stockOf(order), { carPositionId: positionId, carPositionOperator: user.name })
})
