import type { FeePayeeRecord, RefundPayee } from '@/api/feePayee'
import { paidForCar } from '@/pages/carProcurement/payee/frequentPayee'
import type { FileRecord } from '@/api/files'
import { previewSub } from '@/utils/files/fileGroups'
import type { PayeeForm } from './payeeRecord'
import { photoTypes } from './payeeRows'

type Photos = NonNullable<RefundPayee['kvrsFileRespVos']>[number]

const refundPayee = (
  payee: Omit<FeePayeeRecord, 'id' | 'kvrsFileRespVos'> & { kvrsFileRespVos?: Photos[] },
  types: RefundPayee['types'],
): RefundPayee => ({
  ...payee,
  sellerRecAcctType: payee.recAcctInfoType,
  ...paidForCar(payee),
  types,
})

/** @param addresses of the photos in the tiles, which a person of whom little is known has none of */
export const enteredPayee = (payee: PayeeForm, addresses?: FileRecord[]) =>
  refundPayee(payee.recAcctInfoType === 'SIMPLE' ? payee : { ...payee, kvrsFileRespVos: addresses }, '0')

export function frequentPayee(payee: FeePayeeRecord) {
  const slots = photoTypes.map((fileType) => ({ fileType, filePathList: [] }))
  return refundPayee({ ...payee, kvrsFileDtoList: previewSub(payee.kvrsFileRespVos, slots) }, '1')
}

/** The same payee for the form again, each photo with its path and its addresses. */
export function payeeOfRefund(payee: RefundPayee) {
  const withPaths = (group: Photos): FileRecord => {
    if ('filePathVoList' in group) return group
    const paths = payee.kvrsFileDtoList?.find(({ fileType }) => fileType === group.fileType)?.filePathList ?? []
    const photo = (filePath: string, index: number) => ({ filePath, ossFilePathList: group.filePathList[index] ?? [] })
    return { fileType: group.fileType, filePathVoList: paths.map(photo) }
  }
  return { ...payee, kvrsFileRespVos: payee.kvrsFileRespVos?.map(withPaths) }
}
