/*
 * Provides two sets of rules for the fields of a sale, keyed by field name. Both share the same
 * unconditional rules; they differ in the contract's rules, which one set takes as they are and
 * the other passes through lenient.
 */
import { lenient, optional, required } from '@/components/forms/rules/rules'

/** Needed however the contract is signed. */
const always = {
  ownerAccProperty: required('请选择交易模式'),
  brokerId: required('请选择经纪方'),
  salePerson: required('请选择销售员'),
  sellSignMethod: required('请选择签约方式'),
  perCerType: required('请选择证件类型'),
  ownerFlg: required('请选择'),
  sellAmt: required('请输入售价'),
  installmentFlg: required('请选择是否分期'),
}

/**
 * Rules for a person and for a company stand side by side, and nothing here chooses between them
 * by sellType. No key is in both objects; one added to both would take its rule from here, since
 * this object is spread last, and would then be lenient on paper.
 */
const contract = {
  sellType: required('请选择类型'),
  perName: required('请输入姓名'),
  perIdCard: required('请输入身份证号'),
  perPhone: required('请输入联系电话'),
  compName: required('请输入公司名称'),
  buyerCompCode: required('请输入统一社会信用代码'),
  address: required('请输入公司地址'),
  compPhone: required('请输入公司电话'),
  legalSignFlg: required('请选择是否使用法人签约'),
  legalNm: required('请输入法人姓名'),
  legalIdCard: required('请输入法人证件号'),
  legalPhone: required('请输入法人联系电话'),

  // A company may require these.
  mileage: optional('请输入表显里程'),
  sellCustomerSourceId: optional('请选择客户来源'),
  sellCustomerSourceRemark: optional('请输入客户来源备注'),
  tagIdList: optional('请选择车辆标签'),
  ownerCerType: optional('请选择证件类型'),
  ownerNm: optional('请输入过户人名称'),
  ownerIdCard: optional('请输入过户人证件号'),
  accountNo: optional('请输入银行账号'),
  acctBnk: optional('请输入开户银行'),
  selectBankProCity: optional('请输入开户行城市'),
  acctBrBnk: optional('请输入开户行支行'),
  sellCarOtherFee: optional('请输入其他销售收入'),
  downPayment: optional('请输入首付金额'),
  bankLoanAmount: optional('请输入银行贷款额度'),
  installmentCompName: optional('请输入分期公司'),
  installmentRateMonth: optional('请输入分期月利率'),
  financierNm: optional('请输入金融专员'),
  sellCarDeposit: optional('请输入销售定金'),
}

/** Rules of a sale with an electronic contract, before the company has its say. */
export const rules = { ...always, ...contract }

/** Rules of a sale on paper. */
export const noRules = { ...always, ...lenient(contract) }
