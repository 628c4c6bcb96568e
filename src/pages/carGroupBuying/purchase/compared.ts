import { valuesIn } from '@/components/forms/car-form-dynamic/formDynamicUtils'
import { carFields } from '../carInfo/carFields'
import { carsForPurchase } from '../carInfo/totals'
import { sellerFields } from '../sellPerson/sellerFields'
import { purchaseFields } from './purchaseFields'
import type { EditedPurchase } from './record'

const fields = purchaseFields({ assigns: true, keepCars: () => undefined })

/** How a stored group purchase is compared with its form, see `useNewest`. */
export const comparedPurchase = {
  name: '集采单',
  rows: [...fields, ...carFields],
  numbered: { carInfoList: 'uuid' },
  edited: ({ sellerInfo, carInfoList, ...purchase }: EditedPurchase) => ({
    ...valuesIn(fields, purchase as EditedPurchase),
    // Payees are stored as soon as they are entered.
    recInfoIdList: undefined,
    // A draft holds null for one who hasn't been entered.
    seller: { ...valuesIn(sellerFields, sellerInfo ?? {}), files: sellerInfo?.kvrsFileDtoList },
    // The back end adds the order of each car, and its picture.
    cars: carInfoList?.map((car) => ({ ...car, carOrderNo: undefined, carPic: undefined })),
    files: purchase.kvrsFileDtoList,
  }),
  settle: (purchase: EditedPurchase) => Object.assign(purchase, carsForPurchase(purchase.carInfoList ?? [])),
}
