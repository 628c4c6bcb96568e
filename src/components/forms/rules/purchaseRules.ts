import { optional, required } from './rules'

/** Rules of who is paid for a car. */
export const rules = {
  sellerRecAcctType: required('请选择收款账户类型'),
  sellerRecName: required('请输入收款人姓名'),
  sellerRecIdCardNo: required('请输入收款人身份证号'),
  sellerRecIdCardStDate: required('请输入有效期起始日'),
  sellerRecIdCardEdDate: required('请输入有效期到期日'),
  sellerRecAcct: required('请输入收款银行卡号'),
  sellerRecAccts: optional('请输入收款银行卡号'),
  sellerRecPhone: required('请输入银行卡绑定手机号'),
}
