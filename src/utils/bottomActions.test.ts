/*
 * Runs tables of actions through `arrangeActions` and compares where each one lands: the bar, the
 * sheet or the text buttons. Every action has a one-letter name, so each outcome reads as a short
 * string, with "+" for the `more` icon.
 */
import { expect, test } from 'vitest'
import { arrangeActions, more, type BottomAction } from './bottomActions'

const icons = (names: string): BottomAction[] => [...names].map((name) => ({ name, icon: 'car' }))
const names = (actions: BottomAction[]) => actions.map(({ name }) => (name === more.name ? '+' : name)).join('')

// With room for 5, six icons leave 4 in the bar, because `more` takes the fifth place: "abcd+" and
// "ef". Five icons and one marked `showInMore` keep all 5, and `more` comes as a sixth.
test.each<[string, BottomAction[], string, string, string]>([
  ['as many icons as fit', icons('abcde'), 'abcde', '', ''],
  ['one icon too many', icons('abcdef'), 'abcd+', 'ef', ''],
  ['an icon kept for the sheet', [{ name: 'x', icon: 'car', showInMore: true }, ...icons('abcde')], 'abcde+', 'x', ''],
  ['both', [{ name: 'x', icon: 'car', showInMore: true }, ...icons('abcdef')], 'abcd+', 'efx', ''],
  [
    'what counts as an icon',
    [
      { name: 'a', type: 'button', icon: 'car', showInMore: true },
      { name: 'b', image: '/b.png' },
      { name: 'c', type: 'button', showInMore: true },
      { name: 'd' },
    ],
    'b+',
    'a',
    'cd',
  ],
  [
    'hidden ones',
    [
      { name: 'a', show: false },
      { name: 'b', show: 0 },
      { name: 'c', show: undefined },
      { name: 'd', show: 'Y' },
      { name: 'e', pCode: 'car:sell' },
      { name: 'f', pCode: 'car:buy' },
      { name: 'g', icon: 'car', pCode: 'car:sell', showInMore: true },
    ],
    '',
    '',
    'df',
  ],
])('%s', (_, actions, bar, sheet, buttons) => {
  const arranged = arrangeActions(actions, { iconBtnNum: 5, holds: (code) => code === 'car:buy' })
  expect([names(arranged.icons), names(arranged.sheet), names(arranged.buttons)]).toEqual([bar, sheet, buttons])
})
