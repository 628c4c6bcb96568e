import { reactive } from 'vue'
import { detailPayee } from '@/api/payee'
import { editPayee, insertPayee, type StandardPayee } from '@/api/standardPayee'
import { cityText, emptyPlace } from '@/components/forms/template/accountKeys'
import { payeeKeys } from '@/components/forms/template/payeeFields'
import { useLoaded } from '@/composables/useLoaded'
import { emptyTexts } from '@/utils/emptyTexts'
import { groupsFor } from '@/utils/files/fileGroups'
import { photoTypes } from './payeeRows'

const newPayee = (orderNo: string, sellerRecAcctType: string): StandardPayee => ({
  orderNo,
  sellerRecAcctType,
  ...emptyTexts(['sellerRecName', 'sellerRecIdCardNo', 'sellerRecIdCardStDate', 'sellerRecIdCardEdDate']),
  ...emptyTexts(['sellerRecAcct', 'sellerRecBank', 'sellerRecPhone']),
  ...emptyPlace(payeeKeys),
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
    const { settleAccountProvince, settleAccountCity } = stored
    return reactive<StandardPayee>({
      ...stored,
      selectBankProCity: cityText(settleAccountProvince, settleAccountCity),
      kvrsFileDtoList: groupsFor(photoTypes, stored.kvrsFileDtoList),
    })
  })

  return { loaded, failed, load, save: id ? editPayee : insertPayee, done: id ? '修改成功' : '新增成功' }
}
