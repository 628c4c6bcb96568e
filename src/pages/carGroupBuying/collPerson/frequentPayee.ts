import type { FeePayeeRecord } from '@/api/feePayee'
import type { GroupPurchasePayeeEntry } from '@/api/groupPurchase'
import { paidForCar } from '@/components/forms/payees/frequentPayee'
import { fileTypes } from '@/dict/fileTypes'
import { groupsFor } from '@/utils/files/fileGroups'

const photoTypes = [
  fileTypes.payeeIdFront,
  fileTypes.payeeIdBack,
  fileTypes.collectionCode,
  fileTypes.payeeBusinessLicence,
  fileTypes.payeeLegalIdFront,
  fileTypes.payeeLegalIdBack,
]

/** What is copied of a frequent payee: the copy is a record of its own, and isn't whom the company usually pays. */
export const copyOf = ({ kvrsFileRespVos: photos, ...payee }: FeePayeeRecord) => ({
  ...payee,
  id: undefined,
  defaultFlg: undefined,
  kvrsFileDtoList: groupsFor(photoTypes, photos),
})

const kinds = { SIMPLE: '04', COMPLETE: '01', COMP: '05' }

/** The same as one of the payees who are kept on the phone, whose identity card has a last day. */
export const entryOf = (payee: FeePayeeRecord): GroupPurchasePayeeEntry => ({
  ...copyOf(payee),
  ...paidForCar(payee),
  sellerRecAcctType: kinds[payee.recAcctInfoType],
  sellerRecIdCardEdDate: payee.recIdCardEdDate === '长期' ? '' : payee.recIdCardEdDate,
})
