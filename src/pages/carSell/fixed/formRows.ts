import type { FieldConfig } from '@/api/appForm'
import { configuredRules, ruledTemplate } from '@/components/forms/template/formConfig'
import type { FieldSettings } from '@/components/forms/template/formTemplate'
import { title } from '@/components/forms/template/templateFields'
import { amountOf, money } from '@/utils/format'
import { compForm } from '../compForm/compForm'
import { presonForm } from '../personForm/presonForm'
import { contractRows } from './contractRows'
import type { SaleForm } from './record'
import { noRules, rules } from './saleRules'
import { saleRows } from './saleRows'
import { paymentRows, termRows } from './termRows'

interface Wishes {
  configs?: FieldConfig[]
  /** the company's remark of a sale has fields that must be filled in */
  wantsRemark?: boolean
  /** the chosen contract has fields of its own, and so does that on the deposit */
  hasFields?: boolean
  depositHasFields?: boolean
}

type Sale = Pick<SaleForm, 'sellType' | 'sellSignMethod' | 'sellCarOtherFee'>

/** The rows of a sale with their rules. */
export function formRows({ sellType, sellSignMethod, sellCarOtherFee }: Sale, { configs, ...wishes }: Wishes) {
  const changes: Record<string, FieldSettings> = {
    sellCarOtherFee: { showValueKey: '', filledText: amountOf(sellCarOtherFee) ? money(sellCarOtherFee) : '' },
    sellRemarkFormParms: { required: wishes.wantsRemark },
  }
  const rows = [
    ...termRows,
    title('买方信息'),
    ...(sellType === 'C' ? compForm : presonForm),
    ...paymentRows,
    ...saleRows,
    ...contractRows(wishes),
  ]
  const table = sellSignMethod === 'ONLINE' ? configuredRules(rules, configs, 'missingIsNo') : noRules
  return ruledTemplate(rows, table, configs).map((row) => ({ ...row, ...changes[row.name ?? ''] }))
}
