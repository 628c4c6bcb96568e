import type { OrderFilter } from '@/api/carOrder'
import { emptyFilterOf } from '@/components/shapes/car-filter-page/filterSections'
import { readJson } from '@/utils/json'
import { sectionsOf } from './filterSections'

/** The filter without any condition. The days of a sale are there once they are chosen. */
export const emptyFilter = () => emptyFilterOf(sectionsOf().filter(({ kind }) => kind !== 'dateRange'))

/** The empty filter with what a text holds of another. A text that can't be read changes nothing. */
export const filterOf = (text = ''): OrderFilter => ({ ...emptyFilter(), ...readJson<OrderFilter>(text) })
