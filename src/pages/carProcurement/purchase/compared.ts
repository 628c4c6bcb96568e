import type { PurchaseApplication } from '@/api/purchase'
import { valuesIn } from '@/components/forms/car-form-dynamic/formDynamicUtils'
import type { Field } from '@/components/forms/template/fieldTypes'
import { replaceBy } from '@/utils/lay'
import { sellerRows } from './sellerRows'

/** How a stored purchase is compared with its form of these rows, see `useNewest`. Its seller has a form of his own. */
export const comparedPurchase = <P extends PurchaseApplication>(record: P, rows: () => Field<P>[]) => ({
  record,
  name: '采购',
  rows,
  edited: (purchase: P) => ({
    ...valuesIn(rows(), purchase),
    ...valuesIn(sellerRows(purchase.signSaleVo.sellerTyp, { isOnline: true, isUsed: true }), purchase.signSaleVo),
    files: purchase.kvrsFileDtoList,
  }),
  put(purchase: P) {
    const { signSaleVo } = record
    replaceBy(signSaleVo, purchase.signSaleVo)
    replaceBy(record, { ...purchase, signSaleVo })
  },
})
