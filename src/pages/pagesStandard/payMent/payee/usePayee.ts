import { reactive } from 'vue'
import { detailPayee } from '@/api/payee'
import { editPayee, insertPayee, type StandardPayee } from '@/api/standardPayee'
import { cityText, emptyPlace } from '@/components/forms/template/accountKeys'
import { payeeKeys } from '@/components/forms/template/payeeFields'
import { useLoaded } from '@/composables/useLoaded'
import { useSlotLists } from '@/composables/useSlotLists'
import { emptyTexts } from '@/utils/emptyTexts'

const newPayee = (orderNo: string, sellerRecAcctType: string): StandardPayee => ({
  orderNo,
  sellerRecAcctType,
  ...emptyTexts(['sellerRecName', 'sellerRecIdCardNo', 'sellerRecIdCardStDate', 'sellerRecIdCardEdDate']),
  ...emptyTexts(['sellerRecAcct', 'sellerRecBank', 'sellerRecPhone']),
  ...emptyPlace(payeeKeys),
})

/**
 * The stored payee that a page is opened for, or a new one of an order, with his photos.
 * @param kind that of a new one
 */
export function usePayee({ id, orderNo = '' }: { id?: string; orderNo?: string }, kind = '') {
  const photos = useSlotLists(['pos', 'opp'], { paths: 'img_sale' })

  const { loaded, failed, load } = useLoaded(async () => {
    if (!id) return reactive(newPayee(orderNo, kind))
    const { kvrsFileDtoList, ...stored } = await detailPayee(id)
    void photos.load(kvrsFileDtoList)
    const { settleAccountProvince, settleAccountCity } = stored
    return reactive<StandardPayee>({
      ...stored,
      selectBankProCity: cityText(settleAccountProvince, settleAccountCity),
    })
  })

  /** Sends him as the form has checked him, and gives what was sent. */
  async function save(checked: StandardPayee) {
    const payee = { ...checked, kvrsFileDtoList: photos.sentFiles() }
    await (id ? editPayee(payee) : insertPayee(payee))
    return payee
  }

  return { loaded, failed, load, photos, save, done: id ? '修改成功' : '新增成功' }
}
