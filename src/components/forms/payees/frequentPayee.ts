import type { FeePayee } from '@/api/feePayee'
import type { CarPayee, Payee } from '@/api/payee'
import { groupsFor } from '@/utils/files/fileGroups'
import { payeeFiles } from './payeeRecord'

/** What is copied of a person. */
const person = ({ level, name, idCardNo, issued, expires, accountNo, bank, phone }: Payee): Payee => ({
  level,
  name,
  idCardNo,
  issued,
  expires,
  accountNo,
  bank,
  phone,
})

/** The payee as the company keeps him for further payments. */
export const frequentOf = (payee: Payee): Payee => ({
  ...person(payee),
  kvrsFileDtoList: payee.kvrsFileDtoList,
})

/** What only a frequent payee has. */
const ofFrequent = {
  id: undefined,
  defaultFlg: undefined,
  expectedPayMode: undefined,
  type: undefined,
  bizNo: undefined,
}

/** A frequent payee as one of this purchase. A company comes with its papers. */
export const payeeOfFrequent = (frequent: FeePayee, orderNo: string): CarPayee => ({
  ...(frequent.level === 'COMP' ? { ...frequent, ...ofFrequent, kind: '05' } : { ...person(frequent), kind: '02' }),
  orderNo,
  kvrsFileDtoList: groupsFor(payeeFiles, frequent.kvrsFileDtoList),
})
