/*
 * Checks that loading a draft into a purchase form clears what the form held before, with the
 * exceptions named in the test.
 */
import { expect, test } from 'vitest'
import { emptyPurchase, replacePurchase } from './record'

const purchase = (values: object) => ({ ...emptyPurchase(), ...values })

test('a draft leaves nothing of what the form held, but the plan where it has none', () => {
  const record = purchase({ purcTyp: '03', carId: 'CAR1' })
  // Kept as a reference: the checks below show that this very object is refilled, not replaced by
  // another.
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
