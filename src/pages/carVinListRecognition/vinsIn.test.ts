/*
 * Checks that full-width and half-width separators both part a pasted list, and that pieces of 18
 * or 16 characters drop out.
 */
import { expect, test } from 'vitest'
import { vinsIn } from './vinsIn'

test('a pasted list gives each whole VIN once, as it was written', () => {
  const [one, two, three] = ['LSVAA4187E2123456', 'lsvaa4187e2123457', 'LSVAA4187E2123458']
  expect(vinsIn(` ${one},${two}，${three}+${one}\r\n${one}9 ${one!.slice(1)}\n`)).toEqual([one, two, three])
})
