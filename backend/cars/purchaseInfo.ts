import type { PurchaseInfo } from '@/api/order'
import { prePurchases } from '../sample/prePurchases'
import { formOf } from './applications'
import type { Order } from './record'

/** Who sells a car. He may have been named before there is a purchase. */
const sellerOf = (order: Order) =>
  formOf(order).signSaleVo ?? prePurchases.find(({ carOrderNo }) => carOrderNo === order.carOrderNo)?.signSaleVo ?? {}

/** For what and from whom a car was bought. */
export function purchaseInfoOf(order: Order): PurchaseInfo {
  const { vinNo, carBrand, purcPrice } = order
  const { sellerName = '', sellerTel = '', sellerIdCrad, sellerCompCode, sellerAddress = '' } = sellerOf(order)
  return {
    vinNo,
    carBrand,
    purcPrice,
    carSellerName: sellerName,
    carSellerPhone: sellerTel,
    carSellerIdCardNo: sellerIdCrad || sellerCompCode || '',
    carSellerAddress: sellerAddress,
  }
}
