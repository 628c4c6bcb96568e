/*
 * Exercises the selection through plain rows whose list is swapped for new objects between the
 * steps. The list isn't reactive, so the watcher plays no part, and what stays chosen does so
 * because rows are compared by their key.
 */
import { expect, test } from 'vitest'
import { useSelection } from './useSelection'

const car = (carOrderNo: string) => ({ carOrderNo })
const numbers = (rows: { carOrderNo: string }[]) => rows.map(({ carOrderNo }) => carOrderNo)

test('rows are chosen by their key, in the order of choosing, and outlast a reload', () => {
  let rows = ['A', 'B', 'C'].map(car)
  const { chosen, all, has, toggle, toggleAll } = useSelection(() => rows, { key: 'carOrderNo' })
  toggle(rows[2]!)
  toggle(rows[0]!)
  rows = ['C', 'D'].map(car)
  expect([has(rows[0]!), has(rows[1]!)]).toEqual([true, false])
  expect(numbers(chosen.value)).toEqual(['C', 'A'])
  toggle(rows[0]!)
  expect(numbers(chosen.value)).toEqual(['A'])

  expect(all.value).toBe(false)
  toggleAll()
  // A is no longer listed and goes, as others aren't kept here.
  expect(numbers(chosen.value)).toEqual(['C', 'D'])
  toggleAll()
  expect(chosen.value).toEqual([])
})

test('where others are kept, choosing all adds the listed rows, and choosing none takes them away', () => {
  let rows = ['A', 'B', 'C'].map(car)
  const { chosen, toggle, toggleAll } = useSelection(() => rows, { key: 'carOrderNo', keepsOthers: true })
  toggle(rows[1]!)
  rows = ['C', 'D'].map(car)
  toggleAll()
  expect(numbers(chosen.value)).toEqual(['B', 'C', 'D'])
  // C and D are all that is listed and both are chosen, so they are taken away. B isn't listed and
  // stays.
  toggleAll()
  expect(numbers(chosen.value)).toEqual(['B'])
})

// `every` is true of an empty list, so the length has to be asked too.
test('of no rows not all are chosen', () => {
  expect(useSelection<ReturnType<typeof car>>(() => [], { key: 'carOrderNo' }).all.value).toBe(false)
})

test('with room for one row the last choice holds', () => {
  const rows = ['A', 'B'].map(car)
  const { chosen, toggle } = useSelection(() => rows, { key: 'carOrderNo', max: 1 })
  rows.forEach(toggle)
  expect(numbers(chosen.value)).toEqual(['B'])
})
