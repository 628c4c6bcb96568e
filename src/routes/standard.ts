import { page } from './page'

/** Cars, collections and payments of the standard edition. */
export const standard = {
  'pages/pagesStandard/carInfoMent/carDetail/priceSign': page({ title: '价格标记' }),
  'pages/pagesStandard/carInfoMent/carDetail/inventSts': page({ title: '库存状态' }),
  'pages/pagesStandard/carInfoMent/carList/index': page({
    title: '车辆列表',
    refresh: true,
    button: { text: '新增车辆' },
  }),
  'pages/pagesStandard/carInfoMent/carDetail/index': page({ title: '车辆详情' }),
  'pages/pagesStandard/carInfoMent/carDetail/carpayDetall': page({ title: '采购付款', button: { icon: 'more' } }),
  'pages/pagesStandard/carInfoMent/carDetail/payDetail': page({}),
  'pages/pagesStandard/carInfoMent/carDetail/collDetail': page({}),
  'pages/pagesStandard/carInfoMent/carDetail/carcollDetall': page({ title: '销售收款', button: { icon: 'more' } }),
  'pages/pagesStandard/carInfoMent/home/index': page({ title: '车辆管理', button: { text: '新增车辆' } }),
  'pages/pagesStandard/carInfoMent/carList/queryPages': page({ title: '车辆筛选' }),
  'pages/pagesStandard/carInfoMent/carAdd/index': page({ title: '新增车辆' }),
  'pages/pagesStandard/carInfoMent/common/imageList': page({ title: '车辆照片管理' }),
  'pages/pagesStandard/carInfoMent/carDetail/carFeeAdd/feeMent': page({
    title: '费用项管理',
    button: { text: '新增' },
  }),
  'pages/pagesStandard/carInfoMent/carDetail/carFeeAdd/feeAdd': page({ title: '费用项详情', button: { text: '删除' } }),
  'pages/pagesStandard/carInfoMent/common/repCarInfo/index': page({ title: '车辆信息' }),
  'pages/pagesStandard/carInfoMent/carDetail/mance/index': page({ title: '维保记录' }),
  'pages/pagesStandard/carInfoMent/carDetail/mance/manceSelect': page({ title: '' }),
  'pages/pagesStandard/carInfoMent/carDetail/indanger/index': page({ title: '出险记录' }),
  'pages/pagesStandard/carInfoMent/carDetail/indanger/indangerSelect': page({ title: '' }),
  'pages/pagesStandard/carInfoMent/carDetail/updatePrice': page({ title: '采购价' }),
  'pages/pagesStandard/carInfoMent/carDetail/updatesellPrice': page({ title: '销售价' }),
  'pages/pagesStandard/carInfoMent/carDetail/offlineTestReport/index': page({ title: '线下检测报告' }),
  'pages/pagesStandard/payMent/payList/index': page({
    title: '付款管理',
    refresh: true,
    button: { text: '发起付款' },
  }),
  'pages/pagesStandard/payMent/payList/queryPages': page({ title: '筛选' }),
  'pages/pagesStandard/payMent/payAdd/index': page({ title: '付款' }),
  'pages/pagesStandard/payMent/payDetail/index': page({ title: '付款明细' }),
  'pages/pagesStandard/payMent/payAdd/selectCar': page({ title: '采购付款', button: { text: '新增车辆' } }),
  'pages/pagesStandard/payMent/payee/morePayee': page({ title: '收款人信息', button: { text: '常用客户' } }),
  'pages/pagesStandard/payMent/payee/payeeList': page({ title: '收款人列表' }),
  'pages/pagesStandard/payMent/payAdd/feeList/morePayee': page({ title: '新增收款人' }),
  'pages/pagesStandard/payMent/payAdd/feeList/payeeList': page({ title: '收款人' }),
  'pages/pagesStandard/collMent/collList/index': page({
    title: '收款管理',
    refresh: true,
    button: { text: '发起收款' },
  }),
  'pages/pagesStandard/collMent/collAdd/index': page({ title: '售车收款' }),
  'pages/pagesStandard/collMent/collAdd/otherColl': page({ title: '其他费用收款' }),
  'pages/pagesStandard/collMent/collAdd/feeList': page<{
    catalogTyp: string
    toPageKey?: string
    /** "proColl": none can be added */
    feeTyp?: string
  }>({ title: '费用项', button: { text: '新增' } }),
  'pages/pagesStandard/collMent/collAdd/feeAdd': page({ title: '费用项' }),
  'pages/pagesStandard/collMent/collDetail/index': page({ title: '收款明细', refresh: true }),
  'pages/pagesStandard/collMent/refund/refundDetail': page({ title: '退款明细', button: { text: '发起退款' } }),
  'pages/pagesStandard/collMent/refund/sponsorRefund': page({ title: '发起退款' }),
  'pages/pagesStandard/collMent/refund/sonRefundDetail': page({ title: '退款详情' }),
  'pages/pagesStandard/collMent/collAdd/selectCar': page({ title: '关联车辆', button: { text: '新增车辆' } }),
  'pages/pagesStandard/collMent/collAdd/selectAgree': page({ title: '关联协议', button: { text: '新增' } }),
  'pages/pagesStandard/collMent/collList/queryPages': page({ title: '筛选' }),
  'pages/pagesStandard/common/dealExplain': page({ title: '交易模式说明' }),
}
