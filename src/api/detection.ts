import { optionalEndpoint } from './endpoint'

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
export const getDetectOpenCity = optionalEndpoint<{ provinceCode: string }, { cityList: DetectionCity[] }>(
  'POST /kvrs/offline/detect/getDetectOpenCity',
)
export const getOutletsListByCity = optionalEndpoint<{ cityCode: string }, { addrList?: Outlet[] }>(
  'POST /kvrs/offline/detect/getOutletsListByCity',
)
