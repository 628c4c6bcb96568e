import { Capacitor } from '@capacitor/core'
import { fetchFile } from './fileTransfer'
import { removeStorage, setStorage } from './storage'

/** iPhones get newer versions from their store. */
export const canInstall = () => Capacitor.getPlatform() === 'android'

/** On its way by http anybody could put another app in its place. */
const safe = import.meta.env.MODE === 'production' ? /^https:/i : /^https?:/i

/** Downloads an installation package; `progress` gets its share from 0 to 1. */
export async function downloadPackage(url: string, progress: (share: number) => void) {
  if (!safe.test(url)) throw new Error('安装包地址无效')
  const path = await fetchFile(url, 'trelvo.apk', progress)
  setStorage('DOWN_FILE_URL', path)
  return path
}

/**
 * Has Android ask the user whether to install a package, and ends while it still asks. The new version takes the place
 * of the running one. Whether he agrees or not, the package is tried only once.
 */
export async function installPackage(filePath: string) {
  const { FileOpener } = await import('@capacitor-community/file-opener')
  try {
    await FileOpener.open({ filePath, contentType: 'application/vnd.android.package-archive' })
  } finally {
    removeStorage('DOWN_FILE_URL')
  }
}
