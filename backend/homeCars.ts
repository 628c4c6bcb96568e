/*
 * Builds the fixed stock of the standard edition's sample company once, when the module loads.
 * Each colour makes one car, and the other values are worked out from its index, so they are the
 * same on every start except for the purchase date.
 */
import type { StockCar } from '@/api/inventory'
import { stamp } from './core/time'
import { models, namesOf } from './sample/carModels'
import { carPicture } from './sample/carPicture'

const day = 86_400_000
const colors = ['04', '03', '06', '19', '05', '01']

/** Cars of the standard edition's sample company. */
export const standardCars = colors.map((carColor, index): StockCar => {
  // Indexes 0 to 5 pick the models 2, 7, 12, 17, 22 and 27, so the list of models needs at least
  // 28 entries.
  const model = models[index * 5 + 2]!
  return {
    carId: `STD${2001 + index}`,
    carOrderNo: `SO${2001 + index}`,
    productCode: 'STD',
    vinNo: `LSVCB${String(60_417_325 + index * 9173)}${2101 + index * 17}`,
    carNo: `苏E${String(31_806 + index * 5471)}`,
    carBrand: model.modelName,
    ...namesOf(model.carModelId),
    carPic: carPicture(carColor, model.carBodyType === '7'),
    carColor,
    ordSts: index % 3 === 2 ? '10' : '09',
    carStatus: index % 3 === 2 ? 'IN_SALE' : 'TO_SALE',
    inventorySts: 'STORAGE',
    inventoryLocation: index % 2 ? '吴中店' : '',
    inventoryDays: 4 + index * 9,
    networkPrice: (Number(model.modelGuidePrice) * 0.68).toFixed(2),
    firstLicDt: `${model.modelYear}-0${index + 2}-16`,
    mileage: (2.1 + index * 0.9).toFixed(1),
    purcerNickNm: '沈佳',
    purcCompleteTime: stamp(Date.now() - (4 + index * 9) * day).slice(0, 10),
  }
})
