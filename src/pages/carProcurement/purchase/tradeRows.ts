import { select, title } from '@/components/forms/template/templateFields'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { purcSignMethodClass } from '@/dict/general'
import { optionsOfCodes } from '@/utils/options'

/** The trade, its prices and how the contract is signed. */
export const tradeRows: FormTemplateField[] = [
  title('采购信息'),
  select('purcSignMethod', '签约方式', { options: optionsOfCodes(purcSignMethodClass) }),
]
