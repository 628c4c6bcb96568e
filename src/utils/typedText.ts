/** @param before the text until then */
type Spelling = (text: string, before?: string, maxLength?: number) => string

/** Blanks, with the invisible marks that surround copied numbers. */
const blank = /[\s\p{Cf}]/gu
const blankOrDash = /[\s\p{Cf}-]/gu

export const withoutBlanks: Spelling = (text) => text.replace(blank, '')
export const withoutBlanksAndDashes: Spelling = (text) => text.replace(blankOrDash, '')

/** The digits of a number as they are dialled at home, where an area code begins with 0. Service numbers have none. */
const dialled = (text: string) =>
  withoutBlanksAndDashes(text)
    .replace(/^(\+|00)?86(?=1[3-9])/, '')
    .replace(/^(\+|00)86(?=[48]00)/, '')
    .replace(/^(\+|00)860?(?=[1-9])/, '0')

/** The number of a mobile phone, however it is written. Any other text may be a landline, or two numbers. */
export const mobileNumber: Spelling = (text, before = '', maxLength = Infinity) => {
  const number = dialled(text)
  // Behind a whole number another one begins, or its extension.
  if (/^1[3-9]\d{9}$/.test(number)) return before.startsWith(number) && text.startsWith(number) ? text : number
  // Blanks and dashes take no room from the digits that are still to come.
  const isTight = text.length > maxLength && before.length <= maxLength
  return isTight ? number : text
}

/**
 * Whether an input method still has its own plans for the letters: the form doesn't hold them yet, and `input` comes once
 * more when that ends. Vue and the kit note it; events don't tell it on iPhones before iOS 16.4.
 */
export const isComposing = ({ target }: Event) => Boolean((target as { composing?: boolean }).composing)

function sameStart(one: string, other: string) {
  let length = 0
  while (length < one.length && one[length] === other[length]) length++
  return length
}

/** The steps that a browser would take back no longer fit a text that was spelt. */
export const keepSpelt = (event: Event) =>
  (event as InputEvent).inputType?.startsWith('history') && event.preventDefault()

/**
 * Spells what has been typed or pasted into an input before anyone reads it: later the cursor would jump to the end.
 * Of what has just come in, as much stays as the input may hold.
 * @param before the text until then
 */
export function spellInput(event: Event, before: string, spell: Spelling, maxLength = Infinity) {
  if (isComposing(event)) return
  const input = event.target as HTMLInputElement
  const typed = input.value
  const text = spell(typed, before, maxLength)
  // Spelling leaves out kinds of marks, so what it has left behind the cursor can be counted.
  const isLeft = (letter: string) => spell(letter) && text.includes(spell(letter))
  const behind = typed
    .slice(input.selectionStart ?? typed.length)
    .split('')
    .filter(isLeft).length
  const end = text.length - behind
  const old = Math.min(sameStart(before, text), before.length - behind)
  const cursor = Math.min(end, Math.max(old, maxLength - behind))
  const spelt = text.slice(0, cursor) + text.slice(end)
  if (spelt === typed) return
  input.value = spelt
  input.setSelectionRange(cursor, cursor)
}
