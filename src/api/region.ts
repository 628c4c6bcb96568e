import { endpoint } from './endpoint'

export interface City {
  cityName: string
  /** its districts, if it has any */
  zoneName?: string[]
}

export interface Province {
  provinceName: string
  cityRespVos: City[]
}

export const cityNameListQuery = endpoint<void, Province[]>('POST /kvrs/pub/cityName/listQuery')
