import { wechatStoreSts } from '@/api/carInfo'
import type { StockCarInfo } from '@/api/inventory'
import type { Submit } from '@/composables/useSubmit'
import type { BottomAction } from '@/utils/bottomActions'

/** What the actions of a car's page work with. */
export interface Means {
  submit: Submit
  /** reads the car again */
  reload: () => Promise<unknown>
}

export const red = '#e74c3c'

const gone = ['SOLD', 'ABANDON']

/** Whether a car can be offered to buyers. */
export const canBeOffered = ({
  carStatus,
  inventorySts,
  purcCancelStatus,
}: Pick<StockCarInfo, 'carStatus' | 'inventorySts' | 'purcCancelStatus'>) =>
  inventorySts !== 'ABOLISH' && purcCancelStatus !== 'P' && !gone.includes(carStatus ?? '')

/** Puts a car into the company's micro store, or takes it out. */
export function storeListing(car: StockCarInfo, { submit, reload }: Means): BottomAction {
  const { carId, microStoreSts } = car
  const isListed = microStoreSts === 'PUTAWAY'
  return {
    name: isListed ? '微店下架' : '微店上架',
    id: 'wechatTop',
    icon: 'shopping-cart',
    color: isListed ? red : undefined,
    show: isListed || canBeOffered(car),
    handleClick: () =>
      submit({
        send: () => wechatStoreSts({ carId, microStoreSts: isListed ? 'SOLDOUT' : 'PUTAWAY' }),
        done: '操作成功',
        after: reload,
      }),
  }
}
