import { page } from './page'

/** Bookkeeping. */
export const books = {
  'pages/accountMent/index': page({ title: '记账管理', button: { icon: 'settings' } }),
  'pages/accountMent/accSet/index': page({ title: '记账设置' }),
  'pages/accountMent/accSet/feeItem': page({ title: '费用项设置' }),
  'pages/accountMent/accSet/carFeeAdd/feeMent': page({ title: '费用项管理', button: { text: '新增' } }),
  'pages/accountMent/accSet/carFeeAdd/feeAdd': page({ title: '新增/编辑费用项', button: { text: '删除' } }),
  'pages/accountMent/accSet/newlyAdded': page({ title: '新增编辑付款项' }),
  'pages/accountMent/accSet/payMode': page({ button: { text: '新增' } }),
  'pages/accountMent/remeBrushstroke': page({ title: '记一笔', button: { text: '删除' } }),
  'pages/accountMent/runningWater': page({ title: '流水', button: { icon: 'more' } }),
  'pages/accountMent/queryPages': page({ title: '流水筛选' }),
  'pages/accountMent/carSelect': page({ title: '选择关联车辆' }),
  'pages/accountMent/profitMode/list': page({ title: '单车利润' }),
  'pages/accountMent/profitMode/queryPages': page({ title: '筛选' }),
  'pages/accountMent/profitMode/detail': page({ title: '单车利润详情' }),
  'pages/accountMent/downWater': page({ title: '下载流水' }),
  'pages/accountMent/chartStatistics/index': page({ title: '图表统计' }),
  'pages/accountMent/chartStatistics/chartDetail': page({ customBar: true }),
  'pages/accountMent/chartStatistics/chartDetailCar': page({ customBar: true }),
  'pages/accountMent/chartStatistics/chartDetailYear': page({ customBar: true }),
  'pages/accountMent/chartStatistics/chartDetailMonth': page({ customBar: true }),
  'pages/accountMent/chartStatistics/chartDetailpay': page({ customBar: true }),
  'pages/accountMent/remeBrushstrokeDetail': page({ title: '记一笔' }),
}
