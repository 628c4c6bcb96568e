/*
 * Checks that null fields vanish at any depth, so that destructuring defaults apply, while nulls
 * standing as array items stay.
 */
import { expect, test } from 'vitest'
import { withoutNulls } from './withoutNulls'

test('a field without a value is left to the defaults of who reads it', () => {
  const [{ files = [], seller }] = withoutNulls([
    { files: null as never, seller: { name: '王', phone: null as never } },
  ])
  expect(files).toEqual([])
  expect(seller).toStrictEqual({ name: '王' })
  expect(withoutNulls([null, 0, '', false])).toEqual([null, 0, '', false])
})
