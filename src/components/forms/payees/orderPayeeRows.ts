import type { BusinessLicense } from '@/api/recognition'
import { optional } from '@/components/forms/rules/rules'
import { placeTexts } from '@/components/forms/template/payeeFields'
import { changed, type Changes } from '@/components/forms/template/templateFields'
import { businessTerm } from './businessTerm'
import { payeeRows } from './payeeRows'

function readTerm(licence: Partial<BusinessLicense>, record: object) {
  Object.assign(record, businessTerm(licence))
  return true
}

/** What is different once a purchase is an order. */
const ofOrder: Changes = {
  // A company that has chosen nothing yet is paid on its account.
  收款账户类型: { required: true, rule: optional() },
  ...placeTexts,
  营业执照照片: { mayRead: readTerm },
  法人联系地址: { required: false },
  法人身份证有效期起始日: { label: '身份证有效期起始日' },
  法人身份证有效期到期日: { label: '身份证有效期到期日' },
  联系手机号: { placeholder: '请输入联系电话' },
}

const locked = { disabled: true }

/** The seller himself, once all is known of him: he stays the same person. */
const ofKnownSeller: Changes = {
  收款人身份证人像面: { ocrType: undefined },
  收款人姓名: locked,
  收款人身份证号: locked,
  营业执照照片: locked,
  法人身份证人像面: locked,
  法人身份证国徽面: locked,
}

export function orderPayeeRows(sellerTyp: string, isKnownSeller: boolean) {
  const hasChoice = ['01', '02'].includes(sellerTyp)
  const rows = payeeRows(sellerTyp).filter(
    ({ name }) => name !== 'bankInfos' && (name !== 'sellerRecAcctType' || hasChoice),
  )
  return changed(changed(rows, ofOrder), isKnownSeller ? ofKnownSeller : {})
}
