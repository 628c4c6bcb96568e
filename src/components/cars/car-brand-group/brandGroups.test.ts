/*
 * Checks how cars merge into groups by brand and price, or also by model when entered in bulk.
 * Each case lists just the fields it is about, as `toMatchObject` ignores the rest.
 */
import { expect, test } from 'vitest'
import { brandGroups, type GroupedCar } from './brandGroups'

const single = { carBrand: '宝马', purcPrice: '100000.10', purcServicePrice: 800, vinNo: 'V1' }
const bulk = { ...single, carModel: '3系', carInputMethod: 'BT', carNum: '12', vinNo: undefined }

// In the bulk case 12 and 3 make 15 cars, worth 1500001.5 at 100000.10 each; the row with V9 adds
// its VIN but no number.
test.each<[string, GroupedCar[], object[]]>([
  [
    'cars of one price add up, without the fee',
    [single, { ...single, vinNo: 'V2' }, { ...single, vinNo: 'V3' }],
    [{ name: '宝马', count: 3, total: 300000.3, fee: 800, vins: ['V1', 'V2', 'V3'] }],
  ],
  [
    'another price is another group',
    [single, { ...single, purcPrice: 90000 } as GroupedCar],
    [{ total: 100000.1 }, { total: 90000 }],
  ],
  [
    'a model entered in bulk stands for itself; another bulk adds up, a car of the same does not',
    [bulk, single, { ...bulk, carNum: 3 }, { ...bulk, vinNo: 'V9' }],
    [
      { name: '宝马 3系', count: 15, total: 1500001.5, vins: ['V9'] },
      { name: '宝马', count: 1 },
    ],
  ],
  ['a bulk without a number', [{ ...bulk, carNum: undefined }], [{ count: 0, total: 0 }]],
])('%s', (_, cars, groups) => expect(brandGroups(cars, 'purcPrice')).toMatchObject(groups))
