/*
 * Defines the filter of the standard stock list as a list of sections, each tied to the field of
 * the query that it fills. The empty filter is derived from the same list, so a new section is
 * reset without further work.
 */
import type { StdCarFilter } from '@/api/inventory'
import { inspection, listPrice, looks, registration, stockDays } from '@/components/cars/stock-filter/commonSections'
import { emptyFilterOf, type FilterSection } from '@/components/shapes/car-filter-page/filterSections'
import { stockStatuses } from '@/dict/stock'

/**
 * The label of LENDOUT is replaced where these codes become options, by an entry after the spread.
 */
const statuses = 'ON_ROAD STORAGE LENDOUT OUTBOUND ABOLISH NOT_MARK CAR_HOSTLING SELLER_STORAGE RETURN_STORAGE'

export const sections: FilterSection<StdCarFilter>[] = [
  {
    title: '库存状态',
    kind: 'checkbox',
    field: 'inventoryStsList',
    options: { ...stockStatuses(statuses), LENDOUT: '车辆外借' },
  },
  ...looks,
  registration,
  listPrice,
  stockDays,
  { title: '废弃车辆展示', kind: 'radio', field: 'isExistAbolishCarFlg', options: { Y: '展示', N: '不展示' } },
  inspection,
]

/** The back end also gets the conditions that have no section. A reset keeps the trade party. */
export const emptyFilter = ({ tradeBodyId = '', tradePersonId = '' }: StdCarFilter = {}): StdCarFilter => ({
  ...emptyFilterOf(sections),
  ownerAccPropertyList: [],
  tranSacModList: [],
  carStatusList: [],
  tradeBodyId,
  tradePersonId,
})
