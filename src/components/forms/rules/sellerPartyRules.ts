import { rules as purchaseRules } from './purchaseRules'
import { pattern, required } from './rules'

const { sellerTyp, sellerName, sellerCompCode, sellerTel, ownerFlg, legalSignFlg } = purchaseRules

/** Rules of who sells a car to the company, where he is entered for a signing. */
export const rules = {
  sellerTyp,
  sellerName,
  sellerIdCrad: required('请输入售车人证件号', pattern(/^(\d{15}|\d{17}[\dXx])$/, '请输入正确的身份证号')),
  sellerCompCode,
  sellerTel,
  ownerFlg,
  legalSignFlg,
}
