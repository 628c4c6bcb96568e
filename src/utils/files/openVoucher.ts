import { viewImages } from '@/platform/imageViewer'
import { navigateTo } from '@/platform/pages'
import { toast } from '@/platform/toast'

/** Opens the proof of a payment: a document, or pictures whose addresses are separated by commas. */
export function openVoucher(proof?: { filePath?: string; fileUrl?: string } | null) {
  const { filePath = '', fileUrl } = proof ?? {}
  if (!fileUrl) return toast('暂无凭证')
  if (filePath.indexOf('pdf') > 0) return navigateTo('/pages/agreement/index', { url: fileUrl })
  return viewImages(fileUrl.split(','))
}
