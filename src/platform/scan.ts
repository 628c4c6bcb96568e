import { Capacitor, registerPlugin } from '@capacitor/core'
import type { CapacitorBarcodeScannerPlugin } from '@capacitor/barcode-scanner'
import { isCancelled, pickImages, type LocalPath } from './media'

/** The package itself would bring along a reader for browsers, which is larger than the app's first screen. */
const scanner = registerPlugin<CapacitorBarcodeScannerPlugin>('CapacitorBarcodeScanner')

/** In the numbers of the scanner. iPhones refuse a call that lacks one of them. */
const options = {
  hint: 17,
  cameraDirection: 1,
  scanOrientation: 1,
  scanInstructions: '将条码放入框内',
  scanButton: false,
  cancelButtonAccessibilityLabel: '取消',
  torchButtonOnAccessibilityLabel: '关闭手电筒',
  torchButtonOffAccessibilityLabel: '打开手电筒',
  // The other one comes from Google's services, which many phones lack.
  android: { scanningLibrary: 'zxing' },
} as Parameters<typeof scanner.scanBarcode>[0]

/** Some browsers read codes from pictures. */
interface CodeReader {
  detect(picture: HTMLImageElement): Promise<{ rawValue: string }[]>
}
type ReadingWindow = typeof globalThis & { BarcodeDetector?: new () => CodeReader }

/** A browser that knows nothing of cameras would offer the files of the computer. */
const takesPictures = () => 'capture' in HTMLInputElement.prototype

/** Whether the camera can read codes here. */
export const canScan = () => Capacitor.isNativePlatform() || ('BarcodeDetector' in window && takesPictures())

/** Reads a code with the camera: an empty text when it can't, nothing when the user cancels. */
export const scanCode = () =>
  (Capacitor.isNativePlatform() ? scan() : look()).catch((error: unknown) => (isCancelled(error) ? undefined : ''))

const scan = async () => (await scanner.scanBarcode(options)).ScanResult

async function look() {
  const [path] = await pickImages({ source: 'camera', passing: true })
  return path && (await readCode(path))
}

async function readCode(path: LocalPath) {
  const picture = new Image()
  picture.src = path
  await picture.decode()
  const [code] = await new (window as ReadingWindow).BarcodeDetector!().detect(picture)
  return code?.rawValue ?? ''
}
