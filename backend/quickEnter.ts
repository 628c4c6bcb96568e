import { quickEnterDetail, quickEnterSubmit } from '@/api/quickEnter'
import { orders } from './cars/store'
import { answer } from './core/answer'
import { readGroups } from './core/files'
import { newNumber, without } from './core/records'
import type { Context } from './core/sessions'
import { now } from './core/time'
import { carPicture } from './sample/carPicture'

/** The order of a car that is entered but not bought yet. The purchase keeps it. */
export const entered = (vinNo: string, { company }: Context) =>
  orders.find((order) => order.vinNo === vinNo && order.ordSts === '00' && order.compId === company.id)

answer(quickEnterDetail, ({ vinNo }, context) => {
  const order = entered(vinNo, context)
  if (!order) return {}
  const { carColor: appeColor, ordCarFiles: kvrsFileDtoList } = order
  const entry = without(order, 'compId', 'ordSts', 'ordCrtTm', 'ordCarFiles', 'contractInfoList')
  return { carCatetory: 'SECOND_HAND_CAR', ...entry, appeColor, kvrsFileDtoList }
})

/** A VIN that was entered already is the same car. */
answer(quickEnterSubmit, ({ kvrsFileDtoList, ...record }, context) => {
  const ordCarFiles = readGroups(kvrsFileDtoList)
  const photo = ordCarFiles.find(({ fileType }) => fileType === 'OUT')?.filePathVoList[0]?.ossFilePathList[0]
  const { vinNo, appeColor: carColor = '', carBodyType = '' } = record
  const { carId, carOrderNo, ordCrtTm } = entered(vinNo, context) ?? {
    carId: newNumber('CAR'),
    carOrderNo: newNumber('CO'),
    ordCrtTm: now().replace(/\D/g, ''),
  }
  orders.add({
    carBrand: '',
    carModelId: '',
    ownerAccProperty: '',
    ...record,
    carId,
    carOrderNo,
    ordCrtTm,
    compId: context.company.id,
    ordSts: '00',
    carBodyType,
    carColor,
    carPic: photo ?? carPicture(carColor, carBodyType === '7'),
    ordCarFiles,
    purcTyp: '03',
    purcPrice: Number(record.purcPrice ?? 0),
    paidAmt: 0,
    purcPersonId: context.user.id,
    purcerNickNm: context.user.name,
    contractInfoList: [],
  })
  return { carId, carOrderNo }
})
