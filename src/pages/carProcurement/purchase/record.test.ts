import { expect, test } from 'vitest'
import type { StoredPurchase } from '@/api/purchase'
import { layEnteredCar } from './enteredCar'
import { emptyPurchase, replacePurchase } from './record'

const purchase = (values: object) => ({ ...emptyPurchase(), ...values })

test('a draft leaves nothing of what the form held, but the plan where it has none', () => {
  const record = purchase({ purcTyp: '03', carId: 'CAR1' })
  const seller = Object.assign(record.signSaleVo, { ownerAddr: '延安西路', sellerName: '顾晓雯' })
  replacePurchase(record, {
    purcTyp: '',
    carNo: '沪A6K518',
    signerList: null,
    signSaleVo: { sellerTyp: '02' },
  } as object)
  expect(record).toEqual(purchase({ purcTyp: '03', carNo: '沪A6K518', signSaleVo: seller }))
  expect(seller).toEqual({ ...emptyPurchase().signSaleVo, sellerTyp: '02' })
})

test('an entered car takes the place of the one found before it, not of what the user has entered', () => {
  const record = purchase({ engineNo: 'B48B20', owner: '顾晓雯' })
  const first = layEnteredCar(record, { carNo: '沪A6K518', mileage: '4.6', engineNo: null, owner: '' }, {})
  expect(record).toMatchObject({ carNo: '沪A6K518', mileage: '4.6', engineNo: 'B48B20', owner: '顾晓雯' })
  record.mileage = '4.7'
  layEnteredCar(record, { carNo: '', carBrand: '3系' }, first)
  expect(record).toMatchObject({ carNo: '', carBrand: '3系', mileage: '4.7', owner: '顾晓雯' } as StoredPurchase)
})
