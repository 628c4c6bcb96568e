/*
 * Builds the rows of the payee form: a select for the level, a section for each level, and one
 * more for the electronic account of a company. All sections are in the list at once, and the
 * conditions on their rows pick the right one from the record, so another level needs no new list.
 */
import { rule, rules } from '@/components/forms/rules/feeRules'
import type { RuleTable } from '@/components/forms/rules/rules'
import { ruledTemplate } from '@/components/forms/template/formConfig'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { payeeFields, placeTexts } from '@/components/forms/template/payeeFields'
import { changed, type Changes, select, text } from '@/components/forms/template/templateFields'
import { payeeLevels } from '@/dict/fees'
import { levelsFor, type PayeeForm, payeeKeys } from './payeeRecord'

const fields = payeeFields(payeeKeys)

const cardNo = '收款银行卡号(一类卡)'
/**
 * The card row is built with the same constant that is the key of its change, so the two can't
 * drift apart.
 */
const changes: Changes = {
  ...placeTexts,
  [cardNo]: { placeholder: undefined },
  联系手机号: { placeholder: '请输入法人联系手机号' },
}

const complete = fields.complete.map((row) => ({ ...row, required: true }))
const nameAndCard = [text('recName', '收款人姓名'), fields.cardNo(cardNo)]
const simple = [...nameAndCard, ...fields.place, fields.collectionCodes]

/**
 * The condition is set last and replaces one that a row already had.
 */
const section = (
  rows: FormTemplateField[],
  checked: RuleTable,
  isShown: (payee: Partial<PayeeForm>) => boolean,
): FormTemplateField[] => ruledTemplate(changed(rows, changes), checked).map((row) => ({ ...row, showWhen: isShown }))

/**
 * @param payeeType the company's setting `PAYEE_TYPE`
 * @param ofPartner a partner is paid by card: where the account is need not be known
 */
export function payeeRows(payeeType?: string, ofPartner?: boolean): FormTemplateField[] {
  const offered = levelsFor(payeeType)
  // Levels on offer come first, the others follow once each. With "SIMPLE" all are listed but only
  // that one may be selected, so a payee stored with another level still has a label.
  const levels = [...new Set([...offered, ...Object.keys(payeeLevels)])]
  return [
    select('recAcctInfoType', '收款账户类型', {
      options: levels.map((value) => ({ value, label: payeeLevels[value]![0] })),
      maySelect: offered,
      requiredBy: 'recAcctInfoType',
      requiredAtValue: 'COMPLETE',
      clear: false,
    }),
    ...section(complete, rules, ({ recAcctInfoType }) => recAcctInfoType === 'COMPLETE'),
    ...section(
      ofPartner ? [...nameAndCard, fields.bankOfCard] : simple,
      rule,
      ({ recAcctInfoType }) => recAcctInfoType === 'SIMPLE',
    ),
    ...section(fields.company, rule, ({ recAcctInfoType }) => recAcctInfoType === 'COMP'),
    ...section(
      fields.electronic,
      rule,
      ({ recAcctInfoType, isOpenElecAccount }) => recAcctInfoType === 'COMP' && isOpenElecAccount === 'Y',
    ),
  ]
}
