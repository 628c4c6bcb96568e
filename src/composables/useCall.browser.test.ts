/*
 * Checks that a double tap dials once and that an unfinished note doesn't hold up the next call.
 */
import { defineComponent, h } from 'vue'
import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import { useLastTaps } from './useTapWindow'
import { useCall } from './useCall'

test('a double tap starts one call; the next tap another, though the first is still being noted', async () => {
  const dialled = vi.spyOn(window, 'open').mockReturnValue(null)
  onTestFinished(() => dialled.mockRestore())
  // Never settles, so the first `call` stays pending to the end of the test.
  const note = vi.fn(() => new Promise(() => {}))
  await openView(
    defineComponent(() => {
      const call = useCall(note)
      return () => h('button', { onClick: () => call('13800000002') }, '拨打电话')
    }),
  )
  const button = page.getByRole('button', { name: '拨打电话' })
  await button.dblClick()
  expect(dialled).toHaveBeenCalledOnce()
  // Forgets the double tap, so that the next click counts at once instead of falling into its tap
  // window.
  useLastTaps().$reset()
  await button.click()
  expect(dialled).toHaveBeenCalledTimes(2)
  expect(note).toHaveBeenCalledTimes(2)
})
