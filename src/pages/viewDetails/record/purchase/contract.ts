import type { RecordedPurchase } from '@/api/fullRecord'
import { type PayeeRow, readRow } from '@/api/payee'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import { payeeText } from '@/components/parts/payee-card/payeeText'
import { feeTypeClass } from '@/dict/fees'
import { fileTypes } from '@/dict/fileTypes'
import { codeEntry } from '@/utils/options'
import { documentRow } from '../commonRows'

/** What has been signed for a purchase. */
export const contractRows: RecordRow<RecordedPurchase>[] = [
  documentRow('车商电子协议', ({ ordPurcContractInfoVo }) => ordPurcContractInfoVo?.purcContractPath),
  documentRow('购车电子协议', ({ ordPurcContractInfoVo }) => ordPurcContractInfoVo?.buyerContractPath),
  { label: '购车合同文件', value: 'ordFiles', files: fileTypes.purchaseContract, optional: true },
]

/** Somebody who is paid for the car: what is known of him, his name, his bank and the end of his account's number. */
export function payeeLine(row: PayeeRow) {
  const { kind, level, ...payee } = readRow(row)
  const account = (level ? `${codeEntry(feeTypeClass, level) ?? ''}-` : '') + (kind === '05' ? '企业收款-' : '')
  return `${account} ${payeeText(payee, { bracket: '(' })}`
}
