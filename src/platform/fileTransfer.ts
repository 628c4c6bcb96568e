import type { FileTransferPlugin, ProgressStatus } from '@capacitor/file-transfer'

/** Milliseconds that a large file may take on a slow network. */
const longest = 2_000_000
const timeouts = { connectTimeout: longest, readTimeout: longest }

/** `progress` gets the share that has gone, from 0 to 1. */
async function transfer<T>(
  url: string,
  progress: (share: number) => unknown,
  run: (files: FileTransferPlugin) => Promise<T>,
) {
  const { FileTransfer } = await import('@capacitor/file-transfer')
  const tell = ({ url: whose, bytes, contentLength }: ProgressStatus) =>
    whose === url && progress(contentLength > 0 ? bytes / contentLength : 0)
  const listener = await FileTransfer.addListener('progress', tell)
  try {
    return await run(FileTransfer)
  } finally {
    await listener.remove()
  }
}

/** Sends a file of the phone in a form, as `file`, and gives the text of the reply. */
export const sendFile = (url: string, path: string, progress: (share: number) => unknown) =>
  transfer(url, progress, async (files) => {
    const mimeType = /\.mov$/i.test(path) ? 'video/quicktime' : 'video/mp4'
    const { response } = await files.uploadFile({ url, path, fileKey: 'file', mimeType, progress: true, ...timeouts })
    return response ?? ''
  })

/** Downloads a file to where it may go when the phone needs room, and gives its address there. */
export const fetchFile = (url: string, name: string, progress: (share: number) => unknown) =>
  transfer(url, progress, async (files) => {
    const { Directory, Filesystem } = await import('@capacitor/filesystem')
    const { uri } = await Filesystem.getUri({ path: name, directory: Directory.Cache })
    await files.downloadFile({ url, path: uri, progress: true, ...timeouts })
    return uri
  })
