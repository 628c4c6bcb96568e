import { viewImages } from '@/platform/imageViewer'
import { navigateTo } from '@/platform/pages'

/** Opens the proof of a payment: a document, or pictures whose addresses are separated by commas. */
export function openVoucher({ filePath = '', fileUrl }: { filePath?: string; fileUrl?: string } = {}) {
  if (!fileUrl) return undefined
  if (filePath.indexOf('pdf') > 0) return navigateTo('/pages/agreement/index', { url: fileUrl })
  return viewImages(fileUrl.split(','))
}
