import type { FieldSettings, FormTemplateField } from '@/components/forms/template/formTemplate'
import { picked, title } from '@/components/forms/template/templateFields'
import { exchangedCar } from '@/components/forms/template/tradeFields'
import { contractForm } from '@/pages/carSell/template/contractForm'

type Values = Record<string, unknown>

const tradesIn = ({ carReplaceFlg }: Values) => carReplaceFlg === 'Y'
/** The purchase of the other car has made the link, which nothing here changes. */
const isLinked = ({ replaceVinNo }: Values) => Boolean(replaceVinNo)
const ofLinkedCar: FieldSettings = { disabled: true, showWhen: (sale) => tradesIn(sale) && isLinked(sale) }

/** What the company wants to know of a sale, and which car is taken in part payment. */
export const saleRows: FormTemplateField[] = [
  title('出售信息'),
  ...picked(contractForm, {
    sellRemarkFormParms: {},
    carReplaceFlg: {
      clear: false,
      lockedWhen: isLinked,
      clearValueKey: ['purcReplaceCarOrderNo', 'purcReplaceVinNo'],
    },
    purcReplaceCarOrderNo: {
      takes: exchangedCar,
      showWhen: (sale) => tradesIn(sale) && !isLinked(sale),
    },
    purcReplaceVinNo: { name: 'replaceVinNo', ...ofLinkedCar },
    replaceCarBrand: ofLinkedCar,
    sellReplacePurcPrice: { name: 'replaceCarSellAmt', ...ofLinkedCar },
    replaceCarSellDdtAmt: { showWhen: tradesIn, lockedWhen: isLinked, showsZero: true },
  }),
]
