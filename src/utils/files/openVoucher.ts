import type { Receipt } from '@/api/orderPayment'
import { viewImages } from '@/platform/imageViewer'
import { navigateTo } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { isPDF } from './fileGroups'

export const openReceipt = (receipt?: Receipt | null) =>
  receipt?.fileUrl ? navigateTo('/pages/agreement/index', { url: receipt.fileUrl }) : toast('暂无凭证')

/** Opens the proof of a payment: a document, or pictures whose addresses are separated by commas. */
export function openVoucher(proof?: { filePath?: string; fileUrl?: string } | null) {
  const { filePath = '', fileUrl } = proof ?? {}
  if (!fileUrl || filePath.indexOf('pdf') > 0 || isPDF(fileUrl)) return openReceipt({ fileUrl })
  return viewImages(fileUrl.split(','))
}
