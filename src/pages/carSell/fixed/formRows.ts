import type { FieldConfig } from '@/api/appForm'
import { nameOf } from '@/components/forms/car-form-dynamic/formDynamicUtils'
import { requiredIf, unchecked } from '@/components/forms/rules/rules'
import type { SaleForm } from '@/components/forms/sale/record'
import { ruledTemplate } from '@/components/forms/template/configured'
import { changed, title } from '@/components/forms/template/fields'
import type { Field } from '@/components/forms/template/fieldTypes'
import { amountOf, money } from '@/utils/format'
import { compForm } from '../compForm/compForm'
import { presonForm } from '../personForm/presonForm'
import { contractRows } from './contractRows'
import { saleRows } from './saleRows'
import { paymentRows, termRows } from './termRows'

interface Wishes {
  configs?: FieldConfig[]
  /** the company's remark of a sale has fields that must be filled in */
  wantsRemark?: boolean
  /** the chosen contract has fields of its own, some of which must be filled in */
  hasFields?: boolean
  asksForFields?: boolean
  /** that on the deposit has some too */
  depositHasFields?: boolean
}

type Sale = Pick<SaleForm, 'sellType' | 'sellSignMethod' | 'sellCarOtherFee'>

/** What a sale on paper needs, too. */
const always = [
  'salePerson',
  'sellSignMethod',
  'ownerAccProperty',
  'brokerId',
  'perCerType',
  'ownerFlg',
  'sellAmt',
  'installmentFlg',
]

/** Nothing else is required there, whatever the company wants. */
function ruleOnPaper(row: Field<SaleForm>) {
  const rule = 'rule' in row ? row.rule : undefined
  return rule && (always.includes(nameOf(row) ?? '') ? rule : requiredIf(false, rule))
}

/** The rows of a sale with their rules. */
export function formRows({ sellType, sellSignMethod, sellCarOtherFee }: Sale, { configs, ...wishes }: Wishes) {
  const rows: Field<SaleForm>[] = [
    ...termRows,
    title('买方信息'),
    ...(sellType === 'C' ? compForm : presonForm),
    ...paymentRows,
    ...saleRows,
    ...contractRows(wishes),
  ]
  const asWished = (row: Field<SaleForm>) => ruledTemplate([row], configs, 'missingIsNo')
  const onPaper = (row: Field<SaleForm>) => asWished(row).map((wished) => ({ ...wished, rule: ruleOnPaper(row) }))
  return changed<SaleForm>(rows.flatMap(sellSignMethod === 'ONLINE' ? asWished : onPaper), {
    sellCarOtherFee: {
      showValueKey: undefined,
      filledText: amountOf(sellCarOtherFee) ? money(sellCarOtherFee) : '',
    },
    sellRemarkFormParms: { required: wishes.wantsRemark },
    contractFormParms: { required: wishes.asksForFields, rule: unchecked },
  })
}
