import type { FeePayee } from '@/api/feePayee'
import type { GroupPurchasePayee } from '@/api/groupPurchase'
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
export const copyOf = (payee: FeePayee) => ({
  ...payee,
  id: undefined,
  defaultFlg: undefined,
  kvrsFileDtoList: groupsFor(photoTypes, payee.kvrsFileDtoList),
})

const kinds = { '': '', SIMPLE: '04', COMPLETE: '01', COMP: '05' }

/** The same as one of the payees who are kept on the phone, whose identity card has a last day. */
export const entryOf = (payee: FeePayee): GroupPurchasePayee => ({
  ...copyOf(payee),
  kind: kinds[payee.level ?? ''],
  expires: payee.expires === '长期' ? '' : payee.expires,
})
