/*
 * Checks which photos a seller is asked for once the company's wishes are merged into the rows.
 * Each case runs the seller's rows through the template and its visibility rules, then compares
 * one string: the file types in their order, with a star behind those that are required.
 */
import { expect, test } from 'vitest'
import type { FieldConfig } from '@/api/appForm'
import { shownFields } from '@/components/forms/car-form-dynamic/formDynamicUtils'
import { ruledTemplate } from '@/components/forms/template/configured'
import { sellerRows } from './sellerRows'

const isShow = true
const isRequired = true
const configs: FieldConfig[] = [
  { name: 'sellerIdCradFront', isShow, isRequired },
  { name: 'ownerIdCradTail', isShow, isRequired },
  { name: 'inspection_report_pic', isShow: false, isRequired },
  { name: 'trans_entrust_pic', isShow, isRequired },
]

const person = { sellerTyp: '01', sellerCerType: 'IDCARD', ownerCerType: 'IDCARD', ownerFlg: 'Y' }
const company = { ...person, sellerTyp: '02' }
const used = { isOnline: true, isUsed: true }
const isNew = { isOnline: false, isUsed: false }
/**
 * Any owner's paper other than an identity card also brings the tile 180 for a person who sells.
 */
const notOwner = { ownerFlg: 'N', ownerCerType: 'BUS_LICE' }

test.each<[string, typeof person, typeof used, FieldConfig[] | undefined, string]>([
  ['a person', person, used, undefined, '143 144 149'],
  [
    'a person with a passport, as the company wants it',
    { ...person, sellerCerType: 'PASSPORT' },
    used,
    configs,
    '143* 144 179 175*',
  ],
  ['a person who sells for a company', { ...person, ...notOwner }, used, configs, '143* 144 154 145 146* 180 175*'],
  ['a company that signs online', company, used, undefined, '152 222 223 149'],
  [
    'a company that sells for somebody',
    { ...company, ...notOwner },
    { ...used, isOnline: false },
    configs,
    '152 154 145 146 175*',
  ],
  ['a new car that is in another name', { ...person, ...notOwner }, isNew, configs, '143* 144 154 145 146* 180'],
])('photos wanted of %s', (_, seller, purchase, wishes, expected) => {
  // A field may be shown while some of its tiles are not, so the tiles are filtered once more; one
  // without a condition counts as shown. With the passport, 179 appears, the wishes hide 149 and
  // bring in 175, which gives "143* 144 179 175*".
  const fields = shownFields(ruledTemplate(sellerRows(seller.sellerTyp, purchase), wishes), seller)
  const tiles = fields
    .flatMap((field) => (field.type === 'tiles' ? field.tiles : []))
    .filter(({ showWhen }) => showWhen?.(seller) ?? true)
  expect(tiles.map(({ fileType, required }) => fileType + (required ? '*' : '')).join(' ')).toBe(expected)
})
