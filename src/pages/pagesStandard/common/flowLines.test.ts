/*
 * Checks the drawn arrows of each trade by their end points and by their places.
 */
import { expect, test } from 'vitest'
import { dealModes, type Party } from './dealModes'
import { boxes, linesOf } from './flowLines'

/** The party whose box lies next to a point. */
function partyAt(point: string, parties: Party[]) {
  const [x, y] = point.split(',').map(Number) as [number, number]
  return parties.find(
    (party) => Math.abs(x - boxes[party].x) < 40 && Math.abs(y - boxes[party].y) < boxes[party].height / 2 + 8,
  )
}

test.each(Object.entries(dealModes))('%s: each arrow leads from who gives to who gets', (_, steps) => {
  // 经纪方 and 经销商 share one place, so just this trade's parties are searched.
  const parties = steps.flatMap(({ from, to }) => [from, to])
  const lines = linesOf(steps).map(({ points }) => points.split(' '))
  expect(lines.map((points) => [partyAt(points[0]!, parties), partyAt(points.at(-1)!, parties)])).toEqual(
    steps.map(({ from, to }) => [from, to]),
  )
  // Sorted points ignore direction, so two opposite arrows on one line would count once.
  expect(new Set(lines.map((points) => points.toSorted().join())).size).toBe(steps.length)
})
