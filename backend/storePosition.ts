import { positionAdd, positionList, positionUpdate } from '@/api/storePosition'
import { carInStock } from './cars/store'
import { park, track } from './cars/stock'
import { answer, refuse } from './core/answer'
import { holds } from './core/lists'
import { allOwn, newNumber } from './core/records'
import { positions } from './sample/positions'

answer(positionList, ({ positionNm }, caller) =>
  allOwn(positions, caller).filter((position) => holds(positionNm, position.positionNm)),
)

answer(positionAdd, ({ positionNm }, caller) => {
  if (!positionNm) refuse('请输入库位名称')
  if (allOwn(positions, caller).some((other) => other.positionNm === positionNm)) refuse('库位已存在')
  return { positionId: positions.add({ id: newNumber('KW'), compId: caller.company.id, positionNm }).id }
})

answer(positionUpdate, ({ positionId, carId }, caller) => {
  const order = carInStock({ carId }, caller)
  const before = order.inventoryLocation || '无'
  park(order, positionId, caller)
  track(order, caller, { funcNm: '车辆库位', content: `${before} → ${order.inventoryLocation}` })
})
