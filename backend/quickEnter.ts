import { quickEnterDetail, quickEnterSubmit, type QuickEntry } from '@/api/quickEnter'
import { joinGroups } from '@/utils/files/fileGroups'
import type { Order } from './cars/record'
import { isBought } from './cars/shown'
import { entered, newOrder, orders } from './cars/store'
import { answer, refuse } from './core/answer'
import { coverOf, readGroups } from './core/files'
import { without } from './core/records'
import { carPicture } from './sample/carPicture'

/** Not for the entry form to put back. */
const changedInStock = ['inventorySts', 'inventoryLocation', 'networkPrice'] as const

/** The car that the owner of an entered one buys, if its sale has named this one. */
function exchangedFor({ exchange }: Order) {
  const sold = exchange && orders.get(exchange.soldOrderNo)
  return {
    carReplaceFlg: sold && 'Y',
    replaceCarOrderNo: sold?.carOrderNo,
    replaceVinNo: sold?.vinNo,
    replaceCarNo: sold?.carNo,
    replaceCarBrand: sold?.carBrand,
    replaceCarSellAmt: sold?.sale?.buyerPrice,
    replaceCarPurcDdtAmt: exchange?.agreed,
  }
}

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
    'exchange',
    ...changedInStock,
  )
  const purcPrice = order.purcPrice || ''
  return { carCatetory: 'SECOND_HAND_CAR', ...entry, ...exchangedFor(order), purcPrice, appeColor, kvrsFileDtoList }
})

/** What was filled in. The form begins with a used car. */
const enteredIn = (entry: QuickEntry) =>
  Object.fromEntries(
    Object.entries(entry).filter(([name, value]) =>
      name === 'carCatetory' ? value !== 'SECOND_HAND_CAR' : String(value ?? ''),
    ),
  ) as QuickEntry

/** Whoever enters a car once more adds to what a colleague knows of it; an edited entry is as it was sent. */
answer(quickEnterSubmit, ({ kvrsFileDtoList, ...sent }, caller) => {
  const { vinNo } = sent
  if (!vinNo) refuse('请输入正确VIN码')
  const stored = entered(vinNo, caller)
  if (sent.carId && sent.carId !== stored?.carId) refuse('该车辆已不在录入状态，无法编辑')
  if (isBought(vinNo, caller)) refuse('该车辆已有采购订单')
  const order = stored ?? newOrder(caller)
  const { carId, carOrderNo, ordCrtTm } = order
  const files = readGroups(kvrsFileDtoList)
  const ordCarFiles = sent.carId ? files : joinGroups(order.ordCarFiles, files)
  const known = { appeColor: order.carColor, carBodyType: order.carBodyType, purcPrice: order.purcPrice }
  const record = sent.carId ? sent : { ...known, ...enteredIn(sent) }
  const { appeColor: carColor = '', carBodyType = '' } = record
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
