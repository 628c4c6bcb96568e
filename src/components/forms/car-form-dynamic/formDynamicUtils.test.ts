import { expect, test } from 'vitest'
import type { FieldSettings, FormTemplateField } from '@/components/forms/template/formTemplate'
import {
  boundParameters,
  converFormTemplate,
  getFullFormTemplate,
  getRequiredStatus,
  getShowStatus,
  shownFields,
} from './formDynamicUtils'

test.each<[FieldSettings, object, boolean]>([
  [{ showBy: 'sellerTyp', showAtValue: '02' }, { sellerTyp: '02' }, true],
  [{ showBy: 'sellerTyp', showAtValue: '02' }, { sellerTyp: 'A021' }, true],
  [{ showBy: 'sellerTyp', showAtValue: '02' }, { sellerTyp: '01' }, false],
  [{ showBy: 'sellerTyp', showAtValue: '.*' }, {}, false],
  [{ showBy: 'cerType', showAtValue: '^(TWCARD|KMCARD)$' }, { cerType: 'TWCARD2' }, false],
  [{ showBy: 'flag', showAtValue: true }, { flag: true }, true],
  [{ showBy: 'flag', showAtValue: true }, { flag: 'Y' }, false],
  [{ showBy: 'flag', showAtValue: false }, { flag: 0 }, true],
  [{ showBy: 'flag' }, { flag: '0' }, false],
  [{ showBy: 'flag', showAtValue: '(' }, { flag: '(' }, false],
  [{ showList: [] }, {}, true],
  [
    {
      showList: [
        { key: 'a', value: '1' },
        { key: 'b', value: 'Y' },
      ],
    },
    { a: 1, b: 'Y' },
    true,
  ],
  [
    {
      showList: [
        { key: 'a', value: '1' },
        { key: 'b', value: 'Y' },
      ],
    },
    { a: 1, b: 'N' },
    false,
  ],
  [{ showList: [{ key: 'a', value: false }] }, { a: true }, false],
  [
    {
      showList: [
        { key: 'a', value: undefined },
        { key: '', value: 'x' },
      ],
    },
    {},
    true,
  ],
  [{ showList: [{ key: 'deposit', value: '/^[1-9]/' }] }, { deposit: 500 }, true],
  [{ showList: [{ key: 'deposit', value: '/.*/' }] }, {}, false],
  [{ showList: [{ key: 'deposit', value: '/(/' }] }, { deposit: '(' }, false],
])('%o with %o is shown: %s', (rules, values, shown) => {
  expect(getShowStatus(rules, { ...values })).toBe(shown)
})

test.each<[FieldSettings, object, boolean]>([
  [{ required: true }, {}, true],
  [{}, {}, false],
  [{ requiredBy: 'method', requiredAtValue: 'ONLINE' }, { method: 'ONLINE' }, true],
  [{ requiredBy: 'method', requiredAtValue: '.*0[12].*' }, { method: ['03', '02'] }, true],
  [{ requiredBy: 'method', requiredAtValue: 'ONLINE' }, {}, false],
  [{ requiredBy: 'method' }, { method: 0 }, true],
  [{ requiredBy: 'method' }, { method: 'OFFLINE' }, false],
])('%o with %o is required: %s', (rules, values, required) => {
  expect(getRequiredStatus(rules, { ...values })).toBe(required)
})

const files: FormTemplateField[] = ['114', '108'].map((fileType) => ({ type: 'file', fileType, max: 1 }))

test('the fields of a group come and go with it', () => {
  const template: FormTemplateField[] = [
    { type: 'text', name: 'vinNo' },
    { type: 'group', items: files, showBy: 'vinNo', showAtValue: '.' },
  ]
  expect(converFormTemplate(template)).toEqual([template[0], ...files])
  expect(shownFields(template, {})).toEqual([template[0]])
  expect(shownFields(template, { vinNo: 'L' })).toHaveLength(3)
})

test('a trade party is written out as a page field that stays locked', () => {
  const [party, other] = getFullFormTemplate([{ type: 'to-trade-page', disabled: true, label: '买方' }, files[0]!])
  expect(party).toMatchObject({ type: 'to-page', name: 'traderId', label: '交易方', required: true, disabled: true })
  expect(other).toBe(files[0])
})

test('parameters come from the values, or else from their default; the last missing one is named', () => {
  const fields: FormTemplateField[] = [{ type: 'select', name: 'mode', label: '交易模式' }]
  const bindings = [
    { name: 'type', valueKey: 'mode', required: true },
    { name: 'status', valueKey: '', defaultValue: '1', required: true },
    { name: 'car', valueKey: 'car', toJSON: true },
    { name: 'ids', valueKey: 'ids', defaultValue: [] },
  ]
  expect(boundParameters(bindings, fields, { mode: 0 })).toEqual({
    parameters: { status: '1', ids: [] },
    records: {},
    missing: '交易模式',
  })
  const city: FormTemplateField = { type: 'select-city', name: 'accountCity', label: '开户行城市' }
  const ofBranch = [{ name: 'params', valueKey: 'selectBankProCity', required: true }]
  expect(boundParameters(ofBranch, [city], {}).missing).toBe('开户行城市')
  expect(boundParameters(bindings, fields, { mode: 'PUBLIC', car: { id: 1 } })).toEqual({
    parameters: { type: 'PUBLIC', status: '1', ids: [] },
    records: { car: { id: 1 } },
  })
})
