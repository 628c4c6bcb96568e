import {
  carPicVerify,
  moreCarPicVerify,
  picCompletion,
  priceTagInfo,
  qryShare,
  saveCarDispList,
  userNum,
} from '@/api/share'
import type { FileRecord } from '@/utils/files/fileGroups'
import type { Order } from './cars/record'
import { stockOf } from './cars/stock'
import { orderOf } from './cars/store'
import { answer, refuse } from './core/answer'
import { coverOf, readGroups } from './core/files'
import { newNumber } from './core/records'

answer(userNum, () => ({ userNum: 2 }))
answer(qryShare, () => ({ shareInfoFlag: true }))

const photoStatus = (cars: Order[]) =>
  cars.every(({ ordCarFiles }) => ordCarFiles.some((group) => group.fileType === 'OUT' && group.filePathVoList.length))
    ? ('UNNEED' as const)
    : ('NEED' as const)

answer(moreCarPicVerify, ({ carOrderNoList }, caller) => ({
  status: photoStatus(carOrderNoList.map((carOrderNo) => orderOf(carOrderNo, caller))),
  shortCode: newNumber('FX'),
}))

answer(carPicVerify, ({ carOrderNo }, caller) => {
  const order = orderOf(carOrderNo, caller)
  return { status: photoStatus([order]), kvrsFileDtoList: order.ordCarFiles }
})

answer(picCompletion, ({ carOrderNo, kvrsFileDtoList }, caller) => {
  const order = orderOf(carOrderNo, caller)
  const isSent = ({ fileType }: FileRecord) => kvrsFileDtoList.some((group) => group.fileType === fileType)
  order.ordCarFiles = [...order.ordCarFiles.filter((group) => !isSent(group)), ...readGroups(kvrsFileDtoList)]
  order.carPic = coverOf(order.ordCarFiles) ?? order.carPic
})

answer(priceTagInfo, ({ carOrderNo }, caller) => {
  const { chooseCarDispList, noChooseCarDispList } = stockOf(orderOf(carOrderNo, caller))
  return { chooseCarDispList, noChooseCarDispList }
})

answer(saveCarDispList, ({ carOrderNo, chooseCarDispList, noChooseCarDispList }, caller) => {
  if (chooseCarDispList.length > 12) refuse('最多支持12个配置')
  Object.assign(stockOf(orderOf(carOrderNo, caller)), { chooseCarDispList, noChooseCarDispList })
})
