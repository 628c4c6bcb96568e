import { unchecked } from '@/components/forms/rules/rules'
import type { SaleForm } from '@/components/forms/sale/record'
import { contractForm, otherCar } from '@/components/forms/sale/template/contractForm'
import { picked, text, title } from '@/components/forms/template/fields'
import type { Field } from '@/components/forms/template/fieldTypes'
import { exchangedCar } from '@/components/forms/template/trade'

const tradesIn = ({ carReplaceFlg }: SaleForm) => carReplaceFlg === 'Y'
/** The purchase of the other car has made the link, which nothing here changes. */
const isLinked = ({ replaceVinNo }: SaleForm) => Boolean(replaceVinNo)
const ofLinkedCar = { disabled: true, showWhen: (sale: SaleForm) => tradesIn(sale) && isLinked(sale) }

/** Checked with the sale as a whole, if at all. */
const later = { rule: unchecked }

/** What the company wants to know of a sale, and which car is taken in part payment. */
export const saleRows: Field<SaleForm>[] = [
  title('出售信息'),
  ...picked<SaleForm>(contractForm, {
    sellRemarkFormParms: later,
    carReplaceFlg: {
      ...later,
      clear: false,
      lockedWhen: isLinked,
      clearValueKey: ['purcReplaceCarOrderNo', 'purcReplaceVinNo'],
    },
  }),
  { ...otherCar, ...later, takes: exchangedCar, showWhen: (sale) => tradesIn(sale) && !isLinked(sale) },
  text('replaceVinNo', '采购车架号', ofLinkedCar),
  text('replaceCarBrand', '采购车型', ofLinkedCar),
  text('replaceCarSellAmt', '采购车金额(元)', { inputType: 'money', ...ofLinkedCar }),
  ...picked<SaleForm>(contractForm, {
    replaceCarSellDdtAmt: { ...later, showWhen: tradesIn, lockedWhen: isLinked, showsZero: true },
  }),
]
