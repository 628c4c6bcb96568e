import { optional, required, vinLength } from './rules'

/** Rules of fee applications. */
export const rules = {
  feeTyp: required('请选择费用项类型'),
  settleType: required('请选择结算类型'),
  traderName: required('请选择费用归属方'),
  expectedPayMode: required('请选择预计付款方式'),
  vinNo: required('请输入VIN码', vinLength),
  payAmount: required('请输入付款金额'),
  carBrand: optional('请选择关联车辆'),
  feeItem: required('请选择费用项'),
  feeAmount: required('请输入费用项金额'),
}
