import { page } from './page'

/** Fee applications and reconditioning. */
export const fees = {
  'pages/orderDetail/otherFee/index': page<{
    carOrderNo?: string
    carBrand?: string
  }>({ title: '发起费用申请' }),
  'pages/orderDetail/otherFee/addFeeApply': page({ title: '发起费用申请' }),
  'pages/orderDetail/otherFee/addChargeItem': page({ title: '发起费用申请' }),
  'pages/orderDetail/otherFee/multipleCarFee': page({ title: '多车费用项申请' }),
  'pages/orderDetail/otherFee/selectFeeItem': page({ title: '选择费用项' }),
  'pages/orderDetail/otherFee/selectFeeGroup': page({ title: '选择费用项分组' }),
  'pages/orderDetail/otherFee/PurcReq': page({ title: '预采费用申请' }),
  'pages/orderDetail/otherFee/selectCar': page({ title: '关联车辆' }),
  'pages/orderDetail/otherFee/collList': page({ title: '收款人信息' }),
  'pages/orderDetail/otherFee/addCollPerson': page({ title: '添加收款人信息' }),
  'pages/orderDetail/carFeeHost/addChargeItem': page({ title: '发起申请' }),
  'pages/orderDetail/carFeeHost/addFeeApply': page({ title: '发起整备申请' }),
  'pages/orderDetail/carFeeHost/index': page({ title: '整备单' }),
  'pages/orderDetail/carFeeHost/collList': page({ title: '选择收款人' }),
  'pages/orderDetail/carFeeHost/carHostDetail': page({ title: '费用申请管理' }),
  'pages/orderDetail/carFeeHost/collPersonDetail': page({ title: '收款人详情' }),
  'pages/orderDetail/otherFee/queryPages': page({ title: '筛选' }),
  'pages/orderDetail/otherFee/addInvoice': page({ title: '发票详情' }),
  'pages/feeApplyMent/list': page({ title: '费用申请管理' }),
  'pages/feeApplyMent/detail': page({ title: '费用申请详情' }),
  'pages/feeApplyMent/feeCheck': page({ title: '处理意见' }),
  'pages/feeApplyMent/payDetail': page({ title: '付款详情' }),
  'pages/feeApplyMent/feeItemDetail': page({ title: '费用信息详情' }),
  'pages/feeApplyMent/feeDetail': page({ title: '费用详情' }),
  'pages/maintainMent/list': page({ title: '整备管理', refresh: true }),
  'pages/maintainMent/queryPages': page({ title: '整备管理筛选' }),
  'pages/maintainMent/mainFeeApply': page({ title: '费用申请' }),
}
