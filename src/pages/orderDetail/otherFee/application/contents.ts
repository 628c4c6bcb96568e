import { getOssPaths } from '@/api/file'
import type { FeeApplication } from '@/api/feeApplication'
import type { FeeInvoice } from '@/api/recognition'
import { orNothing } from '@/api/refusal'
import { filesOf } from '@/api/files'

/** All that has been entered, whatever it belongs to. */
function contentsOf(application: FeeApplication) {
  const { feeApplyInfoList, feeItemGroupFeeReqVoList, feeInvoiceInfoVos } = application
  const items = [...feeApplyInfoList.flatMap(({ expFeeItemVos }) => expFeeItemVos), ...(feeItemGroupFeeReqVoList ?? [])]
  const ofItems = items.flatMap(({ feeApplyInvoiceInfoVoList }) => feeApplyInvoiceInfoVoList ?? [])
  return { items, invoices: [...(feeInvoiceInfoVos ?? []), ...ofItems] }
}

/** Numbers of the invoices that are attached elsewhere than in this list. */
export function invoicesBeside(application: FeeApplication, own: FeeInvoice[] = []) {
  const ownNumbers = own.map(({ applyNo }) => applyNo)
  const numbers = contentsOf(application).invoices.map(({ applyNo }) => applyNo)
  return numbers.filter((applyNo) => !ownNumbers.includes(applyNo))
}

/** The addresses at which files can be viewed don't last as long as a draft. Without new ones the old ones stay. */
export async function updateOssFilePaths(application: FeeApplication) {
  const { items, invoices } = contentsOf(application)
  const ofParts = [...invoices, ...items].flatMap(({ kvrsFileRespVos }) => kvrsFileRespVos ?? [])
  const files = [...(application.applyFileRespVos ?? []), ...ofParts].flatMap(filesOf)
  const filePaths = files.map(({ filePath }) => filePath)
  const found = files.length ? await orNothing(getOssPaths({ filePaths })) : undefined
  for (const file of files) file.ossFilePathList = found?.[file.filePath]?.picPaths ?? file.ossFilePathList
}
