import { endpoint } from './endpoint'

export interface CarMemo {
  id: string
  carId: string
  /** kind of memo */
  propertyId: string | number
  carMemoContent: string
}

/** A memo as the car's page shows it. */
export interface ShownMemo {
  id: string
  updaterAvatar?: string
  updaterNickNm: string
  memoName: string
  carMemoContent: string
  createTime: string
  /** written by the user himself */
  selfFlag: boolean
}

export const addCarMemo = endpoint<Omit<CarMemo, 'id'>>('POST /app/carMemo')
export const editCarMemo = endpoint<CarMemo>('PUT /app/carMemo')
export const getCarMemo = endpoint<string, CarMemo>('GET /app/carMemo/')
export const delCarMemo = endpoint<string>('DELETE /app/carMemo/')
