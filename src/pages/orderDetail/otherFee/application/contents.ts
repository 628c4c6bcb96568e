import { getOssPaths } from '@/api/file'
import type { FeeApplication } from '@/api/feeApplication'
import type { FeeInvoice } from '@/api/recognition'
import { orNothing } from '@/api/refusal'
import { filesOf } from '@/api/files'
import { locateFiles } from '@/utils/files/fileGroups'

/** All invoices, whatever they belong to. */
function invoicesOf(application: FeeApplication) {
  const { feeApplyInfoList, feeItemGroupFeeReqVoList, feeInvoiceInfoVos } = application
  const items = [...feeApplyInfoList.flatMap(({ expFeeItemVos }) => expFeeItemVos), ...(feeItemGroupFeeReqVoList ?? [])]
  const ofItems = items.flatMap(({ feeApplyInvoiceInfoVoList }) => feeApplyInvoiceInfoVoList ?? [])
  return [...(feeInvoiceInfoVos ?? []), ...ofItems]
}

/** Numbers of the invoices that are attached elsewhere than in this list. */
export function invoicesBeside(application: FeeApplication, own: FeeInvoice[] = []) {
  const ownNumbers = own.map(({ applyNo }) => applyNo)
  const numbers = invoicesOf(application).map(({ applyNo }) => applyNo)
  return numbers.filter((applyNo) => !ownNumbers.includes(applyNo))
}

/** The addresses at which invoices can be viewed don't last as long as a draft. Forms find those of their own files. */
export async function updateOssFilePaths(application: FeeApplication) {
  const invoices = invoicesOf(application)
  const files = invoices.flatMap(({ kvrsFileRespVos }) => kvrsFileRespVos ?? []).flatMap(filesOf)
  const filePaths = files.map(({ filePath }) => filePath)
  const found = files.length ? await orNothing(getOssPaths({ filePaths })) : undefined
  if (found) for (const invoice of invoices) invoice.kvrsFileRespVos = locateFiles(invoice.kvrsFileRespVos, found)
}
