/*
 * Checks that the colour row can name each known colour code, and that a model shows the rows for
 * its kind of drive.
 */
import { expect, test } from 'vitest'
import { shownRows, textOf } from '@/components/shapes/car-record-rows/recordRows'
import { carColorClass } from '@/dict/colors'
import { carFacts, modelFacts } from './carFacts'

test('every colour that a list names has its name here too', () => {
  expect(Object.keys(carColorClass).filter((carColor) => !textOf(carFacts[0]!, { carColor }))).toEqual([])
})

test.each([
  ['0', ['发动机', '排放标准', '排量']],
  ['1', ['电池容量', '百公里耗电', '电池组质保']],
  [undefined, ['电池容量', '百公里耗电', '电池组质保']],
])('a model of type %s tells what drives it', (carType, labels) => {
  const shown = shownRows(modelFacts, { carType }).map(({ label }) => label)
  // Cuts off the four rows common to all models and the closing range row.
  expect(shown.slice(4, -1)).toEqual(labels)
  expect(shown.at(-1)).toBe('续航里程')
})
