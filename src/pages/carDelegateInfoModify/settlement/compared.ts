import { valuesIn } from '@/components/forms/car-form-dynamic/formDynamicUtils'
import { settlementFields } from './fields'
import type { SettlementForm } from './record'
import { sellerFields } from './sellerFields'

const fields = settlementFields({ isResigning: true, assignsPurchaser: true })

/** How the stored purchase is compared with the form of a settlement, see `useNewest`. */
export const comparedSettlement = {
  name: '采购',
  edited: ({ signSaleVo: seller = {}, ...settlement }: SettlementForm) => ({
    ...valuesIn(fields, settlement as SettlementForm),
    // Payees are stored as soon as they are entered.
    payeeNum: undefined,
    seller: valuesIn(sellerFields, seller),
    files: settlement.kvrsFileDtoList,
  }),
}
