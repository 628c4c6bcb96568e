import type { ContractPreview } from '@/api/orderForm'
import { apiBaseUrl, appVersion, uploadBaseUrl } from '@/config'
import { openOutside } from '@/platform/browser'
import { os } from '@/platform/device'
import { dataAddress } from '@/platform/media'
import { navigateTo } from '@/platform/pages'
import noImage from '@/static/components/no-image.svg'
import { isPDF, isXML } from './fileGroups'
import { encodeQuery } from '../query'
import { inTime } from '../time'

export { isFile } from './fileGroups'

/** Opens a PDF or XML document in its viewer, and in the phone's browser what the app can't show. */
export function openFile(url: string) {
  if (isPDF(url)) return navigateTo('/pages/agreement/index', { url })
  if (isXML(url)) return navigateTo('/pages/carFilesPreviewXml/carFilesPreviewXml', { url })
  return openOutside(url)
}

/** Opens the preview of a contract. */
export function getPdf(contractId: string) {
  const plat = { android: '1', ios: '2' }[os()] ?? ''
  const query = { contractId, plat, ver: appVersion, timestamp: Date.now() }
  return navigateTo('/pages/agreement/index', {
    url: `${apiBaseUrl()}/kvrs/car/contract/preview?${encodeQuery(query)}`,
  })
}

/** Shows the contract that a form would make. */
export const showContract = ({ eqbFileDownloadUrl: url }: ContractPreview) =>
  navigateTo('/pages/agreement/index', { url })

/** Opens the page on which a contract is signed. It may film the signer, which no other page of another host may. */
export const signContract = (src: string) =>
  navigateTo('/pages/sign/index', { src, title: undefined }, { signsContract: true })

const downloadTimeout = 60_000

/** Downloads a file and answers a local path of it. */
export async function downloadFile(address: string) {
  const loaded = fetch(address).then(async (reply) => ({ status: reply.status, file: await reply.blob() }))
  const { status, file } = await inTime(loaded, downloadTimeout).catch((error: Error) => {
    throw new Error(`文件下载失败：${error.message}`)
  })
  if (status !== 200) throw new Error(`文件下载失败，状态码：${status}`)
  return URL.createObjectURL(file)
}

const pictures = new Map<string, string>()
const mostPictures = 50
const shortestPicture = 1000

/** Gives a stored picture as a data address, or a placeholder when the back end has none. */
export async function getImage(filePath: string, receive: (address: string) => unknown) {
  const known = pictures.get(filePath)
  if (known) return receive(known)
  const query = encodeQuery({ filePath, fileName: '123' })
  const reply = await fetch(`${uploadBaseUrl()}kvrs/pubbase/file/download?${query}`).catch(() => undefined)
  if (!reply?.ok) return
  const address = await dataAddress(new Blob([await reply.arrayBuffer()], { type: 'image/png' }))
  if (address.length < shortestPicture) return receive(noImage)
  if (pictures.size === mostPictures) pictures.delete(pictures.keys().next().value!)
  pictures.set(filePath, address)
  receive(address)
}
