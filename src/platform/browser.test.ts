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
  expect(open.mock.calls[0]?.[0]).toBe(opened)
})
