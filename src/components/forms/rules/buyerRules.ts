/*
 * Names the codes a buyer's form chooses from and holds the rules of its fields, keyed by field
 * name. Each rule carries the message shown when its field fails.
 */
import { mobile, optional, required } from './rules'
import type { Codes } from '@/dict/types'

/** Type of buyer (`sellType`). */
export const modelClass: Codes = { P: '个人', C: '企业' }

/** Whether the buyer pays in instalments (`installmentFlg`). */
export const installmentFlgClass: Codes = { N: '否', Y: '是' }

/** Whether the title goes to the buyer himself (`ownerFlg`). */
export const ownerFlgClass: Codes = { Y: '是', N: '否' }

/**
 * Only perPhone is also checked as a mobile number; compPhone and legalPhone just have to be
 * filled in. An optional rule lets an empty field pass, but its text is still of use: requiredIf
 * can make such a rule required, and the message is then there.
 */
export const rules = {
  sellType: required('请选择类型'),
  perName: required('请输入姓名'),
  perIdCard: required('请输入身份证号'),
  perPhone: required('请输入联系电话', mobile),
  compName: required('请输入公司名称'),
  buyerCompCode: required('请输入统一社会信用代码'),
  dutyParagraph: required('请输入税号'),
  compPhone: required('请输入公司电话'),
  address: optional('请输入公司地址'),
  legalSignFlg: required('请选择是否使用法人签约'),
  legalNm: required('请输入法人姓名'),
  legalIdCard: required('请输入法人证件号'),
  legalPhone: required('请输入法人联系电话'),
  ownerNm: optional('请输入过户人名称'),
  ownerIdCard: optional('请输入过户人证件号'),
  acctBnk: required('请输入开户银行'),
  selectBankProCity: required('请输入开户行城市'),
  acctBrBnk: required('请输入开户行支行'),
  accountNo: required('请输入银行账号'),
  settleAccountType: required('请输入结算账户类型'),
  sellAmt: required('请输入售价'),
  installmentFlg: required('请选择是否分期'),
  paymentTyp: required('请选择支付方案'),
  downPayment: required('请输入定金'),
  balancePaymentDate: required('请选择尾款支付日期'),
  bankLoanAmount: required('请输入银行贷款额度'),
}
