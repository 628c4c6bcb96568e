/*
 * Checks which address and target `openOutside` hands to `window.open`, with the window stubbed so
 * that nothing really opens.
 */
import { Capacitor } from '@capacitor/core'
import { expect, test, vi } from 'vitest'
import { openOutside } from './browser'

test.each([
  ['www.example.com/1', 'https://www.example.com/1'],
  ['http.example.com', 'https://http.example.com'],
  [' HTTP://example.com/1 ', 'HTTP://example.com/1'],
  ['', undefined],
])('%j is opened as %j', (address, opened) => {
  const open = vi.fn()
  vi.stubGlobal('window', { open })
  openOutside(address)
  // Without a call there is no first argument, hence undefined.
  expect(open.mock.calls[0]?.[0]).toBe(opened)
})

test('an iPhone is handed foreign addresses alone in place of the app', () => {
  const open = vi.fn()
  vi.stubGlobal('window', { open })
  vi.stubGlobal('location', { origin: 'http://192.0.2.1:5173' })
  vi.spyOn(Capacitor, 'getPlatform').mockReturnValue('ios')
  for (const address of ['https://pay.example/1', 'http://192.0.2.1:5173/documents/pay']) openOutside(address)
  expect(open.mock.calls.map(([, target]) => target)).toEqual(['_self', '_blank'])
})
