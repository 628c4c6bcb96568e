/*
 * Checks the plain functions behind the filter page: taps on chips, the section in view, the days
 * on offer and the filter without conditions. Nothing is drawn, so positions and the current day
 * are passed in.
 */
import { expect, test } from 'vitest'
import { emptyFilterOf, sectionInView, toggled, usualLimits } from './filterSections'

test.each([
  ['adds at the end', ['041'], '01', ['041', '01']],
  ['takes away', ['041', '01'], '041', ['01']],
  ['starts a list in a field that a reset emptied', '', 'A', ['A']],
  ['keeps codes without a chip', ['03'], '01', ['03', '01']],
  ['replaces the choice of all', ['ALL'], 'STORAGE', ['STORAGE']],
])('a tap on a chip %s', (_, codes, code, after) => {
  expect(toggled(codes, code)).toEqual(after)
})

// Sections count from 20 px before their top: 100 - 20 = 80 is the first position of section 1,
// and 79 still belongs to section 0.
test.each([
  [0, 0],
  [79, 0],
  [80, 1],
  [900, 2],
])('at %i px section %i is in view', (position, section) => {
  expect(sectionInView([0, 100, 300], position)).toBe(section)
})

// Date counts months from 0, so 2 is March.
test('days reach from 60 years ago to two years ahead', () => {
  expect(usualLimits(new Date(2025, 2, 7))).toEqual(['1965-03-07', '2027-03-07'])
})

// A pair of fields gives two entries, and a select holds a list only with `multiple`.
test('an empty filter has a list where several codes can be chosen, else an empty text', () => {
  const filter = emptyFilterOf([
    { title: '状态', kind: 'checkbox', field: 'states', options: {} },
    { title: '标签', kind: 'select', multiple: true, field: 'tags', options: {} },
    { title: '来源', kind: 'select', field: 'source', options: {} },
    { title: '时间', kind: 'dateRange', field: ['from', 'to'] },
  ])
  expect(filter).toEqual({ states: [], tags: [], source: '', from: '', to: '' })
})
