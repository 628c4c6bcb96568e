import { valuesIn } from '@/components/forms/car-form-dynamic/formDynamicUtils'
import type { Field } from '@/components/forms/template/fieldTypes'
import type { SettlementForm } from './record'
import { sellerFields } from './sellerFields'

/** How the stored purchase is compared with the form of a settlement, see `useNewest`. */
export const comparedSettlement = (rows: () => Field<SettlementForm>[]) => ({
  name: '采购',
  rows,
  edited: ({ signSaleVo: seller = {}, ...settlement }: SettlementForm) => ({
    ...valuesIn(rows(), settlement as SettlementForm),
    // Payees are stored as soon as they are entered.
    payeeNum: undefined,
    seller: valuesIn(sellerFields, seller),
    files: settlement.kvrsFileDtoList,
  }),
})
