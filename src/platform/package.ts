import { removeStorage, setStorage } from './storage'
import { provides, shell } from './shell'

/** Under this key a downloaded package waits until it is installed. */
export const waitingPackage = 'DOWN_FILE_URL'

/** iPhones and browsers get newer versions in their own ways. */
export const canInstall = () => provides('installPackage')

/** Downloads an installation package; `progress` gets its share from 0 to 1. */
export async function downloadPackage(url: string, progress: (share: number) => void) {
  if (!/^https?:/.test(url)) throw new Error('安装包地址无效')
  if (!canInstall()) throw new Error('当前环境不支持安装应用')
  const { Directory, Filesystem } = await import('@capacitor/filesystem')
  const listener = await Filesystem.addListener('progress', ({ bytes, contentLength }) =>
    progress(contentLength ? bytes / contentLength : 0),
  )
  try {
    const { path } = await Filesystem.downloadFile({
      url,
      path: 'trelvo.apk',
      directory: Directory.Cache,
      progress: true,
    })
    setStorage(waitingPackage, path)
    return path!
  } finally {
    await listener.remove()
  }
}

/** Installs a package. Whether it works or not, it is tried only once. */
export async function installPackage(path: string) {
  try {
    await shell.installPackage({ path, force: false })
  } finally {
    removeStorage(waitingPackage)
  }
}
