import { quickEnterDetail, quickEnterSubmit } from '@/api/quickEnter'
import type { Order } from './cars/record'
import { orders } from './cars/store'
import { answer, refuse } from './core/answer'
import { coverOf, readGroups } from './core/files'
import { newNumber, without } from './core/records'
import type { Context } from './core/sessions'
import { now } from './core/time'
import { carPicture } from './sample/carPicture'

/** The order of a car that is entered but not bought yet. The purchase keeps it. */
export const entered = (vinNo: string, { company }: Context) =>
  orders.find((order) => order.vinNo === vinNo && order.ordSts === '00' && order.compId === company.id)

/** An order of the caller before anything is known of its car. */
export const newOrder = ({ user, company }: Context): Order => ({
  carId: newNumber('CAR'),
  carOrderNo: newNumber('OD'),
  ordCrtTm: now().replace(/\D/g, ''),
  compId: company.id,
  ordSts: '00',
  vinNo: '',
  carBrand: '',
  carModelId: '',
  carBodyType: '',
  carColor: '',
  ordCarFiles: [],
  ownerAccProperty: '',
  purcTyp: '03',
  purcPrice: 0,
  paidAmt: 0,
  purcPersonId: user.id,
  purcerNickNm: user.name,
  contractInfoList: [],
})

/** Not for the entry form to put back. */
const changedInStock = ['inventorySts', 'inventoryLocation', 'networkPrice'] as const

answer(quickEnterDetail, ({ vinNo }, context) => {
  const order = entered(vinNo, context)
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
answer(quickEnterSubmit, ({ kvrsFileDtoList, ...record }, context) => {
  const ordCarFiles = readGroups(kvrsFileDtoList)
  const { vinNo, appeColor: carColor = '', carBodyType = '' } = record
  if (!vinNo) refuse('请输入正确VIN码')
  const stored = entered(vinNo, context)
  if (record.carId && record.carId !== stored?.carId) refuse('该车辆已不在录入状态，无法编辑')
  const order = stored ?? newOrder(context)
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
