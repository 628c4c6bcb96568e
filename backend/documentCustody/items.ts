import type { DocumentItem } from '@/api/document'
import { Records } from '../core/records'
import { managedTypes } from '../sample/documents'

type Kept = 'materialType' | 'responUserId' | 'materialLocation'

/** A paper or key of a car: who has it and where it lies, as far as that is known. */
export interface Item extends Pick<DocumentItem, Kept> {
  materialDetailId: string
  carOrderNo: string
}

export const items = new Records<Item>('materialDetailId')

export function itemOf(carOrderNo: string, materialType: string) {
  const materialDetailId = `${carOrderNo}-${materialType}`
  return items.get(materialDetailId) ?? items.add({ materialDetailId, carOrderNo, materialType })
}

/** All that there is of a car: what the company manages, and what was entered beside that. */
export function itemsOf(carOrderNo: string) {
  const managed = managedTypes.map((type) => itemOf(carOrderNo, type))
  const others = items.filter((item) => item.carOrderNo === carOrderNo && !managed.includes(item))
  return [...managed, ...others]
}
