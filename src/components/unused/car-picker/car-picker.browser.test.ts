/*
 * Checks what the picker sends when a mode is picked, cleared, confirmed without options or
 * locked. In the first test the form feeds the sent code back as the index, so the button's label
 * shows that the round trip works. Clearing sends null rather than an empty string.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { h, reactive } from 'vue'
import { openView } from '@tests/app'
import CarPicker from './car-picker.vue'

const modes = { PUBLIC: '经销模式', PRIVATE: '经纪模式' }

test('A pick sends the code, and can be cleared', async () => {
  const form = reactive<{ mode: string | null }>({ mode: 'PRIVATE' })
  const change = vi.fn()
  await openView(() =>
    h(CarPicker, {
      _range: modes,
      index: form.mode,
      clear: true,
      'onUpdate:index': (code) => (form.mode = code),
      on_change: change,
    }),
  )
  const clear = page.getByRole('button', { name: '清除' })
  // A mode is set from the start and clearing is allowed, yet the button for it stays away until
  // the user has made a pick.
  await expect.element(clear).not.toBeInTheDocument()
  await page.getByRole('button', { name: '经纪模式' }).click()
  await page.getByText('经销模式').click()
  await page.getByText('确定').click()
  await expect.element(page.getByRole('button', { name: '经销模式' })).toBeVisible()
  await clear.click()
  await expect.element(page.getByRole('button', { name: '请选择' })).toBeVisible()
  await expect.element(clear).not.toBeInTheDocument()
  expect(change.mock.calls).toEqual([['PUBLIC'], [null]])
})

test('Without options a pick sends nothing, and a locked picker stays closed', async () => {
  const change = vi.fn()
  // The cast is needed because a list is not the map of codes that the prop expects. Confirming
  // then closes the dialog without an event.
  await openView(() => [
    h(CarPicker, { _range: ['经销模式'] as never, on_change: change }, () => '空'),
    h(CarPicker, { _range: modes, _disabled: true }, () => '锁定'),
  ])
  // The forced click skips the check that the element can be used, so it is the picker itself that
  // has to stay closed.
  await page.getByText('锁定').click({ force: true })
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  await page.getByText('空').click()
  await page.getByText('确定').click()
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  expect(change).not.toHaveBeenCalled()
})
