import { page } from './page'

/** Selling a car. */
export const sale = {
  'pages/carSell/index': page({ title: '车辆出售', button: { text: '草稿箱' } }),
  'pages/carSell/fastSell': page({ title: '车辆快速出售' }),
  'pages/carSell/feeItem/addFeeItem': page({ title: '其他销售收入信息', button: { text: '删除' } }),
  'pages/carSell/feeItem/feeItemList': page({ title: '其他销售收入列表' }),
  'pages/carSale/index': page({ title: '卖出过户信息' }),
  'pages/carSale/additional': page({ title: '过户人补录' }),
  'pages/sellEdit/index': page({ title: '售车', button: { text: '草稿箱' } }),
}
