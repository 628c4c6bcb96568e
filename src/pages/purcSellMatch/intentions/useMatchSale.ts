import { intentDetail } from '@/api/intention'
import { isDeductible, received } from '@/components/cars/preSellPayeeSelector/collections'
import { useSubmit } from '@/composables/useSubmit'
import { showModal } from '@/platform/dialog'
import { navigateTo } from '@/platform/pages'
import { readForWarning } from '@/utils/dealWarnings'
import { money } from '@/utils/format'
import { latestPreSale } from './latestPreSale'
import { wishOf } from './wish'

/** What the buyer has paid for his intention and the sale of this car can't deduct: his pre-sale doesn't keep it. */
async function paidInVain(intenNo: string, carOrderNo: string) {
  const { carBookOrdNo } = wishOf(await intentDetail(intenNo))
  const preSale = carBookOrdNo ? await latestPreSale(carBookOrdNo) : undefined
  if (preSale?.status !== 'BOOKED' || preSale.carOrderNo === carOrderNo) return 0
  const { recInfoRspVoList } = preSale
  return received((recInfoRspVoList ?? []).filter((one) => one.recTyp !== 'SERVICE' && isDeductible(one)))
}

/** Opens the order of a car that fits an intention, where its sale begins. */
export function useMatchSale(intenNo = '') {
  const { submit } = useSubmit({ covered: true })
  return (carOrderNo: string) =>
    submit({
      send: () => readForWarning(paidInVain(intenNo, carOrderNo)),
      reads: true,
      async after(paid) {
        const content = `客户已付${money(paid)}元意向收款，请先在【意向确定车辆】中选择该车辆，否则不能抵扣车款。仍要售车？`
        if (!paid || (await showModal({ content })).confirm)
          await navigateTo('/pages/orderDetail/index', { carOrderNo, intenNo })
      },
    })
}
