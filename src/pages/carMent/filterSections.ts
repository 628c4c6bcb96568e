/*
 * Defines which conditions the stock list can be filtered by and what an empty filter looks like.
 * `sectionsOf` picks the sections to show, with the check dates in front for the type 'CHECKED'.
 * `emptyFilter` starts from the current filter and lays the empty values of the sections over it,
 * so conditions that belong to no section survive a reset. It counts in the check dates whatever
 * the type, so they are cleared along with the rest.
 */
import type { InventoryFilter } from '@/api/inventory'
import { inspection, listPrice, looks, registration, stockDays } from '@/components/cars/stock-filter/commonSections'
import {
  brokers,
  carSources,
  carTags,
  customerSources,
  tradeParties,
} from '@/components/shapes/car-filter-page/companyOptions'
import { emptyFilterOf, type FilterSection } from '@/components/shapes/car-filter-page/filterSections'
import { carBodyTypeList, fuelTypClass, ownerAccPropertyClass, yesNo } from '@/dict/general'
import { searchedStatuses } from '@/dict/orderStatus'
import { carStatuses, stockStatuses } from '@/dict/stock'

/** In ten thousand yuan, as cards show a price. */
const prices: [label: string, from: string, to: string][] = [
  ['3万以下', '0', '3'],
  ['3-5万', '3', '5'],
  ['5-8万', '5', '8'],
  ['8-10万', '8', '10'],
  ['10-15万', '10', '15'],
  ['15-20万', '15', '20'],
  ['20-30万', '20', '30'],
  ['30-50万', '30', '50'],
  ['50-100万', '50', '100'],
  ['100万以上', '100', ''],
]

/**
 * Kept apart from `sections` because it is shown for checked cars alone, while `emptyFilter` needs
 * it in every case. The two fields are the start and the end of one range.
 */
const checks: FilterSection<InventoryFilter> = {
  title: '盘库日期',
  kind: 'dateRange',
  field: ['inventoryTimeStart', 'inventoryTimeEnd'],
}

/**
 * The order here is the order in which `sectionsOf` returns them. Sections shared with other
 * filters are taken over as they are, except the list price: it is copied with its own presets,
 * which leaves the shared object unchanged. Those presets are bounds as text, so '3-5万' stands for
 * '3' to '5', and '100万以上' has an empty upper bound. A section added here is also reset by
 * `emptyFilter`.
 */
const sections: FilterSection<InventoryFilter>[] = [
  { title: '只看我的车辆', menu: '只看我的', kind: 'radio', field: 'onlyLookMyCarFlag', options: yesNo },
  {
    title: '库存状态',
    kind: 'checkbox',
    field: 'inventoryStsList',
    options: stockStatuses('ON_ROAD STORAGE OUTBOUND NOT_MARK CAR_HOSTLING LENDOUT SELLER_STORAGE RETURN_STORAGE'),
  },
  { title: '订单状态', kind: 'checkbox', field: 'ordStsList', options: searchedStatuses },
  ...looks,
  { title: '燃料类型', kind: 'checkbox', field: 'fuelTypeList', options: fuelTypClass },
  { title: '车身类型', kind: 'checkbox', field: 'carBodyTypeList', options: carBodyTypeList },
  registration,
  { ...listPrice, presets: prices },
  stockDays,
  { title: '库龄是否超期', kind: 'select', field: 'inventoryOverdueFlag', options: yesNo },
  { title: '经纪方', kind: 'select', field: 'brokerId', options: brokers },
  { title: '交易方', kind: 'select', field: 'traderId', options: tradeParties },
  { title: '采购员', kind: 'text', field: 'purcName', placeholder: '请输入采购员' },
  { title: '交易模式', kind: 'checkbox', field: 'ownerAccPropertyList', options: ownerAccPropertyClass },
  { title: '车辆状态', kind: 'checkbox', field: 'carBizStatusList', options: carStatuses },
  { title: '废弃车辆展示', kind: 'radio', field: 'abandonCarIsExistedFlg', options: { Y: '展示', N: '不展示' } },
  inspection,
  { title: '车辆来源', kind: 'select', field: 'purcCarSourceId', options: carSources },
  { title: '客户来源', kind: 'select', field: 'sellCustomerSourceId', options: customerSources },
  {
    title: '车辆标签',
    kind: 'select',
    multiple: true,
    field: 'tagIdList',
    options: carTags,
    placeholder: '请选择车辆标签',
  },
  { title: '行驶证所有人', kind: 'text', field: 'vehicleLicOwner', placeholder: '请输入行驶证所有人' },
  { title: '销售方式', kind: 'radio', field: 'salesSts', options: { RETAIL: '零售', BATCH: '批售' } },
]

/** The sections of the filter; cars that have been checked can also be found by when that was. */
export const sectionsOf = (type?: string) => (type === 'CHECKED' ? [checks, ...sections] : sections)

/** Without any condition but those that the list has set for itself. The back end also gets one that has no section. */
export const emptyFilter = (current: InventoryFilter = {}): InventoryFilter => ({
  ...current,
  ...emptyFilterOf([checks, ...sections]),
  inventoryMaintainStsList: [],
})
