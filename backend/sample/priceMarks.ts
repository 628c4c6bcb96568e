import type { PriceMarkChange } from '@/api/priceMark'

/** A price change of a car that has stood too long, from its marked price in ten thousand yuan. */
export function priceMarksOf(networkPrice = '16.80'): PriceMarkChange {
  const share = (part: number) => (Number(networkPrice) * part).toFixed(2)
  return {
    oldNetworkPrice: networkPrice,
    networkPrice: share(0.95),
    oldCarSourceMarkedPrice: share(0.96),
    carSourceMarkedPrice: share(0.92),
    oldExhibitionPrice: share(1.02),
    exhibitionPrice: share(0.98),
    oldSalesBasePrice: share(0.93),
    salesBasePrice: share(0.9),
    oldWholesalePrice: share(0.89),
    wholesalePrice: share(0.89),
    oldPriceChangeReason: '首次定价',
    priceChangeReason: '库存超过60天，降价促销',
    oldInventPurcPrice: share(0.85),
    inventPurcPrice: share(0.85),
    oldInventMtFee: 1800,
    inventMtFee: 2150,
    oldInventTaxFee: 0,
    inventTaxFee: 0,
    oldInventServFee: 500,
    inventServFee: 500,
  }
}
