import { quickEnterDetail, quickEnterSubmit } from '@/api/quickEnter'
import { entered, newOrder, orders } from './cars/store'
import { answer, refuse } from './core/answer'
import { coverOf, readGroups } from './core/files'
import { without } from './core/records'
import { carPicture } from './sample/carPicture'

/** Not for the entry form to put back. */
const changedInStock = ['inventorySts', 'inventoryLocation', 'networkPrice'] as const

answer(quickEnterDetail, ({ vinNo }, caller) => {
  const order = entered(vinNo, caller)
  if (!order) return {}
  const { carColor: appeColor, ordCarFiles: kvrsFileDtoList } = order
  const entry = without(
    order,
    'compId',
    'ordSts',
    'ordCrtTm',
    'purcTyp',
    'ordCarFiles',
    'contractInfoList',
    ...changedInStock,
  )
  return { carCatetory: 'SECOND_HAND_CAR', ...entry, appeColor, kvrsFileDtoList }
})

/** A VIN that was entered already is the same car. */
answer(quickEnterSubmit, ({ kvrsFileDtoList, ...record }, caller) => {
  const ordCarFiles = readGroups(kvrsFileDtoList)
  const { vinNo, appeColor: carColor = '', carBodyType = '' } = record
  if (!vinNo) refuse('请输入正确VIN码')
  const stored = entered(vinNo, caller)
  if (record.carId && record.carId !== stored?.carId) refuse('该车辆已不在录入状态，无法编辑')
  const order = stored ?? newOrder(caller)
  const { carId, carOrderNo, ordCrtTm } = order
  orders.add({
    ...order,
    ...record,
    carId,
    carOrderNo,
    ordCrtTm,
    carBodyType,
    carColor,
    carPic: coverOf(ordCarFiles) ?? carPicture(carColor, carBodyType === '7'),
    ordCarFiles,
    purcPrice: Number(record.purcPrice ?? 0),
  })
  return { carId, carOrderNo }
})
