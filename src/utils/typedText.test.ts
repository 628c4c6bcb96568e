/*
 * Checks how typed or pasted numbers are respelt, and where the cursor ends up. Most cases go
 * through `entered`, which turns a text with "|" into an input, has `spellInput` work on it and
 * writes the result in the same notation.
 */
import { expect, test } from 'vitest'
import { mobileNumber, spellInput, withoutBlanks, withoutBlanksAndDashes } from './typedText'

// With no length limit, only text that comes down to one whole mobile number changes; a landline
// or two numbers in a row keep their blanks and dashes.
test.each([
  ['139 1234 5678', '13912345678'],
  ['+86 139-1234-5678', '13912345678'],
  ['0086 13912345678', '13912345678'],
  ['\u202A+8613912345678\u202C', '13912345678'],
  ['021-6598 1234', '021-6598 1234'],
  ['13912345678 13812345678', '13912345678 13812345678'],
])('the phone number %s is %s', (text, number) => expect(mobileNumber(text)).toBe(number))

/** "|" is the cursor. */
test.each([
  ['a pasted number fits once it is spelt', '|', '139 1234 5678|', '13912345678|'],
  ['of a landline its dashes go first', '|', '021-6598 1234|', '02165981234|'],
  ['and then its extension', '|', '021-65981234-8012|', '02165981234|'],
  ['a digit typed into a full number pushes none out', '139|12345678', '1390|12345678', '139|12345678'],
  ['nor does one that is there already', '139|12345678', '1391|12345678', '139|12345678'],
  ['a stored number that is too long loses what is deleted', '021-6598 1234|', '021-6598 123|', '021-6598 123|'],
  ['and nothing else', '021-65|98 1234', '021-6|98 1234', '021-6|98 1234'],
  ['nor does it grow', '021-6598 1234|', '021-6598 12345|', '021-6598 1234|'],
])('%s', (_, before, typed, kept) => {
  // In "1390|12345678" eight digits lie behind the cursor, so 11 - 8 leaves room for three before
  // it and the new 0 goes.
  expect(entered(before, typed, mobileNumber, 11)).toBe(kept)
})

test.each([
  ['139 1234 5678', 11, '13912345678'],
  ['+8613912345678', 11, '13912345678'],
  ['13912345678-8012', 11, '13912345678'],
  ['13912345678-8012', undefined, '13912345678-8012'],
  ['+86 10 62158890-8012', undefined, '+86 10 62158890-8012'],
  ['0086 13912345678', 11, '13912345678'],
  ['021-6598 1234', 11, '02165981234'],
  ['+86 21 6598 1234', 11, '02165981234'],
  ['+86 021 6598 1234', 11, '02165981234'],
  ['+86 400 820 8820', 11, '4008208820'],
])('%s typed by hand, where %s letters fit, is %s', (text, maxLength, kept) => {
  // Each result is the text before the next key, so a prefix can go midway: "+86 400 820" fills
  // all 11 places, and the blank after it turns it into "400820".
  const typed = [...text].reduce(
    (before, key) => entered(before, before.replace('|', `${key}|`), mobileNumber, maxLength),
    '|',
  )
  expect(typed).toBe(`${kept}|`)
})

test('an extension is deleted letter by letter', () => {
  // At "13912345678-" the earlier text matters: it began with the same number, so the dash stays
  // until it is deleted itself.
  for (let text = '13912345678-8012'; text; text = text.slice(0, -1))
    expect(entered(`${text}|`, `${text.slice(0, -1)}|`, mobileNumber)).toBe(`${text.slice(0, -1)}|`)
})

test('the cursor stays where the user types', () => {
  expect(entered('6222|0112', '6222 02 1|0112', withoutBlanksAndDashes)).toBe('6222021|0112')
  expect(entered('ls|v', 'lsa |v', (text) => withoutBlanks(text).toUpperCase())).toBe('LSA|V')
})

function entered(
  before: string,
  typed: string,
  ...how: [spell: (text: string, before?: string, maxLength?: number) => string, maxLength?: number]
) {
  // A plain object will do, since `spellInput` uses just these members, and a missing `composing`
  // counts as not composing.
  const input = {
    value: typed.replace('|', ''),
    selectionStart: typed.indexOf('|'),
    setSelectionRange: (start: number) => (input.selectionStart = start),
  }
  spellInput({ target: input } as never, before.replace('|', ''), ...how)
  return `${input.value.slice(0, input.selectionStart)}|${input.value.slice(input.selectionStart)}`
}
