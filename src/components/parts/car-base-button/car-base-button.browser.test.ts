/*
 * Mounts buttons and a title row in one card and taps them at set times on a mocked
 * `performance.now`, logging which handlers run.
 */
import { h } from 'vue'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import CarInfoTitle from '../car-info-title/car-info-title.vue'
import CarBaseButton from './car-base-button.vue'

const tap = (name: string) => (page.getByRole('button', { name, exact: true }).element() as HTMLElement).click()

test('buttons share one window of a second, title rows another, and the first tap counts', async () => {
  const now = vi.spyOn(performance, 'now')
  const log: string[] = []
  const says = (text: string) => () => log.push(text)
  await openView(() =>
    h('div', { onClick: says('卡片') }, [
      h(CarBaseButton, { name: '提交', onClick: says('提交') }),
      h(CarBaseButton, { name: '驳回', onClick: says('驳回') }),
      h(CarBaseButton, { name: '禁用', disabled: true, onClick: says('禁用') }),
      h(CarInfoTitle, { subRightButton: '去申请', onRightClick: says('错'), onSubRightClick: says('去申请') }),
    ]),
  )
  await expect.element(page.getByText('提交')).toBeVisible()
  // 500 falls within the second begun at 10, while 600 counts in the title row's own window. 1010
  // is exactly a second on, so it counts. The disabled tap at 2010 logs nothing but still uses up
  // the window, so 2100 is dropped.
  for (const [time, name] of [
    [10, '提交'],
    [500, '驳回'],
    [600, '去申请'],
    [1010, '驳回'],
    [2010, '禁用'],
    [2100, '提交'],
  ] as const) {
    now.mockReturnValue(time)
    tap(name)
  }
  // 卡片 is absent because taps don't bubble to the card.
  expect(log).toEqual(['提交', '去申请', '驳回'])
})
