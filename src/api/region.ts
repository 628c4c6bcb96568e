import { listEndpoint } from './endpoint'

export interface City {
  cityName: string
  /** its districts, if it has any */
  zoneName?: string[]
}

export interface Province {
  provinceName: string
  /** its cities, if it has any */
  cityRespVos?: City[]
}

export const cityNameListQuery = listEndpoint<void, Province>('POST /kvrs/pub/cityName/listQuery')
