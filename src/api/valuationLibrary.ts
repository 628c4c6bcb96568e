import { listEndpoint } from './endpoint'

// The cars as the appraisers know them.

export interface LibraryBrand {
  id: string
  name: string
  /** its first letter */
  char_new: string
  logo?: string
}

export interface LibrarySeries {
  id: string
  name: string
  /** the maker */
  brand: string
}

export interface LibraryModel {
  id: string
  fullname: string
  /** model year */
  y: string
}

export const carBrand = listEndpoint<{ brandFirstLetter: string }, LibraryBrand>('GET /kvrs/est/estBrand/listQuery')
export const carSerial = listEndpoint<{ masterid: string }, LibrarySeries>('GET /kvrs/est/estSerial/listQuery')
export const carModel = listEndpoint<{ serialid: string }, LibraryModel>('GET /kvrs/est/estModel/listQuery')
