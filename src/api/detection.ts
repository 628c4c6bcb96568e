import { endpoint } from './endpoint'

/** A province or a city in which cars are inspected. */
export interface DetectionCity {
  code: string
  name: string
}

export interface Outlet {
  name: string
  address: string
  businessHours: string
  shopCode: string
}

/** The cities of a province; the provinces without one. */
export const getDetectOpenCity = endpoint<{ provinceCode: string }, { cityList: DetectionCity[] }>(
  'POST /kvrs/offline/detect/getDetectOpenCity',
)
export const getOutletsListByCity = endpoint<{ cityCode: string }, { addrList?: Outlet[] }>(
  'POST /kvrs/offline/detect/getOutletsListByCity',
)
