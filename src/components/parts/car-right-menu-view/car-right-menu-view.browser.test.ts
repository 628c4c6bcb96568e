/*
 * Opens the menu over a page as a buyer and checks which entries are drawn and in which order its
 * events arrive. openMenu writes both events into one list, so their order can be compared across
 * the two handlers.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { h } from 'vue'
import { openView } from '@tests/app'
import { userBack } from '@/platform/pages/navigate'
import type { BottomAction } from '@/utils/bottomActions'
import CarRightMenuView from './car-right-menu-view.vue'

/**
 * Eight entries, of which a buyer sees seven: the pCode of the second is a permission that he
 * doesn't hold.
 */
const actions: BottomAction[] = [
  { name: '扫码收款', icon: 'scan' },
  { name: '现金收款', pCode: 'nobody:holds:this' },
  ...[...'一二三四五六'].map((name) => ({ name })),
]

async function openMenu(properties: object) {
  const events: unknown[][] = []
  const view = () =>
    h(CarRightMenuView, {
      actions,
      isNavbar: true,
      ...properties,
      onClose: (open: boolean) => events.push(['close', open]),
      onHandleClick: (action: BottomAction) => events.push(['handleClick', action]),
    })
  await openView(() => [h('p', '内容'), view()], { as: 'buyer' })
  await expect.element(page.getByText('内容')).toBeVisible()
  // The list is handed out while still empty and goes on filling, so a test reads it after its
  // taps.
  return events
}

test('a tap closes the menu and then tells the page; a touch beside it and the way back close it', async () => {
  const events = await openMenu({})
  expect(page.getByRole('menuitem').all()).toHaveLength(7)
  await page.getByText('扫码收款').click()
  // The close comes first, so the page handles the action with the menu already told to shut.
  expect(events).toEqual([
    ['close', false],
    ['handleClick', actions[0]],
  ])
  // With force the click skips the check for whether something covers the text, and so goes to
  // whatever lies on top at that point.
  await page.getByText('内容').click({ force: true })
  await userBack()
  expect(events.slice(2)).toEqual([
    ['close', false],
    ['close', false],
  ])
  // The way back was used up by the menu, and the page is still there.
  await expect.element(page.getByText('内容')).toBeVisible()
})

test('a busy menu only closes', async () => {
  const events = await openMenu({ loading: true })
  await page.getByText('扫码收款').click()
  expect(events).toEqual([['close', false]])
})

test('a menu without entries draws nothing', async () => {
  // The one entry given is the one that a buyer may not see, so nothing is left to draw.
  await openMenu({ actions: [actions[1]] })
  expect(document.querySelector('.action-menu')).toBeNull()
})
