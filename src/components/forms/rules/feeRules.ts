import { lenient, optional, required, vinLength } from './rules'

const feeAndPayee = {
  expectedPayMode: required('请选择预计付款方式'),
  vinNo: required('请输入VIN码', vinLength),
  payAmount: required('请输入付款金额'),
  recName: required('请输入收款人姓名'),
  recIdCardNo: required('请输入收款人身份证号'),
  recIdCardStDate: required('请选择身份证有效期起始日'),
  recIdCardEdDate: required('请选择身份证有效期到期日'),
  recCardNo: required('请输入收款银行卡号'),
  recBnkNm: required('请输入银行卡开户行'),
  recPhone: optional('请输入银行卡绑定手机号'),
  carBrand: optional('请选择关联车辆'),
  feeItem: required('请选择费用项'),
  feeAmount: required('请输入费用项金额'),
}

/** Rules of fee applications, and of payees with complete information. */
export const rules = {
  feeTyp: required('请选择费用项类型'),
  settleType: required('请选择结算类型'),
  traderName: required('请选择费用归属方'),
  ...feeAndPayee,
}

/** Rules of payees with simple information, and of companies. */
export const rule = lenient(feeAndPayee)
