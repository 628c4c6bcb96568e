/*
 * Runs `prepareScreen` as on an iPhone, with the plugins mocked, then shrinks the viewport under a
 * focused input. The mocked keyboard never reports anything, so only the `resize` listener can
 * scroll the input back.
 */
import { Capacitor } from '@capacitor/core'
import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { prepareScreen } from './screen'

vi.mock('@capacitor/screen-orientation', () => ({ ScreenOrientation: { lock: vi.fn() } }))
vi.mock('@capacitor/status-bar', () => ({ StatusBar: { setStyle: vi.fn() }, Style: {} }))
vi.mock('@capacitor/keyboard', () => ({ Keyboard: { addListener: vi.fn() } }))

test('an input stays in sight when the keyboard of an iPhone has made the page smaller', async () => {
  vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true)
  vi.spyOn(Capacitor, 'getPlatform').mockReturnValue('ios')
  await prepareScreen()
  const form = document.createElement('form')
  form.style.cssText = 'position: fixed; inset: 0; overflow: auto'
  // The margin puts the input at about 700 to 744 pixels: inside a height of 844, but below the
  // end of one of 500.
  form.innerHTML = '<input style="margin: 700px 0; height: 44px" />'
  document.body.append(form)
  onTestFinished(async () => {
    form.remove()
    await page.viewport(390, 844)
  })
  const input = form.querySelector('input')!
  input.focus()
  await page.viewport(390, 500)
  await expect.poll(() => input.getBoundingClientRect().bottom).toBeLessThanOrEqual(500)
})
