/*
 * Keeps one store record for each company, found by the company's id, and judges whether a store
 * is filled in far enough.
 */
import type { StoreDescription } from '@/api/share'
import type { FileRecord } from '@/api/files'
import { type Owned, Records } from '../core/records'
import type { OfCompany } from '../core/sessions'
import { sampleStores } from '../sample/stores'

/** A company's store as visitors see it. */
export interface Store extends Owned, StoreDescription {
  kvrsFileDtoList: FileRecord[]
}

const stores = new Records<Store>('compId', sampleStores)

export const storeOf = ({ company }: OfCompany) => stores.get(company.id)!

const needed = [
  'mercShortName',
  'carMercCity',
  'carMercAddress',
  'showAccidentReport',
  'showMaintenReport',
  'showDetectionReport',
] as const

/**
 * One field that is empty or missing is enough to fail.
 */
export const isDescribed = (store: Store) => needed.every((field) => store[field])
