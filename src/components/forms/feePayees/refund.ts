/*
 * Turns a payee into the shape of a refund, with `types` telling one entered in the form ("0")
 * from a frequent one ("1").
 */
import type { FeePayeeRecord, RefundPayee } from '@/api/feePayee'
import { paidForCar } from '@/components/forms/payees/frequentPayee'
import { groupsFor } from '@/utils/files/fileGroups'
import { paperTypes, type PayeeForm } from './payeeRecord'

const refundPayee = (
  payee: Omit<FeePayeeRecord, 'id' | 'kvrsFileRespVos'>,
  types: RefundPayee['types'],
): RefundPayee => ({
  ...payee,
  sellerRecAcctType: payee.recAcctInfoType,
  ...paidForCar(payee),
  types,
})

export const enteredPayee = (payee: PayeeForm) => refundPayee(payee, '0')

/**
 * Stored files come under another name, so they are regrouped for the refund.
 */
export const frequentPayee = ({ kvrsFileRespVos, ...payee }: FeePayeeRecord) =>
  refundPayee({ ...payee, kvrsFileDtoList: groupsFor(paperTypes, kvrsFileRespVos) }, '1')
