import type { CarTag } from '@/api/carInfo'

const names = ['一手车', '准新车', '原版原漆', '全程4S保养', '支持分期', '急售', '可置换', '店长推荐']

/** Tags that the company gives its cars. */
export const carTags: CarTag[] = names.map((tagName, index) => ({ id: String(401 + index), tagName }))
