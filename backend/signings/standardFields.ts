import type { StandardField } from '@/api/signing'
import type { Order } from '../cars/record'

/** What every contract of the desk names, as far as the order of the car tells it. */
export const standardFields = (order?: Order): StandardField[] => [
  { name: '车牌号码', key: 'carNo', value: order?.carNo ?? '' },
  { name: '车架号', key: 'vinNo', value: order?.vinNo ?? '' },
  { name: '表显里程(万公里)', key: 'mileage', value: order?.mileage ?? '' },
  { name: '交车地点', key: 'handoverPlace', value: '' },
]
