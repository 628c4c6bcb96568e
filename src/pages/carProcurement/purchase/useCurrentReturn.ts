import { detailQuery } from '@/api/orderRecord'
import { orNothing } from '@/api/refusal'
import { toast } from '@/platform/toast'
import { showOrder } from '@/utils/orderPage'
import { useInquiry } from './useInquiry'

/** The order whose purchase was returned and is sent again. */
export interface Returned {
  carId: string
  carOrderNo: string
  /** the approval that has returned it */
  purcProcInsId?: string
}

/**
 * Tells whether a draft still changes the purchase that was returned. Once others have submitted that, the user goes on
 * from its order.
 */
export function useCurrentReturn() {
  const inquire = useInquiry()

  return async function isCurrent({ carOrderNo, purcProcInsId }: Returned) {
    if (!purcProcInsId) return true
    const order = await orNothing(inquire(detailQuery({ carOrderNo })))
    if (!order || order.purcProcInsId === purcProcInsId) return Boolean(order)
    void toast('采购已有变化，请在最新内容上修改')
    await showOrder({ carOrderNo })
    return false
  }
}
