import { carPicVerify, picCompletion, priceTagInfo, qryShare, saveCarDispList, userNum } from '@/api/share'
import { stockOf } from './cars/stock'
import { orderOf } from './cars/store'
import { answer, refuse } from './core/answer'
import { readGroups } from './core/files'

answer(userNum, () => ({ userNum: 2 }))
answer(qryShare, () => ({ shareInfoFlag: true }))

answer(carPicVerify, ({ carOrderNo }, context) => {
  const { ordCarFiles } = orderOf(carOrderNo, context)
  const isShown = ordCarFiles.some(({ fileType, filePathVoList }) => fileType === 'OUT' && filePathVoList.length)
  return { status: isShown ? ('UNNEED' as const) : ('NEED' as const), kvrsFileDtoList: ordCarFiles }
})

answer(picCompletion, ({ carOrderNo, kvrsFileDtoList }, context) => {
  const order = orderOf(carOrderNo, context)
  order.ordCarFiles = readGroups(kvrsFileDtoList)
  const cover = order.ordCarFiles.find(({ fileType }) => fileType === 'OUT')?.filePathVoList[0]
  order.carPic = cover?.ossFilePathList[0] ?? order.carPic
})

answer(priceTagInfo, ({ carOrderNo }, context) => {
  const { chooseCarDispList, noChooseCarDispList } = stockOf(orderOf(carOrderNo, context))
  return { chooseCarDispList, noChooseCarDispList }
})

answer(saveCarDispList, ({ carOrderNo, chooseCarDispList, noChooseCarDispList }, context) => {
  if (chooseCarDispList.length > 12) refuse('最多支持12个配置')
  Object.assign(stockOf(orderOf(carOrderNo, context)), { chooseCarDispList, noChooseCarDispList })
})
