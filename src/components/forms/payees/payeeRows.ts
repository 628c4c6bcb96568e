import { rules } from '@/components/forms/rules/purchaseRules'
import type { RuleTable } from '@/components/forms/rules/rules'
import { ruledTemplate } from '@/components/forms/template/formConfig'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { payeeFields, payeeKeys } from '@/components/forms/template/payeeFields'
import { select, text } from '@/components/forms/template/templateFields'
import { companyNames } from './payeeKinds'
import { isCompany, isOfLevel, type PayeeForm } from './payeeRecord'

const fields = payeeFields(payeeKeys)
export const { identityCard, companyPapers } = fields

const simple: FormTemplateField[] = [
  text('sellerRecName', '收款人户名'),
  fields.cardNo('收款银行卡号'),
  fields.bankOfCard,
  fields.collectionCodes,
]

const { sellerRecIdCardStDate, sellerRecIdCardEdDate, sellerRecPhone, sellerRecName, sellerRecIdCardNo } = rules
const validity = { sellerRecIdCardStDate, sellerRecIdCardEdDate, sellerRecPhone }

const section = (
  rows: FormTemplateField[],
  isShown: (payee: Partial<PayeeForm>) => boolean,
  checked: RuleTable = {},
): FormTemplateField[] => ruledTemplate(rows, checked).map((row) => ({ ...row, showWhen: isShown }))

/** @param sellerTyp "02": a company sells the car, which has choices of its own */
export const payeeRows = (sellerTyp: string): FormTemplateField[] => [
  sellerTyp === '02'
    ? select('sellerRecAcctTypes', '收款账户类型', {
        options: companyNames,
        rule: rules.sellerRecAcctType,
        clear: false,
      })
    : { type: 'own', name: 'sellerRecAcctType', rule: rules.sellerRecAcctType },
  { type: 'own', name: 'bankInfos' },
  ...section(fields.complete, (payee) => isOfLevel(payee, 'COMPLETE'), {
    sellerRecName,
    sellerRecIdCardNo,
    ...validity,
  }),
  ...section(simple, (payee) => isOfLevel(payee, 'SIMPLE')),
  ...section(fields.company, isCompany),
  ...section(fields.electronic, (payee) => isCompany(payee) && payee.isOpenElecAccount === 'Y', validity),
]
