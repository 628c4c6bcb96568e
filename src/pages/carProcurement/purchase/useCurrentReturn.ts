import { detailQuery } from '@/api/orderRecord'
import { orNothing } from '@/api/refusal'
import { useInquiry } from '@/composables/useInquiry'
import { at, isAt } from '@/dict/orderStatus'
import { toast } from '@/platform/toast'
import { showOrder } from '@/utils/orderPage'

/** The order whose purchase was returned and is sent again. */
export interface Returned {
  carId: string
  carOrderNo: string
  /** the approval that has returned it */
  purcProcInsId?: string
}

/**
 * Tells whether a draft still changes the purchase that was returned. Once others have submitted that, the user goes on
 * from its order, unless it was returned again and the draft can be compared with it.
 */
export function useCurrentReturn() {
  const inquire = useInquiry()

  return async function isCurrent({ carOrderNo, purcProcInsId }: Returned, isCompared: boolean) {
    if (!purcProcInsId) return true
    const order = await orNothing(inquire(detailQuery({ carOrderNo })))
    if (!order) return false
    if (order.purcProcInsId === purcProcInsId) return true
    if (isCompared && isAt(order, at.assessmentReturned, at.purchaseReturned)) return true
    void toast('采购已有变化，请在最新内容上修改')
    await showOrder({ carOrderNo })
    return false
  }
}
