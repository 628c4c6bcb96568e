import { reactive } from 'vue'
import { type CarPayee, detailPayee } from '@/api/payee'
import { editPayee, insertPayee } from '@/api/standardPayee'
import { cityText, emptyPlace } from '@/components/forms/template/accountKeys'
import { payeeAccount } from '@/components/forms/payees/payeeFields'
import { useLoaded } from '@/composables/useLoaded'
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
 * @param kind that of a new one
 */
export function usePayee({ id, orderNo = '' }: { id?: string; orderNo?: string }, kind = '') {
  const { loaded, failed, load } = useLoaded(async () => {
    if (!id) return reactive(newPayee(orderNo, kind))
    const stored = await detailPayee(id)
    return reactive<CarPayee>({
      ...stored,
      selectBankProCity: cityText(stored.province, stored.city),
      kvrsFileDtoList: groupsFor(photoTypes, stored.kvrsFileDtoList),
    })
  })

  return { loaded, failed, load, save: id ? editPayee : insertPayee, done: id ? '修改成功' : '新增成功' }
}
