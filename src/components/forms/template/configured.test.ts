/*
 * Checks what a company's configuration makes of the rows of a form: `configuredTemplate` for
 * plain rows, `ruledTemplate` for rows that are checked by rules. Most cases turn the resulting
 * rows into short texts with `told` and compare these in order, so a row that is hidden, moved or
 * marked differently fails. The last test takes the real `buyerInfo` and also applies the
 * conditions that depend on the buyer's values.
 */
import { expect, test } from 'vitest'
import type { FieldConfig } from '@/api/appForm'
import {
  converFormTemplate,
  getRequiredStatus,
  isOfFiles,
  nameOf,
  shownFields,
} from '../car-form-dynamic/formDynamicUtils'
import { optional, required } from '../rules/rules'
import { buyerInfo } from './buyerInfo'
import { configuredTemplate, type Reading, ruledTemplate } from './configured'
import { photo, select, text, tiles, title } from './fields'
import type { Field } from './fieldTypes'

interface Sale {
  mileage?: string
  address?: string
  vinNo?: string
  carNo?: string
  brokerId?: string
  ownerFlg?: string
}

/** The names of fields and tiles, with a star where one is required, and with what a field starts. */
const told = (rows: Field<Sale>[]) =>
  converFormTemplate(rows).flatMap((row) => {
    // A row of tiles yields one text for each tile, marked by the tile's own flag.
    if (row.type === 'tiles') return row.tiles.map((tile) => tile.name + (tile.required ? '*' : ''))
    const start = 'defaultValue' in row && row.defaultValue ? `=${String(row.defaultValue)}` : ''
    // A title has no name, so its label stands for it. The status is asked for an empty record, so
    // a requirement that depends on values sees none.
    return `${nameOf(row) ?? row.label}${getRequiredStatus(row, {}) ? '*' : ''}${start}`
  })

/**
 * `address` is there twice, as in `buyerInfo`, to show that one entry reaches both rows.
 */
const sale: Field<Sale>[] = [
  title('车辆'),
  text('mileage', '公里数', { required: true }),
  text('address', '购车人住址'),
  text('address', '联系住址'),
  text('carNo', '车牌号', { defaultShow: false }),
  select('ownerFlg', '购车人是否为过户人', { defaultValue: 'Y' }),
]

// No configuration and an empty one differ: with `undefined` even `carNo` is shown despite
// `defaultShow: false`, with `[]` it is hidden.
test.each<[string, FieldConfig[] | undefined, string[]]>([
  ['isn’t known yet', undefined, ['车辆', 'mileage*', 'address', 'address', 'carNo', 'ownerFlg=Y']],
  ['says nothing', [], ['车辆', 'mileage*', 'address', 'address', 'ownerFlg=Y']],
  ['hides', [{ name: 'address', isShow: false }], ['车辆', 'mileage*', 'ownerFlg=Y']],
  [
    'shows, requires and presets',
    [
      { name: 'mileage', isRequired: false },
      { name: 'address', isRequired: true },
      { name: 'carNo', isShow: true },
      { name: 'ownerFlg', defaultValue: 'N' },
    ],
    ['车辆', 'mileage', 'address*', 'address*', 'carNo', 'ownerFlg=N'],
  ],
])('the rows of a form whose company %s', (_, configs, shown) => {
  expect(told(configuredTemplate(sale, configs))).toEqual(shown)
})

// `register` has an entry without flags: "asGiven" leaves it shown and required, "missingIsNo"
// hides it. `license` has `isRequired: false`, which takes its star away except under "onlyYes",
// where the form's own `true` wins.
test.each<[Reading, string[], string[]]>([
  ['asGiven', ['license', 'register*', 'brokerId*'], ['vinNo*', 'brokerId*', 'carNo', 'mileage*']],
  ['missingIsNo', ['license', 'brokerId*'], ['vinNo', 'brokerId', 'carNo', 'mileage*']],
  ['onlyYes', ['license*', 'register*', 'vinPhoto', 'brokerId*'], ['vinNo*', 'brokerId*', 'carNo*', 'mileage*']],
])('read %s, flags reach groups and rules', (reading, shown, ruled) => {
  // Groups have no name, so no entry matches them; their photos are decided one by one. Hiding
  // `vinPhoto` empties the second group, which is then dropped.
  const rows: Field<Sale>[] = [
    { type: 'group', items: ['license', 'register'].map((name) => photo(name, name, '', { required: true })) },
    { type: 'group', items: [photo('vinPhoto', 'VIN码', '115')] },
    text('brokerId', '经纪方', { defaultShow: false }),
  ]
  const entries = [
    { name: 'license', isRequired: false, isShow: true },
    { name: 'register' },
    { name: 'vinPhoto', isShow: false },
    { name: 'brokerId', isRequired: true, isShow: true },
  ]
  expect(told(configuredTemplate(rows, entries, reading))).toEqual(shown)

  const checked: Field<Sale>[] = [
    text('vinNo', 'VIN码', { rule: required() }),
    text('brokerId', '经纪方', { rule: required() }),
    text('carNo', '车牌号', { rule: required() }),
    text('mileage', '公里数', { rule: optional('请输入公里数') }),
  ]
  // The default of `brokerId` matters only to "asGiven": there its rule stays required despite
  // `isRequired: false`, whereas `carNo`, without a default, loses its star.
  const rules = [
    { name: 'vinNo' },
    { name: 'brokerId', isRequired: false, defaultValue: 'T102' },
    { name: 'carNo', isRequired: false },
    { name: 'mileage', isRequired: true },
  ]
  expect(told(ruledTemplate(checked, rules, reading))).toEqual(ruled)
})

test.each<[string, FieldConfig[], string[]]>([
  ['as they are', [], ['address*', 'license*', 'others']],
  [
    'as the company wants them',
    [
      { name: 'mileage', isShow: true },
      { name: 'address', isRequired: false },
      { name: 'license', isShow: false },
      { name: 'register', isShow: true, isRequired: true },
    ],
    ['mileage', 'address', 'register*', 'others'],
  ],
])('tiles and marks of checked rows, %s', (_, configs, shown) => {
  // `others` has no `defaultShow` and so stays in either case. `address` is marked although its
  // rule is optional: the star comes from the row and goes only when the company says `isRequired:
  // false`.
  const rows: Field<Sale>[] = [
    text('mileage', '公里数', { defaultShow: false, rule: optional() }),
    text('address', '联系住址', { required: true, rule: optional() }),
    tiles([
      { name: 'license', fileType: '101', label: '行驶证', defaultShow: true, required: true },
      { name: 'register', fileType: '102', label: '登记证', defaultShow: false },
      { name: 'others', fileType: '103', label: '其他' },
    ]),
  ]
  expect(told(ruledTemplate(rows, configs))).toEqual(shown)
})

test.each([
  ['IDCARD', ['过户人身份证正面']],
  ['BUS_LICE', ['营业执照']],
])('of a new owner with %s the company can require no other photo', (ownerCerType, photos) => {
  // The company requires both photos at once, so what is left over is decided by `mayRequire`
  // alone.
  const configs = ['idCardFace', 'ownerIdCardFace'].map((name) => ({ name, isShow: true, isRequired: true }))
  const buyer = { ownerFlg: 'N', ownerCerType }
  // Both photos are shown for 'N'; `isOfFiles` leaves out other required rows, such as the choice
  // of the document.
  const required = shownFields(configuredTemplate(buyerInfo, configs), buyer).filter(
    (row) => isOfFiles(row) && getRequiredStatus(row, buyer),
  )
  expect(required.map(({ label }) => label)).toEqual(photos)
})
