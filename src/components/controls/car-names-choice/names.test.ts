/*
 * Tests how the columns of a wheel follow from the chosen names, on a small tree in which 鼓楼区 lies
 * below two cities and 苏州市 has no districts.
 */
import { expect, test } from 'vitest'
import { columnsAt, keptAfterTurn } from './names'

const leaves = (...names: string[]) => names.map((name) => ({ name }))
const regions = [
  { name: '北京市', below: [{ name: '北京市', below: leaves('东城区', '西城区') }] },
  {
    name: '江苏省',
    below: [{ name: '南京市', below: leaves('玄武区', '鼓楼区') }, { name: '苏州市' }],
  },
  { name: '福建省', below: [{ name: '福州市', below: leaves('台江区', '鼓楼区') }] },
]
const standsAt = (...names: string[]) => columnsAt(regions, names, 3).map(({ current }) => current)

// An unknown city falls back to the first one, 南京市; since 鼓楼区 is found below it, the third name
// still holds.
test.each([
  ['nothing', [], ['北京市', '北京市', '东城区']],
  ['a province', ['江苏省'], ['江苏省', '南京市', '玄武区']],
  ['an unknown city', ['江苏省', '徐州市', '鼓楼区'], ['江苏省', '南京市', '鼓楼区']],
  ['a city without districts', ['江苏省', '苏州市', '玄武区'], ['江苏省', '苏州市', '']],
])('a wheel opened at %s stands at a name in each column', (_, names, current) => {
  expect(standsAt(...names)).toEqual(current)
})

test('a turned column starts the next ones anew, though a name may be found there too', () => {
  const before = standsAt('江苏省', '南京市', '鼓楼区')
  // The first column has turned, so only 福建省 is kept. If the old names were passed on, 鼓楼区 would
  // be found below 福州市 and win over 台江区.
  expect(standsAt(...keptAfterTurn(before, ['福建省', '南京市', '鼓楼区']))).toEqual(['福建省', '福州市', '台江区'])
  expect(keptAfterTurn(before, ['江苏省', '南京市', '玄武区'])).toEqual(['江苏省', '南京市', '玄武区'])
})
