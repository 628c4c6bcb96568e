import { type CarPayee, detailPayee, type Payee } from '@/api/payee'
import { editPayee, insertPayee } from '@/api/standardPayee'
import { cityText, emptyPlace } from '@/components/forms/template/accountKeys'
import { payeeAccount } from '@/components/forms/payees/payeeFields'
import { useStoredPayee } from '@/components/forms/payees/useStoredPayee'
import type { Field } from '@/components/forms/template/fieldTypes'
import { wanted } from '@/composables/usePageRecord'
import { emptyTexts } from '@/utils/emptyTexts'
import { groupsFor } from '@/utils/files/fileGroups'
import { photoTypes } from './payeeRows'

const newPayee = (orderNo: string, kind: string): CarPayee => ({
  orderNo,
  kind,
  ...emptyTexts(['name', 'idCardNo', 'issued', 'expires', 'accountNo', 'bank', 'phone']),
  ...emptyPlace(payeeAccount),
  kvrsFileDtoList: groupsFor(photoTypes, []),
})

/**
 * The stored payee that a page is opened for, or a new one of an order, with his photos.
 * @param rows those of the form
 * @param kind that of a new one
 */
export function usePayee({ id, orderNo = '' }: { id?: string; orderNo?: string }, rows: Field<Payee>[], kind = '') {
  const page = useStoredPayee<CarPayee>(rows, async () => {
    if (!id) return newPayee(orderNo, kind)
    const stored = await wanted(detailPayee(id))
    return {
      ...stored,
      selectBankProCity: cityText(stored.province, stored.city),
      kvrsFileDtoList: groupsFor(photoTypes, stored.kvrsFileDtoList),
    }
  })

  return { ...page, save: id ? editPayee : insertPayee, done: id ? '修改成功' : '新增成功' }
}
