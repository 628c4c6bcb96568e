import type { ListSorts } from '@/components/shapes/car-list-head/listMenus'
import { getStorage, setStorage } from '@/platform/storage'

export const orderSorts: ListSorts = {
  fields: [
    { name: '订单创建时间', value: 'ORD_CREATE' },
    { name: '采购完成时间', value: 'PURC_FINSH' },
    { name: '销售完成时间', value: 'SELL_FINSH' },
  ],
  directions: [
    { name: '递增', value: 'ASC' },
    { name: '递减', value: 'DESC' },
  ],
}

/** The user's choice, which all lists of orders share and which holds until the next visit. */
export const chosenSort = () => ({
  sortBy: getStorage('sortBy') || 'ORD_CREATE',
  sortOrder: getStorage('sortOrder') || 'DESC',
})

export function keepSort({ sortBy, sortOrder }: ReturnType<typeof chosenSort>) {
  setStorage('sortBy', sortBy)
  setStorage('sortOrder', sortOrder)
}
