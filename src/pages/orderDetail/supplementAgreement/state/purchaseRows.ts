/*
 * Lists the rows that show a car with its purchase price, and the one who sells it. The price here
 * is the one before a change; priceRows puts the new one beneath it.
 */
import type { PurchaseInfo } from '@/api/order'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'

type Row = RecordRow<Partial<PurchaseInfo>>

/** The car whose purchase price is changed. */
export const carRows: Row[] = [
  { label: 'VIN码', value: 'vinNo', copy: true },
  { label: '品牌车型', value: 'carBrand', copy: true },
  { label: '修改前采购价(元)', value: 'purcPrice', money: true },
]

export const sellerRows: Row[] = [
  { label: '售车人名称', value: 'carSellerName', copy: true },
  { label: '售车人联系电话', value: 'carSellerPhone', copy: true },
  { label: '售车人证件号', value: 'carSellerIdCardNo', copy: true },
  { label: '联系地址', value: 'carSellerAddress', copy: true },
]
