/*
 * Takes `scanCode` down its browser way with a stubbed reader: a code found, none found, a file
 * that gives no picture, and no choice at all.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { chooseFiles, sampleFile } from '@tests/files'
import { canScan, scanCode } from './scan'

test('a browser with a camera and a reader reads the code in a picture', async () => {
  const code = '134567890123456789'
  const detect = vi.fn<(picture: HTMLImageElement) => Promise<{ rawValue: string }[]>>(async () => [{ rawValue: code }])
  // An arrow function couldn't be called with `new`; the object returned here takes the place of
  // the instance.
  vi.stubGlobal('BarcodeDetector', function BarcodeDetector() {
    return { detect }
  })
  onTestFinished(() => void vi.unstubAllGlobals())
  expect(canScan()).toBe(false)
  // The reader alone isn't enough: `canScan` also looks for `capture` on the prototype.
  Object.assign(HTMLInputElement.prototype, { capture: '' })
  onTestFinished(() => void Reflect.deleteProperty(HTMLInputElement.prototype, 'capture'))
  expect(canScan()).toBe(true)

  const photo = await sampleFile('photo.jpg')
  chooseFiles([photo], [photo], [await sampleFile('contract.pdf')])
  expect(await scanCode()).toBe(code)
  expect(detect.mock.lastCall![0].naturalWidth).toBeGreaterThan(0)
  detect.mockResolvedValueOnce([])
  expect([await scanCode(), await scanCode()]).toEqual(['', ''])
  expect(await scanCode()).toBeUndefined()
})
