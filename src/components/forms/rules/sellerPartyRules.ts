import { rules as purchaseRules } from './purchaseRules'
import { identityNumber, required } from './rules'

const { sellerTyp, sellerName, sellerCompCode, sellerTel, ownerFlg, legalSignFlg } = purchaseRules

/** Rules of who sells a car to the company, where he is entered for a signing. */
export const rules = {
  sellerTyp,
  sellerName,
  sellerIdCrad: required('请输入售车人证件号', identityNumber),
  sellerCompCode,
  sellerTel,
  ownerFlg,
  legalSignFlg,
}
