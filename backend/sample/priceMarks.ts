import type { PriceMarkChange } from '@/api/priceMark'

export const priceMarks: PriceMarkChange = {
  oldNetworkPrice: '16.80',
  networkPrice: '15.98',
  oldCarSourceMarkedPrice: '16.20',
  carSourceMarkedPrice: '15.50',
  oldExhibitionPrice: '17.20',
  exhibitionPrice: '16.50',
  oldSalesBasePrice: '15.60',
  salesBasePrice: '15.20',
  oldWholesalePrice: '15.00',
  wholesalePrice: '15.00',
  oldPriceChangeReason: '首次定价',
  priceChangeReason: '库存超过60天，降价促销',
  oldInventPurcPrice: '14.20',
  inventPurcPrice: '14.20',
  oldInventMtFee: 1800,
  inventMtFee: 2150,
  oldInventTaxFee: 0,
  inventTaxFee: 0,
  oldInventServFee: 500,
  inventServFee: 500,
}
