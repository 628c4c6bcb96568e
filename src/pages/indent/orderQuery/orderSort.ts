import { getStorage } from '@/platform/storage'

export interface OrderSort {
  sortBy: string
  sortOrder: string
}

export const sortFields = [
  { name: '订单创建时间', value: 'ORD_CREATE' },
  { name: '采购完成时间', value: 'PURC_FINSH' },
  { name: '销售完成时间', value: 'SELL_FINSH' },
]
export const sortDirections = [
  { name: '递增', value: 'ASC' },
  { name: '递减', value: 'DESC' },
]

/** The user's choice, which all lists of orders share. */
export const chosenSort = (): OrderSort => ({
  sortBy: getStorage('sortBy') || 'ORD_CREATE',
  sortOrder: getStorage('sortOrder') || 'DESC',
})
