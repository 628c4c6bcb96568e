import { pickImages, type LocalPath } from './media'
import { provides, shell } from './shell'

/** Some browsers read codes from pictures. */
interface CodeReader {
  detect(picture: HTMLImageElement): Promise<{ rawValue: string }[]>
}
type ReadingWindow = typeof globalThis & { BarcodeDetector?: new () => CodeReader }

/** A browser that knows nothing of cameras would offer the files of the computer. */
const takesPictures = () => 'capture' in HTMLInputElement.prototype

/** Whether the camera can read codes here. */
export const canScan = () => provides('scanCode') || ('BarcodeDetector' in window && takesPictures())

/** Reads a code with the camera: an empty text when it can't, nothing when the user cancels. */
export const scanCode = () => look().catch(() => '')

async function look() {
  if (provides('scanCode')) return (await shell.scanCode()).text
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
